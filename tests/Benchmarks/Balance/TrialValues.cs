/*
 * Writes values from the command line into loaded templates by reflection, which has to happen
 * after the content is registered and before the scene is copied, as Ride.Begin does it.
 */
using System.Collections;
using System.Globalization;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// Other values for templates, tried without building anew. Arguments such as <c>Threats/avalanche:Avalanche.closeSpeed=34</c> or
/// <c>Threats/avalanche:Avalanche.distanceModifiers.0.distance=900</c> name the template, its component and the field.
/// </summary>
static class TrialValues
{
    public static void Apply()
    {
        foreach (var argument in Environment.GetCommandLineArgs())
        {
            if (argument.Split(':', '=') is not [var path, var place, var text] || !path.Contains('/')) continue;
            var names = place.Split('.');
            object? owner = AssetStore.Load<SceneObject>(path)?.Components.FirstOrDefault(component => component.GetType().Name == names[0]);
            // Walks from the component to the owner of the last field: a number picks from a list,
            // anything else is a public field. A wrong name yields null, which ends in the
            // exception below.
            foreach (var name in names[1..^1]) owner = owner is IList list ? list[int.Parse(name)] : owner?.GetType().GetField(name)?.GetValue(owner);
            if (owner?.GetType().GetField(names[^1]) is not { } field) throw new ArgumentException($"There is no {path}:{place}.");
            // Convert.ChangeType knows nothing of ModifiableFloat, hence the cast.
            field.SetValue(owner, field.FieldType == typeof(ModifiableFloat)
                ? (ModifiableFloat)float.Parse(text, CultureInfo.InvariantCulture)
                : Convert.ChangeType(text, field.FieldType, CultureInfo.InvariantCulture));
        }
    }
}
