using System.Numerics;

namespace Vornhale.Content;

// The corner of the cabin that is seen behind the mirror and the arcade cabinet when each is shown on its own page. It is wide, as some windows are.
static partial class Cabin
{
    public static readonly Vector3 MirrorAt = new(4.45f, 0.1f, 5.2f), CabinetAt = new(6.15f, 0, 3);

    [Asset("Figures/alcove")]
    static SceneObject Alcove()
    {
        const float left = -3, right = 19;
        var room = Make.Template("alcove", Layers.GUI_Scene);
        room.Part("wall", Vector3.Zero, m =>
        {
            m.HasNoBack = true;
            for (var i = 0; i < 17; i++)
            {
                var y = 0.28f + i * 0.54f;
                m.Limb(new(left, y, Depth + 0.2f), new(right, y + 0.04f * (i % 3 - 1), Depth + 0.2f), 0.31f, 0.3f, i % 2 == 0 ? s_log : s_logDark, 8);
            }
            m.Limb(new(left, WallHeight + 0.15f, 4.6f), new(right, WallHeight + 0.15f, 4.6f), 0.2f, 0.2f, s_log, 8);
        });
        room.Part("floor", Vector3.Zero, m =>
        {
            for (var i = 0; i < 22; i++)
                m.Box(new(left + 0.5f + i, -0.12f + 0.02f * (i % 3), -3.6f - 0.1f * (i % 2)), new(0.95f, 0.22f, 20), i % 2 == 0 ? s_plank : s_plankDark);
            m.Box(new((left + right) / 2, 0.03f, Depth - 0.1f), new(right - left, 0.16f, 0.3f), s_logDark);
        });
        AddSpareSkis(room);
        DrawMirror(room.Node("mirror", MirrorAt));
        var light = NewLight("alcove");
        light.eyes = [MirrorAt + new Vector3(0, 3, -16), CabinetAt + new Vector3(0, 3, -16)];
        Lean(room);
        Paint(room, light);
        return room.With<Painter>(painter => painter.light = light);
    }

    /// <summary>Lights something that is shown on a page of its own, as if it stood at this place in the cabin.</summary>
    public static void LightUp(SceneObject o, Vector3 at)
    {
        var light = NewLight(o.Name);

        // There is a roof over it, so the light from around it is reddish, and not blue like the sky's.
        (light.skyBelow, light.skyAbove) = (new(0.34f, 0.22f, 0.26f), new(0.72f, 0.5f, 0.56f));
        o.LocalPosition = at;
        Paint(o, light);
        o.With<Painter>(painter => painter.light = light);
    }

    /// <summary>Bakes the light in the background.</summary>
    sealed class Painter : Component
    {
        public LampLight light = null!;

        protected override void OnFrame()
        {
            if (light.Show()) Enabled = false;
        }
    }
}
