using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// A text field with one or more lines, which the player can type into while its object is selected. It needs a touch area to be selected with a pointer.
/// </summary>
public sealed class TextInput : Component, IUiEvents
{
    public Label? label;

    /// <summary>Shown, paler, while there is no text and the field is not selected.</summary>
    public string placeholder = "";

    /// <summary>0: no limit.</summary>
    public int maxLength;

    /// <summary>
    /// Maximum number of lines. With more than one, Return begins a new line, and nothing can be typed that would need too many lines. If the label shrinks its
    /// text, a line always fits, so only line breaks count.
    /// </summary>
    public int maxLines = 1;

    /// <summary>
    /// Can replace or refuse what the player types, except for line breaks. Gets the text so far, the character's place in it, and the character. Returns what
    /// to insert, or '\0' for nothing.
    /// </summary>
    public Func<string, int, char, char>? validate;

    public event Action? Selected, Deselected, Submitted, Changed;

    /// <summary>
    /// For fields of several lines: raised when the player moves the caret up from the first line (-1) or down from the last (1), so that whatever lies there
    /// can be selected.
    /// </summary>
    public event Action<int>? LeftBehind;

    const float RepeatDelay = 0.45f, RepeatInterval = 0.045f, CaretWidth = 7;

    string m_value = "";
    int m_caret, m_columnCaret = -1;
    bool m_isAllSelected;
    float m_column;
    Sprite? m_mark;
    float m_blink, m_nextRepeat;
    Key m_heldKey;

    /// <summary>The text. Changing it from code raises <see cref="Changed"/>, too.</summary>
    public string Value
    {
        get => m_value;
        set
        {
            value ??= "";
            if (maxLength > 0) value = value.Cut(maxLength);
            if (value == m_value) return;
            m_value = value;
            m_isAllSelected = false;
            m_caret = Math.Min(m_caret, value.Length);
            Show();
            Changed?.Invoke();
        }
    }

    public bool IsSelected { get; private set; }

    public void Select() => UiInput.Selected = Object;

    /// <summary>Selects all of the text: whatever is typed next takes its place.</summary>
    public void SelectAll()
    {
        Select();
        m_isAllSelected = m_value.Length > 0;
        PlaceMark();
    }

    public void Deselect()
    {
        if (ReferenceEquals(UiInput.Selected, Object)) UiInput.Selected = null;
    }

    public void Submit()
    {
        Submitted?.Invoke();
        Deselect();
    }

    void IUiEvents.OnSelect(bool isSelected)
    {
        if (IsSelected == isSelected) return;
        IsSelected = isSelected;
        m_isAllSelected = false;
        m_caret = m_value.Length;
        m_blink = 0;
        Show();
        if (isSelected) Selected?.Invoke();
        else Deselected?.Invoke();
    }

    protected override void OnStarted() => Show();

    protected override void OnDisabled() => Deselect();

    protected override void OnFrame()
    {
        if (!IsSelected) return;
        foreach (var c in Input.Typed) Type(c);
        if (m_isAllSelected && (Strikes(Key.Backspace) || Strikes(Key.Delete))) Value = "";
        if (Input.WasPressed(Key.Left) || Input.WasPressed(Key.Right) || Input.WasPressed(Key.Home) || Input.WasPressed(Key.End)) m_isAllSelected = false;
        if (Strikes(Key.Backspace) && m_caret > 0)
        {
            m_caret--;
            Value = m_value.Remove(m_caret, 1);
        }
        if (Strikes(Key.Delete) && m_caret < m_value.Length) Value = m_value.Remove(m_caret, 1);
        if (Strikes(Key.Left)) m_caret = Math.Max(0, m_caret - 1);
        if (Strikes(Key.Right)) m_caret = Math.Min(m_value.Length, m_caret + 1);
        if (Input.WasPressed(Key.Home)) m_caret = maxLines > 1 ? BesideCaret(float.NegativeInfinity, 0) : 0;
        if (Input.WasPressed(Key.End)) m_caret = maxLines > 1 ? BesideCaret(float.PositiveInfinity, 0) : m_value.Length;
        if (maxLines > 1)
        {
            if (Strikes(Key.Up)) MoveLine(-1);
            if (Strikes(Key.Down)) MoveLine(1);
        }
        m_blink += Time.RealDelta;
        PlaceMark();
        if (maxLines > 1 && Strikes(Key.Return)) Insert('\n');
        else if (maxLines <= 1 && Input.WasPressed(Key.Return)) Submit();
        else if (Input.WasPressed(Key.Escape)) Deselect();
    }

