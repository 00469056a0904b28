using System.Numerics;

namespace Vornhale.Content;

// The corner of the cabin that is seen behind the mirror and the arcade cabinet when each is shown on its own page. It is as wide and as tall as some
// windows are.
static partial class Cabin
{
    public static readonly Vector3 MirrorAt = new(4.45f, 0.1f, 5.2f), CabinetAt = new(6.15f, 0, 3);

    [Asset("Figures/alcove")]
    static SceneObject Alcove()
    {
        const float left = -5, innerLeft = -3, innerRight = 19, right = 21;
        var room = Make.Template("alcove", Layers.GUI_Scene);
        room.Part("wall", Vector3.Zero, m =>
        {
            m.HasNoBack = true;
            for (var i = 0; i < 26; i++)
            {
                var y = 0.28f + i * 0.54f;
                AddLog(m, y, Depth + 0.2f, 0.04f * (i % 3 - 1), 0.31f, 0.3f, i % 2 == 0 ? s_log : s_logDark);
            }
            AddLog(m, WallHeight + 0.15f, 4.6f, 0, 0.2f, 0.2f, s_log);
        });
        room.Part("floor", Vector3.Zero, m =>
        {
            for (var i = 0; i < right - left; i++)
            {
                var height = -0.12f + 0.02f * ((i + 1) % 3);
                m.Box(new(left + 0.5f + i, height, -3.6f - 0.1f * (i % 2)), new(0.95f, 0.22f, 20), i % 2 == 0 ? s_plank : s_plankDark);
            }
            foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(left, innerLeft), (innerLeft, innerRight), (innerRight, right)])
                m.Box(new((from + to) / 2, 0.03f, Depth - 0.1f), new(to - from, 0.16f, 0.3f), s_logDark);
        });
        AddSpareSkis(room);
        DrawMirror(room.Node("mirror", MirrorAt));
        var light = NewLight("alcove");
        light.eyes = [MirrorAt + new Vector3(0, 3, -16), CabinetAt + new Vector3(0, 3, -16)];
        Lean(room);
        Paint(room, light);
        return room.With<Painter>(painter => painter.light = light);

        // The light on a log depends on where it ends, so longer logs would make the whole wall darker. What only very wide windows show is added to both
        // ends, a little thinner, so that it can be stuck into them.
        static void AddLog(FacetMesh m, float y, float z, float rise, float radius, float endRadius, Colour colour)
        {
            const float thinner = 0.01f, stuckIn = 0.1f;
            m.Limb(new(innerLeft, y, z), new(innerRight, y + rise, z), radius, endRadius, colour, 8);
            m.Limb(new(left, y, z), new(innerLeft + stuckIn, y, z), radius - thinner, radius - thinner, colour, 8);
            m.Limb(new(innerRight - stuckIn, y + rise, z), new(right, y + rise, z), endRadius - thinner, endRadius - thinner, colour, 8);
        }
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
