/*
 * Runs two editors, one for the name and one for the face, which share m_isEditing, so only one
 * can be open; while it is set, a selected avatarEditButton means the face. Both start through
 * Begin and finish through End, which switch the overlay and raise the events. StopEditing closes
 * whichever is open. It also cleans the typed name, which has to happen before SetNewPlayerName,
 * as that stores what it is given.
 */
namespace Vornhale.Gui;

/// <summary>Lets players change their name and face. They type the name or choose one used before, and pick the face from a grid.</summary>
public sealed partial class GUIPlayerName : Component
{
    const string AvatarSet = "avatar";

    /// <summary>If true, shows the player's online name and face instead of the local ones. Changes apply to both.</summary>
    public bool online;
    public SceneObject? overlay;
    public GUIButton? overlayButton;
    public Sprite? avatarSprite;
    public GUIButton? avatarEditButton;
    public GUITransition? avatarEditTransition;
    public Grid? avatarGrid;
    public GUIElement_HubPlayerAvatar? avatarPrefab;
    public TextInput? nameInput;
    public GUIButton? nameEditButton;
    public GUITransition? recentNamesTransition;
    public Widget? recentNamesBackground;
    /// <summary>
    /// Height of the background without its rows. A list offset of -120 makes it 200 + 120 = 320.
    /// </summary>
    public int recentNamesBaseHeight = 200;
    public GUIElementList? recentNamesList;
    /// <summary>
    /// Counts the first row too, which is for typing a new name: 4 leaves room for three earlier
    /// names.
    /// </summary>
    public int recentNamesMaxCount = 4;

    public event Action? EditStarted, EditStopped;
    public event Action<Item>? AvatarChanged;
    public event Action<string>? NameChanged;

    /// <summary>
    /// Faces made so far. They are kept when the sheet closes and found again by their item.
    /// </summary>
    readonly List<GUIElement_HubPlayerAvatar> m_avatars = [];
    /// <summary>
    /// A typed name is stored at the end only if m_nameInputIsModified is set. StopEditing sets
    /// isFromStopEditing to tell StopEditingName that the line is already cleaned; StopEditingName
    /// resets it.
    /// </summary>
    bool m_nameInputIsModified, m_isEditing, isFromStopEditing;

    public bool IsEditing => m_isEditing;

    protected override void OnCreated()
    {
        GUIUtils.Listen(overlayButton, OnClickedElsewhere);
        GUIUtils.Listen(avatarEditButton, OnAvatarEditButtonClicked);
        GUIUtils.Listen(nameEditButton, OnNameEditButtonClicked);
        if (nameInput is null) return;
        nameInput.Selected += OnNameInputSelected;
        nameInput.Deselected += OnNameInputDeselected;
        nameInput.Submitted += OnNameInputSubmitted;
        nameInput.Changed += OnNameInputModified;
    }

    protected override void OnEnabled()
    {
        overlay?.SetActive(false);
        if (ItemManager.Instance is null) return;
        SetInput(Shown(PlayerName));
        if (avatarSprite is not null) avatarSprite.spriteName = CurrentAvatar?.IconName ?? "";
    }

    /// <summary>
    /// Without this, m_isEditing could stay set, and neither editor would start again.
    /// </summary>
    protected override void OnDisabled() => StopEditing();

    void Begin()
    {
        overlay?.SetActive(true);
        EditStarted?.Invoke();
    }

    /// <summary>
    /// Callers clear m_isEditing first, so handlers of EditStopped see IsEditing as false. If next
    /// is null, the selection stays where it is.
    /// </summary>
    void End(GUIButton? next)
    {
        if (next.OrNull() is { } button) UiInput.Selected = button.Object;
        overlay?.SetActive(false);
        EditStopped?.Invoke();
    }

    /// <summary>A click outside ends the editing. If it is on a button, it presses that button as well.</summary>
    void OnClickedElsewhere(GUIButton overlay)
    {
        // Comes before the hit test, as it hides the overlay that covers the other buttons. The
        // parameter is the clicked button, not the field of the same name.
        StopEditing();
        var place = Input.TouchCount > 0 ? Input.GetTouch(0).position : Input.MousePosition;
        // Passes nothing on if editing goes on, or if the overlay's own button is hit, which would
        // call this method again.
        if (m_isEditing || UiInput.Hit(place)?.Get<GUIButton>() is not { } button || button == overlay) return;
        button.OnPress(true);
        button.OnPress(false);
    }

