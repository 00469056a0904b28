using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Simple things on the course and beside it, such as spikes, a rail, young spruces and signs.</summary>
static class CourseThings
{
    static SceneObject Thing(SceneObject prop, string name, int layer)
    {
        (prop.Name, prop.Layer) = (name, layer);
        return prop;
    }

    [Asset("Course/spikes")]
    static SceneObject Spikes()
    {
        // The spikes are drawn by a child, as a hazard hides its children when it breaks.
        var spikes = Make.Template("spikes", Layers.Hazard).Place("Props/ice_spikes", Vector3.Zero, scale: DrawnSize.Thing);
        var hazard = spikes.Add<Hazard_Rect>();
        (hazard.category, hazard.width, hazard.height) = (Kinds.Spikes, 3.2f, 3.6f);
        hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/shards");
        spikes.BurstsUnderSnow();
        return spikes;
    }

    /// <summary>Tree trunks laid end to end as a rail, a little above the snow. Riders can jump onto it.</summary>
    [Asset("Course/rail")]
    static SceneObject Rail()
    {
        const float length = 30, height = 1.15f, trunk = 7.5f;
        var rail = Make.Template("rail", Layers.Platform_PlayerRail).Edge(Surfaces.Wood, (0, height), (length, height))
            .With<PassableCollisionHandler>(handler => (handler.category, handler.isRail, handler.oneWay) = (Kinds.Rail, true, true));

        // A little behind the track, so that riders who slide along below do not pass through the wood.
        rail.Node("trunks", new Vector3(0, 0, 1)).Mesh(m =>
        {
            for (var x = 0f; x < length; x += trunk)
            {
                m.Limb(new(x, height - 0.42f, 0), new(x + trunk, height - 0.42f, 0), 0.44f, 0.42f, x % (2 * trunk) == 0 ? Wood : WoodLight, 8);
                m.Boulder(new(x + 2.6f, height - 0.02f, 0.2f), new(1.9f, 0.13f, 0.34f), Snow, (int)x, 4, 8, 0.1f);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    m.Limb(new(x + 1.2f, -1.5f, side * 0.9f), new(x + 1.2f, height - 0.3f, -side * 0.2f), 0.16f, 0.13f, WoodDark, 6);
            }
            m.Limb(new(length - 0.12f, height - 0.4f, 0), new(length, height - 0.4f, 0), 0.34f, 0.34f, Cream, 8);
        });

        rail.SweptAway("Effects/splinters");

        // Keeps rows of coins away. The region is high enough for the steepest slope.
        return rail.With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(12, 0), new Vector2(44, 60))).Centred(length)
            .AddHurdle("log", length / 2 + 1);
    }

    [Asset("Stunts/rail")]
    static Stunt_RailSlide.LineDescriptor Ridden() => StuntTemplates.Grind(Kinds.Rail, "STUNT_GRIND_RAIL");

    /// <summary>A plant that never has the same size twice, nor is seen from the same side.</summary>
    static SceneObject Growth(string name, string prop, float small, float large) => Make.Template(name).Place(prop, Vector3.Zero)
        .With<RandomScale>(r => r.scale = new FloatRange(small, large)).With<RandomRotation>();

    [Asset("Course/young_spruce")]
    static SceneObject YoungSpruce() => Growth("young_spruce", "Props/spruce_3", 0.8f, 1.3f);

    [Asset("Course/broad_spruce")]
    static SceneObject BroadSpruce() => Growth("broad_spruce", "Props/spruce_2", 0.7f, 1);

    /// <summary>A cabin, far enough from the track that nobody can run into it. Somebody is up already.</summary>
    [Asset("Course/far_cabin")]
    static SceneObject FarCabin() => Make.Template("far_cabin").Place("Props/cabin", new(0, -0.6f, 0), 8, 1.75f).ChimneySmoke(new(4, 12.6f, 1.5f))
        .Garland(new(-7.6f, 6, -6.2f), new(6.6f, 6, -7)).Child("cellar", new(0, -0.6f, 0), o =>
        {
            // The cellar is deep enough for the steepest slope.
            o.LocalEulerAngles = new Vector3(0, 8, 0);
            o.Mesh(m =>
            {
                const int rows = 6, stones = 5;
                const float width = 13.6f, height = 1.3f;
                m.Box(new(0, -rows * height / 2, 0.5f), new(width, rows * height, 7.6f), RockDark);
                for (var row = 0; row < rows; row++)
                    for (var i = 0; i < stones; i++)
                        m.Box(new((i - stones / 2 + 0.4f * (row % 2) - 0.2f) * width / stones, -(row + 0.5f) * height, -3.3f),
                            new(width / stones - 0.3f, height - 0.2f, 0.4f), Colour.Lerp(Rock, RockDark, 0.6f * FacetMesh.Hash(row, i)));
            });
        });

    /// <summary>A pole beside the track, where nobody can run into it. Each was driven in by a different person, and most of them in a hurry.</summary>
    [Asset("Course/pole")]
    static SceneObject Pole()
    {
        var pole = Make.Template("pole").Child("stick", Vector3.Zero, stick => stick.Mesh(m =>
        {
            for (var i = -1; i < 4; i++) m.Limb(new(0, i * 0.8f - 0.6f, 0), new(0, i * 0.8f + 0.2f, 0), 0.09f, 0.09f, i % 2 == 0 ? Cream : Coat, 6);
            m.Boulder(new(0, 2.66f, 0), new(0.17f, 0.13f, 0.17f), Snow, 1, 4, 7, 0);
        }).With<RandomOffset>(r => r.offsetRange = new(-0.8f, -0.6f, 0, 0.8f, 0.2f, 1.2f))
            .With<RandomEulerRotation>(r => r.rotationRange = new(-6, 0, -11, 6, 0, 11)));
        pole.SweptAway("Effects/snow_puff");
        return pole;
    }

    [Asset("Course/arrow")]
    static SceneObject Arrow()
    {
        // The sign is drawn by a child, as a hazard hides its children when it breaks. Only a hunter can break it.
        var arrow = Make.Template("arrow").Place("Props/sign", Vector3.Zero, scale: 0.85f);
        arrow.Add<Hazard>().hitEffect = AssetStore.Load<SceneObject>("Effects/splinters");
        arrow.BurstsUnderSnow();
        return arrow;
    }

    /// <summary>A sign that says how far the rider has come.</summary>
    [Asset("Course/sign")]
    static SceneObject Sign()
    {
        var sign = Make.Template("sign").Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(side * 2, -2, 0), new(side * 1.95f, 5.6f, 0), 0.22f, 0.18f, WoodDark, 6);
            m.Box(new(0, 4.5f, -0.25f), new(6.2f, 1.9f, 0.2f), WoodLight, 0.02f);
            m.Box(new(0, 4.5f, -0.36f), new(5.8f, 1.5f, 0.04f), Wood, 0.02f);
            m.Box(new(0, 5.55f, -0.25f), new(6.4f, 0.28f, 0.5f), Snow, 0.02f);
        });
        AddNumber(sign, new(0, 4.5f, -0.42f), 0.017f).step = 1000;
        sign.SweptAway("Effects/splinters");
        return sign;
    }

    /// <summary>A flag at the player's own best distance, to be beaten.</summary>
    [Asset("Course/flag")]
    static SceneObject Flag()
    {
        var flag = Thing(PeopleProps.Flag(), "flag", 0);
        flag.LocalScale = new Vector3(1.5f);
        AddNumber(flag, new(0, 4.9f, 0), 0.01f).best = true;
        return flag;
    }

    /// <summary>Birds that fly towards the rider and rise along the slope, so that he sees them pass however fast he is.</summary>
    [Asset("Course/birds")]
    static SceneObject Birds()
    {
        var flock = Thing(NatureProps.Birds(), "birds", 0);
        flock.LocalScale = new Vector3(1.3f);
        return flock.With<SkyObject>(bird =>
        {
            (bird.radius, bird.spawnEdge, bird.spawnDelay) = (8, SkyObject.SpawnEdge.Right, new FloatRange(12, 30));
            (bird.verticalRatio, bird.depth, bird.speed, bird.verticalSpeed) =
                (new FloatRange(0.12f, 0.24f), new FloatRange(40, 55), new FloatRange(9, 12), new FloatRange(3, 5));
        });
    }

    static DistanceSign AddNumber(SceneObject sign, Vector3 at, float scale)
    {
        // The scale is on a separate node, as the sign sets the label's own scale, to keep the number readable in a mirrored view.
        var holder = sign.Node("number", at);
        holder.LocalScale = new Vector3(scale);
        var number = sign.Add<DistanceSign>();
        number.label = holder.Node("label", Vector3.Zero).Add<Label>();
        (number.label.size, number.label.text) = (110, "0");
        number.label.Outline(14);
        return number;
    }
}
