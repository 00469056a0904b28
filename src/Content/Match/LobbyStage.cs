using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The lift, as shown in the lobby. It seats whoever is in the match. When the countdown begins, the lift sets off, and a pylon goes by every second.
/// </summary>
sealed class LobbyStage : Component
{
    /// <summary>Canvas units per metre. The small value is for when there is little room above the place cards.</summary>
    public const float Large = 140, Small = 115;

    public static float UnitsPerMetre => LobbyScreen.Arrangement.IsNarrow && Canvas.Height < 2050 ? Small : Large;

    public static float NamesBelowHook => (Chairlift.SeatHeight - 2) * UnitsPerMetre;

    const float Distance = 34, PylonEvery = 1, PylonSpeed = 22;

    /// <summary>Where the penguin waits, and where he hides. He would like to ride along, but always lets others go first.</summary>
    static readonly Vector3 s_waiting = new(Chairlift.Step * 1.72f, -6.9f, 1.7f), s_hidden = s_waiting + new Vector3(15, 0, 0);

    public SceneObject? stage, eye, bench, station, pylon, wheel, penguin;

    static GUIScreen_HubVersus? Screen => GUIScreen.Get<GUIScreen_HubVersus>();

    /// <summary>Height of the rope above the middle of the canvas. If the cards of the places are above the button, the rope hangs higher.</summary>
    public static float HookHeight => LobbyScreen.Arrangement.IsNarrow ? MathF.Min(Canvas.Height / 2 - 310, 620) : 430;

    float m_ride;

    public void Build()
    {
        stage = Object.Node("Stage", new Vector3(0, -9000, 0));
        stage.Layer = Layers.GUI_Scene;
        station = LiftStation.Build(stage);
        wheel = station.FindBelow("wheel");
        bench = Chairlift.Build(stage, Vector3.Zero);
        pylon = LiftStation.AddPylon(stage);
        penguin = stage.Node("penguin", s_hidden);
        penguin.Place("Figures/shop_penguin", Vector3.Zero, turn: 118, scale: 1.5f);
        eye = stage.Node("eye", new(0, 0, -Distance));
        var camera = eye.Add<Camera>();
        (camera.order, camera.mask, camera.near, camera.far, camera.clearColour) = (50, LayerMask.Of(Layers.GUI_Scene), 2, 140, Colour.Hex("#202A7A"));
    }

    protected override void OnCreated()
    {
        eye!.Get<Camera>()!.light = LiftStation.Light;
        if (bench!.Get<Chairlift>() is { } lift) lift.Creaked += Creak;
    }

    public static void Creak() => SoundManager.Instance?.PlaySound(SoundTemplates.Load("lift_creak"), SoundGroup.UI);

    protected override void OnEnabled()
    {
        m_ride = 0;
        if (Screen is { } screen)
        {
            screen.Poked += OnPoked;
            screen.Spoken += OnSpoken;
        }
        Fit();
    }

    protected override void OnDisabled()
    {
        MainCamera.Instance?.ClearModelLookAtFixed();
        if (Screen is not { } screen) return;
        screen.Poked -= OnPoked;
        screen.Spoken -= OnSpoken;
    }

    void OnPoked(int seat) => bench!.Get<Chairlift>()!.Poke(seat);

    void OnSpoken(int seat) => bench!.Get<Chairlift>()!.Say(seat);

    protected override void OnFrame()
    {
        Fit();
        MainCamera.Instance?.SetModelLookAtFixed(eye!.Position);
        if (Screen is not { } screen) return;
        SeatPlayers(screen);
        Ride(screen.Countdown >= 0 || screen.CurrentState == GUIScreen_HubVersus.State.Playing);
    }

    /// <summary>Fits the view to the window, so that the bench's hook stays at its place on the canvas.</summary>
    void Fit()
    {
        var camera = eye!.Get<Camera>()!;
        camera.fieldOfView = 2 * MathF.Atan(Canvas.Height / 2 / UnitsPerMetre / Distance) * 180 / MathF.PI;
        eye.LocalPosition = new(0, -HookHeight / UnitsPerMetre, -Distance);
    }

    void SeatPlayers(GUIScreen_HubVersus screen)
    {
        var isFull = screen.playerList is { ElementCount: Chairlift.Seats } all
            && all.GetElementAt<GUIElement_HubNetLobbyPlayer>(Chairlift.Seats - 1) is { PlayerUID: not 0 };
        penguin!.LocalPosition = Vector3.Lerp(penguin.LocalPosition, isFull || m_ride > 0 ? s_hidden : s_waiting, MathF.Min(1, Time.RealDelta * 2));
        var lift = bench!.Get<Chairlift>()!;
        var isRoom = screen.CurrentState is GUIScreen_HubVersus.State.Lobby or GUIScreen_HubVersus.State.Playing;
        for (var i = 0; i < Chairlift.Seats; i++)
        {
            var slot = isRoom && screen.playerList is { } list && i < list.ElementCount ? list.GetElementAt<GUIElement_HubNetLobbyPlayer>(i) : null;
            lift.Sit(i, slot is { PlayerUID: not 0 } ? NetClient.Instance?.ClientBlackboard.FindPlayerByUID(slot.PlayerUID)?.avatar ?? "" : null);
        }
    }

    /// <summary>While the lift is moving, leaves the station behind, and lets pylons go by.</summary>
    void Ride(bool isMoving)
    {
        m_ride = isMoving ? m_ride + Time.RealDelta : MathF.Max(0, m_ride - Time.RealDelta * 3);
        if (wheel is not null && isMoving) wheel.LocalEulerAngles += new Vector3(0, Time.RealDelta * 150, 0);
        LiftStation.Move(station!, m_ride);

        // Each pylon passes the bench just when the lift clacks. The first one comes in from the side half a turn after the start.
        const float half = PylonEvery / 2;
        var phase = (m_ride + half) % PylonEvery;
        pylon!.SetActive(isMoving && m_ride > half);
        pylon.LocalPosition = new((0.5f - phase) * PylonSpeed * 1.6f, 0, 3);
    }
}