    /// <summary>Cleans what was typed and ends whatever is being edited.</summary>
    public void StopEditing()
    {
        if (nameInput is { Value.Length: > 0 }) SetInput(CleanName(nameInput.Value));
        if (!m_isEditing) return;
        if (avatarEditButton is { IsSelected: true })
        {
            StopEditingAvatar();
            return;
        }
        isFromStopEditing = true;
        StopEditingName();
    }

    /// <summary>
    /// Stores the line even if nobody modified it. StopEditing cleans it first, also when no
    /// editing is going on.
    /// </summary>
    public void SureNameEidt()
    {
        StopEditing();
        SetNewPlayerName(nameInput?.Value ?? "");
    }

    // ---- faces ----

    Item? CurrentAvatar
    {
        get
        {
            if (ItemManager.Instance?.GetItemSet(AvatarSet) is not { } set) return null;
            var name = online ? OnlineManager.Instance?.PlayerAvatar : SaveGameManager.LocalPlayerAvatarName;
            // An unknown or missing name gives the default face of the set.
            return set.itemsList.Find(item => item.Name == name) ?? set.DefaultItem;
        }
    }

    void OnAvatarEditButtonClicked(GUIButton button)
    {
        if (!button.IsSelected)
        {
            StopEditingAvatar();
            return;
        }
        // StopEditing would not do here: this button is already selected, so it would close the
        // face editor and leave the typed name unstored. The name has to end first, as
        // StartEditingAvatar returns while m_isEditing is set.
        StopEditingName();
        StartEditingAvatar();
    }

    void StartEditingAvatar()
    {
        if (m_isEditing) return;
        m_isEditing = true;
        var current = CurrentAvatar;
        GUIElement_HubPlayerAvatar? chosen = null;
        foreach (var item in ItemManager.Instance?.GetItemSet(AvatarSet)?.itemsList ?? [])
        {
            // Leaves out faces that are neither available nor unlocked.
            if (!item.IsAvailable && !item.Unlocked) continue;
            var element = m_avatars.Find(a => ReferenceEquals(a.Avatar, item));
            if (element is null)
            {
                if (TransformUtils.Instantiate(avatarPrefab, avatarGrid?.Object) is not { } made) break;
                element = made;
                m_avatars.Add(element);
                GUIUtils.Listen(element.button, OnAvatarClicked);

                // Pressing the current face keeps it and closes the sheet. Keys cannot reach what the sheet covers.
                if (element.button is { } face)
                {
                    face.toggleMode = GUIButton.ToggleMode.Toggle;
                    (face.navigation.priority, face.navigation.lockToPriority) = (avatarEditButton?.navigation.priority ?? 0, true);
                }
            }
            element.Setup(item);
            element.IsSelected = ReferenceEquals(item, current);
            if (element.IsSelected) chosen = element;
        }
        avatarGrid?.Reposition();
        avatarEditTransition?.Show();
        // Selects the current face, or the first one if the current face is not in the sheet.
        if ((chosen ?? (m_avatars.Count > 0 ? m_avatars[0] : null))?.button is { } first)
        {
            UiInput.Selected = first.Object;
            first.SkipSecondPress();
        }
        Begin();
    }

    /// <summary>Gives the player a new face, on this computer and online.</summary>
    public static void ChooseAvatar(Item item)
    {
        SaveGameManager.LocalPlayerAvatarName = item.Name;
        if (OnlineManager.Instance is { } online) online.PlayerAvatar = item.Name;
    }

    void OnAvatarClicked(GUIButton button)
    {
        // Ignores clicks once the sheet is no longer showing.
        if (avatarEditTransition is not { IsShowing: true } || m_avatars.Find(a => ReferenceEquals(a.button, button))?.Avatar is not { } item) return;
        ChooseAvatar(item);
        if (avatarSprite is not null) avatarSprite.spriteName = item.IconName;
        // Raised after the face is stored, so handlers can read the new one, but while IsEditing
        // is still true.
        AvatarChanged?.Invoke(item);
        StopEditingAvatar();
    }

    /// <summary>
    /// Call this only for the face: it does not check which editor is open, and would end typing
    /// without storing the name.
    /// </summary>
    public void StopEditingAvatar()
    {
        if (!m_isEditing) return;
        m_isEditing = false;
        if (avatarEditButton is not null) avatarEditButton.IsSelected = false;
        avatarEditTransition?.Hide();
        End(avatarEditButton);
    }
}
