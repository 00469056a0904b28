/*
 * Walks through the stored assets and checks that they fit together: words that stunts ask for,
 * sprites, translations, surfaces, course rules and the looks of locations. The first test loads
 * everything and lets Read gather words from public fields into shared sets, which it then
 * compares. The others load the templates they need and inspect their components; two of them also
 * build copies, one to catch complaints in the log and one to see which mesh the ball takes.
 * Several look for a known example first, since a check over an empty list would pass.
 */
using System.Collections;

namespace Vornhale.Content.Tests;

public sealed class ContentTests : GameTest
{
    /// <summary>
    /// Read fills these: m_carried with categories found on parts, m_asked with those that stunts
    /// name, and m_terms with lines that need a translation. Descriptions of the players' tricks
    /// join the last.
    /// </summary>
    readonly HashSet<string> m_carried = [], m_asked = [], m_terms = [];

    [Fact]
    public void Everything_can_be_built_and_stunts_know_what_there_is_and_what_to_shout()
    {
        var parts = new List<Component>();
        // A copy of the paths is walked, so that loading cannot disturb the walk.
        foreach (var path in AssetStore.Paths.ToArray())
        {
            Assert.True(AssetStore.Load<object>(path) is not null, path);
            AssetStore.Load<SceneObject>(path)?.GetAllBelow(parts, includeInactive: true);
        }
        foreach (var part in parts)
        {
            // The stunt manager is left out, so that a category named there does not pass for one
            // that something in the world carries.
            if (part is not StuntManager) Read(part, m_carried);
            if (part is Player player) m_terms.UnionWith(player.tricks.Select(trick => trick.description));
            if (part is Sprite { spriteName.Length: > 0 } sprite)
                Assert.True(SpriteAtlas.Has(sprite.spriteName), $"{part.Object.Root.Name} shows \"{sprite.spriteName}\", which nobody has drawn");
        }
        foreach (var stunt in AssetStore.Load<StuntManager>("Managers/StuntManager")!.stunts) Read(stunt, m_asked);
        Assert.Contains("rail", m_asked);
        // The larger set comes first: whatever a stunt asks for has to be carried by some part,
        // while parts may carry words that no stunt uses.
        Assert.Subset(m_carried, m_asked);

        // The last language of a line stands there only if all others do.
        Assert.Contains("STUNT_GLIDE_1", m_terms);
        foreach (var term in m_terms)
        {
            var texts = new List<string>();
            foreach (var language in new[] { Localisation.Languages[0], Localisation.Languages[^1] })
            {
                Localisation.Language = language;
                Assert.True(Localisation.TryGet(term, out var text), term);
                texts.Add(text);
            }
            Assert.True(texts[0] != texts[1], $"{term} is not translated");
        }
    }

    [Fact]
    public void Skis_never_stick_to_something_without_a_surface()
    {
        Layers.SetUp();
        var colliders = AssetStore.LoadAll<SceneObject>("").SelectMany(template => template.GetAllBelow<Collider>(includeInactive: true)).ToList();
        // Triggers, and layers that the player does not collide with, are left out, as they cannot
        // hold him up.
        var ground = colliders.Where(collider => !collider.isTrigger && LayerTable.Collides(Layers.Actor_Player, collider.Object.Layer)).ToList();
        Assert.Contains(ground, collider => collider.material == Surfaces.Wood);
        Assert.All(ground, collider => Assert.True(collider.material is not null, collider.Object.Root.Name));
    }

    /// <summary>Else one end of it hangs in the air, and the other lies under the snow.</summary>
    [Fact]
    public void What_is_long_stands_in_the_middle_of_where_the_course_has_looked_for_room()
    {
        var rules = AssetStore.LoadAll<Location>("Common/Locations/location_").SelectMany(place => place.spawnSettings.spawnParams)
            .Where(rule => rule.useWidthCheck);
        // Things without an edge collider give null, which OfType drops.
        var lines = rules.SelectMany(rule => rule.prefabs).Distinct().Select(thing => thing.Get<EdgeCollider>()).OfType<EdgeCollider>().ToList();
        Assert.Contains(lines, line => line.Object.Name == "tusk");
        // Ends at -10 and 11 add up to 1 and pass; ends at 0 and 20 add up to 20 and fail, because
        // that line begins at its origin instead of lying around it.
        Assert.All(lines, line => Assert.True(MathF.Abs(line.points[0].X + line.points[^1].X) < 2, line.Object.Name));
    }