    void Type(char c)
    {
        var (text, at) = m_isAllSelected ? ("", 0) : (m_value, m_caret);
        if (char.IsControl(c) || (maxLength > 0 && text.Length >= maxLength)) return;
        if (validate is not null) c = validate(text, at, c);
        if (c == '\0') return;
        if (m_isAllSelected) Value = "";
        Insert(c);
    }

    void Insert(char c)
    {
        if (maxLength > 0 && m_value.Length >= maxLength) return;
        var text = m_value.Insert(m_caret, c.ToString());
        if (maxLines > 1 && label.OrNull() is { } sheet)
        {
            sheet.text = text;
            if ((sheet.overflow == LabelOverflow.Shrink ? text.AsSpan().Count('\n') + 1 : sheet.LineCount) > maxLines)
            {
                sheet.text = m_value;
                return;
            }
        }
        m_caret++;
        m_blink = 0;
        Value = text;
    }

    void MoveLine(int direction)
    {
        if (label.OrNull() is not { } sheet) return;

        // The caret moves straight up or down, even through short lines.
        if (m_caret != m_columnCaret) m_column = sheet.PlaceOf(m_caret).X;
        var at = BesideCaret(m_column, direction);
        if (MathF.Abs(sheet.PlaceOf(at).Y - sheet.PlaceOf(m_caret).Y) < 1) LeftBehind?.Invoke(direction);
        else m_caret = m_columnCaret = at;
    }

    /// <summary>Returns the place in the text that is nearest to x, this many lines below the caret. 0 is the caret's own line.</summary>
    int BesideCaret(float x, int linesBelow)
    {
        if (label.OrNull() is not { } sheet) return m_caret;
        return sheet.CharacterNear(new Vector2(Math.Clamp(x, -1e6f, 1e6f), sheet.PlaceOf(m_caret).Y - linesBelow * sheet.LineDistance));
    }

    // Whether the key has just been pressed, or has been held long enough to repeat.
    bool Strikes(Key key)
    {
        if (Input.WasPressed(key))
        {
            m_heldKey = key;
            m_nextRepeat = Time.RealNow + RepeatDelay;
            m_blink = 0;
            return true;
        }
        if (m_heldKey != key || !Input.IsHeld(key) || Time.RealNow < m_nextRepeat) return false;
        m_nextRepeat = Time.RealNow + RepeatInterval;
        m_blink = 0;
        return true;
    }

    void Show()
    {
        if (label.OrNull() is not { } shown) return;
        shown.colourMarks = false;
        var isEmpty = m_value.Length == 0 && !IsSelected;
        shown.text = isEmpty ? placeholder : m_value;
        shown.Alpha = isEmpty ? 0.5f : 1;
        PlaceMark();
    }

    void PlaceMark()
    {
        if (label.OrNull() is not { } shown) return;
        if (m_mark.OrNull() is null)
        {
            if (!IsSelected) return;
            m_mark = shown.Object.AddSprite("pill", 0, 0, CaretWidth, shown.size, shown.colour.WithAlpha(1), "Caret");
            m_mark.sliced = true;
        }
        m_mark!.Enabled = IsSelected && (m_isAllSelected || m_blink % 1 < 0.55f);
        m_mark.height = shown.LineDistance * 0.86f;
        var (from, to) = (shown.PlaceOf(m_isAllSelected ? 0 : m_caret), shown.PlaceOf(m_caret));
        m_mark.width = MathF.Max(CaretWidth, to.X - from.X + CaretWidth);
        m_mark.colour = shown.colour.WithAlpha(m_isAllSelected ? 0.3f : 1);
        m_mark.Object.LocalPosition = new Vector3((from + to) / 2, 0);
    }
}
