using System.Text;

namespace Vornhale.Gui;

// The player's name: how it is typed, chosen from those used before, cleaned and stored.
public sealed partial class GUIPlayerName
{
    const string WordFile = "Config/Mod.txt";

    // These characters are removed from names. Characters that take two chars, such as most emoji, are removed elsewhere: while the name is typed, and when it
    // is saved.
    const string SpecialCharacters = "!\"#$%&'()*+,-./:;<=>?@[]\\^_`{}|~·×—―‘’“”…、。《》【】！（），：；？￥";

    static string[]? limitArray;

    // The name being edited. If "online" is set, it is the player's online name, or the local one as long as there is none.
    string PlayerName => online && OnlineManager.Instance is { PlayerName: { Length: > 0 } name } ? name : SaveGameManager.LocalPlayerName;

    /// <summary>A name as lists show it: a player who has not chosen one is "You".</summary>
    public static string Shown(string name) => GameManager.IsNameless(name) ? GUIUtils.GetTermTranslation("PLAYER_UNNAMED") : name;

    void SetInput(string value)
    {
        if (nameInput is not null) nameInput.Value = value;
    }

    void OnNameInputSelected()
    {
        // Starts typing, whatever else is open, as players who select the line want to type.
        if (avatarEditButton is { IsSelected: true }) m_isEditing = false;
        recentNamesTransition?.Hide();
        StartEditingName(isFromPen: false);
        nameInput!.SelectAll();
    }

    void OnNameInputDeselected()
    {
        // Pressing the pen button while it is lit ends the typing. The button stays lit until it is released, as otherwise its release would start the typing
        // again.
        var isPenPressed = nameEditButton is { IsSelected: true } && ReferenceEquals(UiInput.Selected, nameEditButton.Object);
        if (isPenPressed && Time.RealNow < nameEditButton!.restsUntil)
        {
            // This press is the second half of a double click. The pen ignores it, so the typing goes on.
            nameInput!.Select();
            return;
        }
        StopEditingName();
        if (isPenPressed) nameEditButton!.IsSelected = true;
    }

    void OnNameInputSubmitted() => StopEditingName();

    void OnNameInputModified()
    {
        m_nameInputIsModified = true;
        SetInput(StringUtils.StripUnicodeSurrogates(nameInput!.Value));
    }

    void OnNameEditButtonClicked(GUIButton button)
    {
        if (!button.IsSelected)
        {
            StopEditingName();
            return;
        }
        if (m_isEditing) StopEditing();
        StartEditingName(isFromPen: true);
    }

    void StartEditingName(bool isFromPen)
    {
        if (m_isEditing) return;
        m_isEditing = true;
        if (avatarEditButton is { IsSelected: true })
        {
            avatarEditButton.IsSelected = false;
            avatarEditTransition?.Hide();
        }
        if (nameEditButton is not null) nameEditButton.IsSelected = true;
        m_nameInputIsModified = false;

        // Lists the names used before, but only if the player has pressed the pen. The list takes the selection, which would end the typing if the player had
        // selected the line itself.
        if (isFromPen) ListRecentNames();
        if (isFromPen && recentNamesList is { ElementCount: > 1 } list)
        {
            list.UpdateElementPositions();
            if (recentNamesBackground is not null) recentNamesBackground.height = (int)(recentNamesBaseHeight + MathF.Abs(list.AccumulatedSizeOffset.Y));
            recentNamesTransition?.Show();
            if (list.GetElementAt<GUIElement_RecentPlayer>(0)?.button is { } first) UiInput.Selected = first.Object;
        }
        else
        {
            nameInput?.Select();
        }
        Begin();
    }

    void ListRecentNames()
    {
        if (recentNamesList is not { } list) return;
        list.ClearElements();
        Add()?.SetupCustom();
        if (online)
        {
            foreach (var account in OnlineAccount.Instances)
                if (account.IsLinked && list.ElementCount < recentNamesMaxCount) Add()?.Setup(account.iconName, account.AccountName);
            return;
        }
        foreach (var name in SaveGameManager.CurrentSaveGame.RecentPlayerNames)
            if (name != PlayerName && list.ElementCount < recentNamesMaxCount) Add()?.Setup(null, name);

        GUIElement_RecentPlayer? Add()
        {
            var element = list.AddElement<GUIElement_RecentPlayer>();
            GUIUtils.Listen(element?.button, OnRecentNameClicked);
            return element;
        }
    }

    void OnRecentNameClicked(GUIButton button)
    {
        if (recentNamesTransition is not { IsShowing: true } || recentNamesList is null) return;
        m_nameInputIsModified = false;
        var index = recentNamesList.FindElementIndex<GUIElement_RecentPlayer>(e => ReferenceEquals(e.button, button));
        if (index == 0)
        {
            nameInput?.Select();
        }
        else if (index > 0)
        {
            var name = recentNamesList.GetElementAt<GUIElement_RecentPlayer>(index)!.nameLabel?.text ?? "";
            StopEditing();
            SetNewPlayerName(name);
        }
    }

    void StopEditingName()
    {
        if (m_isEditing)
        {
            m_isEditing = false;
            nameInput?.Deselect();
            if (m_nameInputIsModified)
            {
                if (!isFromStopEditing) StopEditing();
                SetNewPlayerName(nameInput?.Value ?? "");
            }
            if (nameEditButton is not null) nameEditButton.IsSelected = false;
            recentNamesTransition?.Hide();
            End(nameEditButton);
        }
        isFromStopEditing = false;
    }

    void SetNewPlayerName(string name)
    {
        // The player has the same name on this computer and online. If the line is empty, the last name stays.
        if (name.Trim(' ').Length == 0) name = PlayerName;
        else Rename(name);
        SetInput(Shown(name));
        NameChanged?.Invoke(name);
    }

    /// <summary>Gives the player a new name, on this computer and online. It must already be <see cref="CleanName">clean</see>.</summary>
    public static void Rename(string name)
    {
        if (name.Trim(' ').Length == 0) return;
        SaveGameManager.AddRecentPlayerName(name);
        SaveGameManager.LocalPlayerName = name;
        if (OnlineManager.Instance is { } online) online.PlayerName = SaveGameManager.LocalPlayerName;
    }

    public static string RemoveSpecialCharacter(string text)
    {
        var kept = new StringBuilder(text.Length);
        foreach (var c in text)
            if (!SpecialCharacters.Contains(c)) kept.Append(c);
        return kept.ToString();
    }

    /// <summary>
    /// Removes special characters, leaves one blank between words, and puts a star in place of each word that nobody should be called. Such a word is also
    /// found if it is written with blanks; the name then loses all of them.
    /// </summary>
    public static string CleanName(string name)
    {
        if (limitArray is not { Length: > 0 })
            limitArray = GameTools.GetStringByByte(GameTools.ReadFile(WordFile, out var size), (int)size).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var words = RemoveSpecialCharacter(name).Split(default(char[]), StringSplitOptions.RemoveEmptyEntries);
        var letters = string.Concat(words);
        var allowed = letters;
        foreach (var word in limitArray) allowed = allowed.Replace(word, "*");
        return allowed == letters ? string.Join(' ', words) : allowed;
    }
}
