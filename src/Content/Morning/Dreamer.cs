using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// One of the two who lie in bed on the first morning. His quilt and his snores follow his breath. When pointed at, he peeps out with one eye. When chosen, he
/// leaps up, and the other one gets his quilt, too. Until the player's name is settled, players can still send him back to bed and choose the other one.
/// </summary>
sealed class Dreamer : Component
{
    /// <summary>Seconds from breath to breath. The two sleepers take turns to snore.</summary>
    const float Breath = 4.8f;

    const float Leap = 0.55f;

    public MorningScene scene = null!;
    public GUIButton button = null!;
    public ModelRenderer rider = null!;
    public SceneObject quilt = null!, sign = null!, letters = null!, lids = null!;

    /// <summary>The three shapes of the quilt, one of which is shown at a time. It is folded where the <see cref="sign"/> hangs out.</summary>
    public SceneObject smooth = null!, folded = null!, turnedDown = null!;
    public Dreamer other = null!;

    /// <summary>On which side the bed stands: -1 is left.</summary>
    public int side;

    /// <summary>How deep he stands in the snow once he is up.</summary>
    public float Sunken { get; set; }

    float m_look, m_upTime;
    Vector3 m_quiltPlace, m_riderPlace;
    bool m_isUp;

    /// <summary>Whether he is out of his bed: true until he is all the way back.</summary>
    bool IsOut => m_isUp || m_upTime > 0;

    bool IsAsked => !m_isUp && scene.State is GUIScreen_Tutorials.State.ChoosingCostume or GUIScreen_Tutorials.State.PlayName;

    SceneObject Shape
    {
        get
        {
            // Once it has landed on the other bed, it lies like the quilt below it.
            var sleeper = m_upTime >= Leap ? other : this;
            if (!sleeper.IsOut && sleeper.m_look > 0.5f) return turnedDown;
            return IsOut || other.IsOut ? smooth : folded;
        }
    }

    protected override void OnCreated()
    {
        (m_quiltPlace, m_riderPlace) = (quilt.LocalPosition, rider.Object.LocalPosition);
        button.Clicked += GetUp;
    }

    void GetUp(GUIButton pressed)
    {
        if (!IsAsked) return;
        other.m_isUp = false;
        (m_isUp, scene.Hero) = (true, this);

        // Shown at once, as a quick player may press before the sleeper has peeped out.
        rider.Object.SetActive(true);
        rider.Mesh?.AnimEventHandler?.HandleEvent(Gestures.Cloth);
    }

    protected override void OnFrame()
    {
        if (Object.Get<TouchArea>() is { } area) area.Enabled = button.Enabled = IsAsked;
        var cycle = Time.RealNow / Breath + (side < 0 ? 0 : 0.5f);
        var breath = 0.5f - 0.5f * MathF.Cos(MathF.Min(cycle % 1 * 2, 1) * MathF.Tau);
        var isOut = IsOut;
        m_look += ((isOut || (IsAsked && button.IsFocused) ? 1 : 0) - m_look) * (1 - MathF.Exp(-12 * Time.RealDelta));
        var isHidden = other.IsOut;
        if (!isOut) rider.Object.SetActive(m_look > 0.08f);

        // In bed, these would stick out of the quilt: his boots are part of the board.
        foreach (var part in (ReadOnlySpan<string>)["scarf", "arm_l", "board"]) rider.Object.FindBelow(part)?.SetActive(isOut);
        if (!isOut) rider.SetBool("sleep_wake", true);
        if (lids.Parent == Object && rider.Object.FindBelow("head") is { } head) lids.SetParent(head, keepWorldPose: false);
        lids.SetActive(!isOut && lids.Parent != Object);
        letters.SetActive(!isOut && !scene.screen.IsHesitating && m_look < 0.3f && cycle % 1 < 0.5f);
        var shape = Shape;
        foreach (var one in (ReadOnlySpan<SceneObject>)[smooth, folded, turnedDown]) one.SetActive(one == shape);
        sign.SetActive(shape == folded);
        if (isOut) Leave();
        else if (shape == turnedDown) quilt.LocalScale = new Vector3(1.6f - 0.6f * m_look, 1 + 0.07f * breath, 1);
        else quilt.LocalScale = new Vector3(1 - 0.4f * m_look, 0.86f + (0.36f + (isHidden ? 0.15f : 0)) * breath * (1 - 0.7f * m_look), 1);

        // He comes up from below the quilt, and is small enough there that nothing of him hangs out of the bed.
        rider.Object.LocalScale = new Vector3(0.4f + 0.6f * m_look);
    }

    /// <summary>He leaps out of his bed and, when the other one is chosen after all, back the same way.</summary>
    void Leave()
    {
        // In the first frame he is still lying, or he would begin by standing in his bed.
        rider.SetBool(Bed.Asleep, !m_isUp || m_upTime == 0);
        m_upTime = Math.Clamp(m_upTime + (m_isUp ? Time.RealDelta : -Time.RealDelta), 0, Leap);
        var share = m_upTime / Leap;

        // Over the near edge of the bed, and down into the snow in front of it.
        var there = new Vector3(-2.05f, 0, (side < 0 ? -1 : 1) * 1.7f);
        rider.Object.LocalPosition = Vector3.Lerp(m_riderPlace, there, share) + new Vector3(0, 4 * share * (1 - share) * 1.3f - Sunken, 0);

        // He is half turned to the viewer, as on a stage.
        rider.Object.LocalEulerAngles = new Vector3(0, -48 * side * share, 0);

        // The quilt flies to the other bed, and lands on top of the quilt there.
        var far = other.quilt.Position + new Vector3(0, 0.5f, 0);
        var here = quilt.Parent!.TransformPoint(m_quiltPlace);
        quilt.Position = Vector3.Lerp(here, far, share) + new Vector3(0, 5 * share * (1 - share), 0);
        quilt.LocalEulerAngles = new Vector3(0, 180 * share, 0);
        quilt.LocalScale = Vector3.Lerp(new(0.6f, 1, 1), other.quilt.LocalScale * new Vector3(1.04f, 1.04f, 1.1f), share);
    }
}
