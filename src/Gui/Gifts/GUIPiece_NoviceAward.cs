using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A newcomer's calendar: a little door for each day, and a knitted band that grows from the first door to today's. Players who skip a day lose nothing.
/// </summary>
public sealed class GUIPiece_NoviceAward : GUIDialog
{
    const int CellsInRow = 5;

    const string SeenKey = "calendar_seen";

    public GUIButton? closeButton;
    public GUIElement_NoviceAwardItem? NoviceAwardItem;
    public SceneObject? parentTransform;
    public float wGap = 300, hGap = 280;
    public int gap = CellsInRow;

    /// <summary>Cells in a row when the window is taller than it is wide.</summary>
    public int cellsInTallRow = CellsInRow;
    public Vector3 closeButtonOffset = new(200, 150, 0);

    /// <summary>Where the knitted band begins, relative to the middle of a row's first cell.</summary>
    public Vector3 bandOffset;
    public float bandHeight = 62;
    public string stitchSpriteName = "";

    readonly List<SceneObject> m_rows = [];
    GUIElement_NoviceAwardItem? m_today;
    bool bSelect, m_isTall;
    int m_day;

    protected override GUIButton? SafeAnswer => m_today?.button ?? closeButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(closeButton, OnClose);
    }

    /// <summary>Builds the calendar anew each time, as another door can be opened tomorrow.</summary>
    protected override void OnShowing()
    {
        m_day = DateOnly.FromDateTime(Time.Clock()).DayNumber;
        Init();
        if (Get<GUIPiece_Gift>() is { } gifts)
        {
            gifts.FinishedShowingGifts -= OnFinishedShowingGifts;
            gifts.FinishedShowingGifts += OnFinishedShowingGifts;
        }
        base.OnShowing();
    }

    /// <summary>Whether somebody has looked at the calendar on this day, and closed it.</summary>
    public static bool WasSeenOn(DateOnly date) => SaveGameManager.GetProperty(SeenKey) == date.DayNumber;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_isTall != Canvas.Height > Canvas.Width) Init();
    }

    public void OnClose(GUIButton button)
    {
        Hide();
        ClearActon();

        // Stores the day on which the calendar was opened: if it stays open past midnight, the player has only seen yesterday's. Opening a door does not count,
        // because the game may end while the present behind it is still wrapped.
        SaveGameManager.SetProperty(SeenKey, m_day);
    }

    public override bool OnBack()
    {
        if (closeButton is not null) OnClose(closeButton);
        return true;
    }

    void ClearActon()
    {
        if (Get<GUIPiece_Gift>() is { } gifts) gifts.FinishedShowingGifts -= OnFinishedShowingGifts;
    }

    void OnFinishedShowingGifts()
    {
        ClearActon();
        GUIScreen.Get<GUIScreen_Title>()?.OpenAgain();
    }

    public void Init()
    {
        foreach (var old in m_rows) old.DestroyNow();
        m_rows.Clear();
        m_isTall = Canvas.Height > Canvas.Width;
        (gap, bSelect, m_today) = (m_isTall ? cellsInTallRow : CellsInRow, false, null);
        if (parentTransform is not { } parent || NoviceAwardManager.Instance?.noviceAwardDataList is not { } awards) return;
        int row = 0, cell = 0;
        var corner = Vector3.Zero;
        var names = new List<Label>();
        for (var i = 0; i < awards.Count; i++)
        {
            if (cell == 0) m_rows.Add(new SceneObject("elementParent" + row, parent) { Layer = parent.Layer, LocalPosition = new Vector3(0, -row * hGap, 0) });
            if (TransformUtils.Instantiate(NoviceAwardItem, m_rows[row]) is not { } element) return;
            element.Object.LocalPosition = new Vector3(cell * wGap, 0, 0);
            element.Init(awards[i]);
            if (element.name is { } name) names.Add(name);
            if (i == gap - 1) corner = new Vector3(cell * wGap, 0, 0);
            if ((i + 1) % CellsInRow == 0) element.SetHighLight();
            var (lastRow, lastCell) = (row, cell);
            if (++cell == gap) (row, cell) = (row + 1, 0);
            if (bSelect || awards[i].Received) continue;
            bSelect = true;
            if (SaveGameManager.CanAppendingReward)
            {
                element.Selet(true);
                m_today = element;
                AddBgSprite(row, cell);
            }
            else
            {
                AddBgSprite(lastRow, lastCell);
            }
        }
        if (!bSelect) AddBgSprite(row, cell);
        if (NoviceAwardItem?.name is { } usual) GUIUtils.ShrinkAlike(usual.size, names);

        // Centres the last row if it is not full.
        if (cell > 0) m_rows[^1].LocalPosition += new Vector3((gap - cell) * wGap * 0.5f, 0, 0);
        gap--;
        parent.LocalPosition = new Vector3(wGap * gap * -0.5f, (m_rows.Count - 1) * hGap * 0.5f, 0);
        if (closeButton is not null)
            closeButton.Object.LocalPosition = parent.LocalPosition + corner + (awards.Count < CellsInRow ? Vector3.Zero : closeButtonOffset);
    }

    /// <summary>Knits the band along all cells that come before the given one.</summary>
    void AddBgSprite(int row, int cell)
    {
        for (var i = 0; i <= row; i++)
        {
            var covered = i < row ? gap : cell;
            if (covered <= 0 || i >= m_rows.Count) continue;
            var width = (covered - 1) * wGap;
            var band = m_rows[i].AddBox("bg_yellow", bandOffset.X, bandOffset.Y, width - 2 * bandOffset.X, bandHeight, name: "Band");
            (band.pivot, band.depth) = (Pivot.Left, -1);
            if (stitchSpriteName.Length == 0) continue;
            var stitches = Math.Max(1, (int)MathF.Round(band.width / bandHeight * 1.6f));
            for (var k = 0; k < stitches; k++)
                band.Object.AddSprite(stitchSpriteName, (k + 0.5f) * band.width / stitches, 0, band.width / stitches, bandHeight, name: "Stitch").depth = -1;
        }
    }
}
