using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A piece of news: title, date, picture, message and a button, one below the other. Missing parts take up no space.</summary>
public sealed class GUIElement_HubNewsItem : GUIElement_Base
{
    const float PictureWidth = 1024, PictureHeight = 512;

    public float outerSpacing = 100, innerSpacing = 50;

    /// <summary>How far the picture is moved up towards the title, and how far whatever follows is moved up towards the picture.</summary>
    public float imageStartOffset = 174, imageEndOffset;
    public float linkButtonHeight = 264;
    public Label? titleLabel, dateLabel, messageLabel, linkButtonLabel;

    /// <summary>Shown only for news that is meant for this player alone.</summary>
    public Widget? personalLabel;
    public TextureResourceLoader? imageLoader;
    public Picture? imageTexture;

    /// <summary>Takes the selection if there is no link to press.</summary>
    public GUIButton? hiddenButton;
    public GUIButton? linkButton;
    public Widget? background;

    public event Action? NavigatedRight, NavigatedLeft;
    public event Action<bool>? Focused;

    /// <summary>Called when the player moves on with keys or a game pad: 1 is up, -1 is down.</summary>
    public Action<GUIElement_HubNewsItem, float>? Scrolled;

    /// <summary>Called when the picture has been loaded, and everything below has to make room for it.</summary>
    public Action? Resized;

    OnlineNewsItem? m_newsItem;
    Vector2 m_sizeOffset;
    bool m_isWaitingForPicture;

    public OnlineNewsItem? NewsItem => m_newsItem;

    public override Vector2 SizeOffset => m_sizeOffset;

    /// <summary>Whichever of the two buttons can be selected at the moment.</summary>
    public GUIButton? Button => linkButton is { Object.ActiveSelf: true } ? linkButton : hiddenButton;

    /// <summary>Whether this is the news item that is selected first.</summary>
    public bool IsFirst
    {
        set
        {
            if (linkButton is not null) linkButton.navigation.priority = value ? 1 : 0;
            if (hiddenButton is not null) hiddenButton.navigation.priority = value ? 1 : 0;
        }
    }

    static bool HasButton(OnlineNewsItem item) => item.Link is { LeadsSomewhere: true };

    protected override void OnCreated()
    {
        foreach (var button in new[] { linkButton, hiddenButton })
        {
            if (button is null) continue;
            GUIUtils.Listen(button, OnButtonClicked, OnButtonNavigate);
            button.Focused += (_, isFocused) => Focused?.Invoke(isFocused);
        }
    }

    protected override void OnFrame()
    {
        if (m_isWaitingForPicture && imageLoader is { IsLoaded: true } && m_newsItem is { } item)
        {
            Setup(item);
            Resized?.Invoke();
        }

        // Updates the button when its link can be opened again: for a moment after a web page was opened, it cannot.
        if (linkButton is { Object.ActiveSelf: true } && m_newsItem?.Link is { } link && linkButton.IsSelected == link.CanOpen) UpdateLinkButton();
    }

    public void Setup(OnlineNewsItem newsItem)
    {
        m_newsItem = newsItem;
        if (titleLabel is null) return;
        titleLabel.text = newsItem.Title;
        var y = titleLabel.Object.LocalPosition.Y - titleLabel.PrintedSize.Y;
        if (dateLabel is not null)
        {
            dateLabel.text = newsItem.PostedDate;
            SetYPos(dateLabel, y);
        }
        personalLabel?.Object.SetActive(newsItem.IsPersonal);
        y -= innerSpacing;

        if (imageLoader is not null) imageLoader.TextureName = newsItem.ImageResourceName ?? "";
        var hasPicture = imageLoader is { IsLoaded: true };
        m_isWaitingForPicture = !hasPicture && newsItem.ImageResourceName is { Length: > 0 };
        if (imageTexture is { } picture)
        {
            picture.Enabled = hasPicture;
            if (hasPicture)
            {
                SetYPos(picture, y + imageStartOffset);
                (picture.width, picture.height, picture.uv) = (PictureWidth, PictureHeight, new Rect(0, 0.5f, 1, 0.5f));
                y += imageStartOffset - PictureHeight + imageEndOffset - innerSpacing;
            }
        }

        if (messageLabel is { } message)
        {
            message.Enabled = newsItem.Message.Length > 0;
            if (message.Enabled)
            {
                message.text = newsItem.Message;
                SetYPos(message, y);
                y -= message.PrintedSize.Y + innerSpacing;
            }
        }

        var hasLink = HasButton(newsItem);
        linkButton?.Object.SetActive(hasLink);
        hiddenButton?.Object.SetActive(!hasLink);
        if (hasLink && linkButton is not null)
        {
            linkButton.Object.LocalPosition = linkButton.Object.LocalPosition with { Y = y - linkButtonHeight / 2 };
            UpdateLinkButton();
            y -= linkButtonHeight + innerSpacing;
        }
        m_sizeOffset = new Vector2(0, y - outerSpacing);
        if (background is not null) background.height = MathF.Round(-y);
    }

    static void SetYPos(Widget widget, float y) => widget.Object.LocalPosition = widget.Object.LocalPosition with { Y = y };

    public void UpdateLinkButton()
    {
        if (linkButton is null || m_newsItem?.Link is not { } link) return;
        linkButton.toggleMode = GUIButton.ToggleMode.StickyToggle;
        linkButton.IsSelected = !link.CanOpen;
        GUIUtils.SetTerm(linkButtonLabel, link.Text);
    }

    void OnButtonClicked(GUIButton button)
    {
        if (m_newsItem?.Link is { CanOpen: true } link && HasButton(m_newsItem)) link.Open();
        UpdateLinkButton();
    }

    bool OnButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (isRepeat) return true;
        switch (direction)
        {
            case GUINavigationDir.Up:
                Scrolled?.Invoke(this, 1);
                break;
            case GUINavigationDir.Down:
                Scrolled?.Invoke(this, -1);
                break;
            case GUINavigationDir.Left:
                NavigatedLeft?.Invoke();
                break;
            case GUINavigationDir.Right:
                NavigatedRight?.Invoke();
                break;
        }
        return true;
    }
}
