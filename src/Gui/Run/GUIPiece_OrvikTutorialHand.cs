using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The flip lesson: a large key with a figure holding it down, and an arc around the rider that fills as he turns.</summary>
public sealed class GUIPiece_OrvikTutorialHand : GUIPiece_Lesson
{
    const string Background = "Texture/gui_window_orvik_tutorial";
    const float KeyTravel = -26, Middle = 2.4f;

    public Picture? backgroundTexture;

    /// <summary>The arc, which follows the rider.</summary>
    public SceneObject? arcNode;
    public Sprite? arc;
    public SceneObject? knob;
    public float arcRadius = 300;

    /// <summary>The key, which goes down and up by itself until the player holds it.</summary>
    public SceneObject? key;

    /// <summary>The figure that stands on the key, and is thrown off when the flip is done.</summary>
    public SceneObject? holder;
    public Sound? freezeSound, doneSound;

    Vector3 m_holderPlace;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_holderPlace = holder?.LocalPosition ?? Vector3.Zero;
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        if (backgroundTexture is not null) backgroundTexture.texture = AssetStore.Load<Texture>(Background);
        if (holder is not null)
        {
            Tween.StopAll(holder);
            (holder.LocalPosition, holder.LocalEulerAngles) = (m_holderPlace, Vector3.Zero);
        }
        Hush(true);
        SoundManager.Instance?.PlaySound(freezeSound, SoundGroup.UI);
        OnUpdate();
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (backgroundTexture is not null) backgroundTexture.texture = null;
        Hush(false);
        if (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone
            || OrvikTutorialManager.Total_Rotate < OrvikTutorialManager.FlipDone) return;
        SoundManager.Instance?.PlaySound(doneSound, SoundGroup.UI);
        if (holder is null) return;
        Tween.LocalMove(holder, new Vector3(500, 1500, 0), 0.5f).Ease(EaseKind.QuadOut);
        Tween.LocalRotation(holder, new Vector3(0, 0, -500), 0.5f);
    }

    // Muffles the music, and turns the world's sounds down.
    void Hush(bool isQuiet)
    {
        if (SoundManager.Instance is not { } sounds) return;
        sounds.SetMusicLowpass(Name, isQuiet, false);
        sounds.DuckChannel(DuckGroup.World, Name, isQuiet ? 0.12f : 1);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (arcNode is not null && Player.Instance is { } player)
            arcNode.LocalPosition = GUIUtils.WorldToLocalPosition(player.Object.Position + Vector3.UnitY * Middle, arcNode.Parent!);
        var share = Math.Clamp(OrvikTutorialManager.Total_Rotate / OrvikTutorialManager.FlipDone, 0, 1);
        if (arc is not null) arc.fillAmount = share;
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        if (knob is not null) knob.LocalPosition = new Vector3(-sin, cos, 0) * arcRadius;

        // While time stands still, the key shows the player what to do: two thirds of the time down, one third up.
        var isDown = Time.Scale > 0 || Time.RealNow % 1.5f < 1;
        if (key is not null) key.LocalPosition = new Vector3(0, isDown ? KeyTravel : 0, 0);
    }
}
