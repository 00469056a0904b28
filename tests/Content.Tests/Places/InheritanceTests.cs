/*
 * Finds out whether a ride changes templates that later rides share. Tuning walks through the
 * loaded templates by reflection and notes each simple value under its path; the test takes such a
 * record before and after two rides and lists the paths whose values differ. The first ride comes
 * before the first record, because tables read then may stay.
 */
using System.Collections;
using System.Reflection;

namespace Vornhale.Content.Tests;

/// <summary>Templates and materials outlive a game: what a ride leaves changed, the next one begins with.</summary>
public sealed class InheritanceTests : GameTest
{
    [Fact]
    public void Rides_leave_all_that_is_shared_as_it_was()
    {
        // What the first game reads from tables stays.
        Ride("Ride/Main_StormCanyon");
        // One list serves both records. Objects are noted under the path on which they are first
        // met, so another order would give other paths and false differences.
        var templates = AssetStore.LoadAll<SceneObject>("");
        var before = Tuning.Of(templates);
        Ride("Dress/newyear/FrostPeaks");
        Ride("Ride/Main_NorthPole");
        var after = Tuning.Of(templates);
        // The paths of both records are joined, so a value that has appeared or vanished counts as
        // changed too.
        var changed = before.Keys.Union(after.Keys).Where(path => before.GetValueOrDefault(path) != after.GetValueOrDefault(path))
            .Select(path => $"{path}: {before.GetValueOrDefault(path)}, then {after.GetValueOrDefault(path)}").ToList();
        Assert.True(changed.Count == 0, string.Join('\n', changed.Take(20)));
    }

    /// <summary>
    /// NextGame ends the game here, so the next ride starts afresh and only what is shared can
    /// carry anything over.
    /// </summary>
    void Ride(string scene)
    {
        AssetStore.Load<SceneObject>("Scenes/" + scene)!.Copy();
        WaitFor<GUIScreen_Game>(10);
        Seconds(1);
        NextGame();
    }

    /// <summary>All that designers set, by the way on which it was first found.</summary>
    sealed class Tuning
    {
        readonly Dictionary<string, string> m_values = [];
        /// <summary>
        /// Compares by reference: two equal but separate objects are both read, while an object
        /// that refers back to itself ends the walk.
        /// </summary>
        readonly HashSet<object> m_seen = new(ReferenceEqualityComparer.Instance);

        public static Dictionary<string, string> Of(List<SceneObject> templates)
        {
            var tuning = new Tuning();
            foreach (var template in templates) tuning.Read($"{template} {template.Id}", template);
            return tuning.m_values;
        }

        /// <summary>
        /// Goes down from a template to its simple values and extends the path on the way, as in
        /// "rules[2].width". Simple values are noted even when met again, but an object is entered
        /// only once.
        /// </summary>
        void Read(string path, object? value)
        {
            var type = value?.GetType();
            // This case has to come first: it takes care of null, so the later ones can rely on a
            // type.
            if (value is null or string || type!.IsValueType) m_values[path] = value?.ToString() ?? "nothing";
            else if (value is Mesh or Texture or SoundClip or Delegate || !m_seen.Add(value)) return;
            else if (value is ModifiableFloat number) m_values[path] = $"{number.Value}";
            else if (value is IEnumerable all)
            {
                // Shapes are baked, and have a million corners.
                if (type.GetElementType() is { IsValueType: true } || type.IsGenericType && type.GetGenericArguments()[0].IsValueType) return;
                var count = 0;
                foreach (var one in all) Read($"{path}[{count++}]", one);
                // The length is noted as well, so a list that has grown or shrunk shows up under
                // its own path.
                m_values[path] = $"{count} of them";
            }
            else
            {
                foreach (var field in type.GetFields()) Read($"{path}.{field.Name}", field.GetValue(value));
                // Fields are read for any object, properties only for scene objects and assets.
                // Those with an index need an argument and are passed over.
                if (value is not (SceneObject or Asset)) return;
                foreach (var property in type.GetProperties())
                    if (property.GetIndexParameters().Length == 0) Read($"{path}.{property.Name}", property.GetValue(value));
            }
        }
    }
}