    /// <summary>In the game, a rule whose thing does not exist is only logged, and a dress comes in three kinds.</summary>
    [Fact]
    public void Places_have_whatever_their_rules_and_dresses_name()
    {
        var missing = new List<string>();
        // Listening has to begin before the locations are made, since their complaints are logged
        // while that happens. A single logged line is enough to fail the test.
        Log.Line += (_, text) => missing.Add(text);
        foreach (var name in AssetStore.NamesIn("Common/Locations/"))
        {
            var place = AssetStore.MakeAnother<SceneObject>("Common/Locations/" + name)!;
            foreach (var dress in place.GetAllBelow<MissionEnvironmentModifier>(includeInactive: true))
            {
                List<Array> kinds = [.. dress.enviromentModifiers.Select(one => one.m_textures), .. dress.materialColorModifiers.Select(one => one.m_colors)];
                if (dress is FrostPeaksEnvironmentModifier frost)
                    kinds.AddRange([frost.trees, frost.rocks_Starting.m_rocks, frost.rocks_01.m_rocks, frost.rocks_02.m_rocks,
                        .. frost.iceCubes.Select(one => one.m_cubmaps)]);
                // An empty array passes, and so does one with three entries or more; 1 or 2
                // entries are reported.
                if (kinds.Exists(kind => kind.Length is 1 or 2)) missing.Add($"A dress of {name} has less than three kinds");
            }
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void Everybody_knows_how_high_he_is()
    {
        var bodies = AssetStore.LoadAll<SceneObject>("").SelectMany(template => template.GetAllBelow<Actor>(includeInactive: true)).ToList();
        Assert.Contains(bodies, body => body.Object.Name == "penguin");
        // With an empty mask, a ray towards the ground has no layer to hit.
        Assert.All(bodies, body => Assert.True(body.basePhysics.groundRaycastLayerMask != LayerMask.None, body.Object.Root.Name));
    }

    [Fact]
    public void Whatever_one_can_be_rolled_up_in_lies_on_some_mountain()
    {
        var ball = AssetStore.Load<Model>("Models/ball")!;
        var rolled = new HashSet<ModelMesh>();
        foreach (var place in AssetStore.LoadAll<Location>("Common/Locations/location_"))
        {
            var paint = place.environmentSettings.otherPrefabs.Single(one => one.Name == "paint").Copy();
            // The mesh is read while the copy of this location's paint exists. The copy is
            // destroyed before the next one is made, so that two never compete for the ball.
            rolled.Add(ball.mesh!);
            paint.DestroyNow();
        }
        // Each stored ball figure has to have turned up in some location; one that no paint brings
        // fails the test.
        Assert.Subset(rolled, AssetStore.LoadAll<ModelMesh>("Figures/ball_").ToHashSet());
    }

    /// <summary>Collects words and terms from the designer's fields and from the records in them.</summary>
    void Read(object owner, HashSet<string> words)
    {
        // GetFields without flags returns public fields, inherited ones included, so private state
        // is not read.
        foreach (var field in owner.GetType().GetFields())
        {
            if (field.IsStatic) continue;
            var value = field.GetValue(owner);
            // A string is itself a sequence of characters and is therefore wrapped as one value. A
            // null becomes a single null item, which matches neither branch below.
            var values = value is IEnumerable list and not string ? list.Cast<object>() : [value!];
            foreach (var item in values)
            {
                if (item is string text)
                {
                    if (text.Length == 0 || field.Name == "variant") continue;
                    // Leaving off the first letter matches category as well as a name such as
                    // targetCategory. Other texts become terms if their owner is a stunt or a type
                    // declared inside a subclass of Stunt, and are passed over otherwise.
                    if (field.Name.EndsWith("ategory", StringComparison.Ordinal)) words.Add(text);
                    else if (owner is Stunt || owner.GetType().DeclaringType?.IsSubclassOf(typeof(Stunt)) == true) m_terms.Add(text);
                }
                else if (item is Rope || item?.GetType().DeclaringType?.IsSubclassOf(typeof(Stunt)) == true)
                {
                    // Just ropes and records declared inside stunt classes are entered, so the
                    // reading does not wander off along references to other assets.
                    Read(item, words);
                }
            }
        }
    }
}
