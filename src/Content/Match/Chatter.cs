namespace Vornhale.Content;

/// <summary>What players say to each other by themselves. A bag "JOIN" has its lines as CHATTER_JOIN_1, _2 and so on, as many as there are in
/// <see cref="ChatterTexts"/>.</summary>
static class Chatter
{
    /// <summary>Below whoever speaks: a line that waits for its moment needs a living object.</summary>
    /// <param name="owner">The template that the bag belongs to.</param>
    /// <param name="name">Of its lines.</param>
    /// <param name="minDelay">Seconds until one of them is said.</param>
    /// <param name="maxDelay">At most so many.</param>
    /// <param name="chance">That anything is said at all.</param>
    /// <param name="repeat">Over and over.</param>
    public static SpeechBag Bag(SceneObject owner, string name, float minDelay = 0, float maxDelay = 0, float chance = 1, bool repeat = false)
    {
        var bag = owner.AddNode("Says " + name).Add<SpeechBag>();
        bag.speechLines = [.. Enumerable.Range(1, 9).Select(number => $"CHATTER_{name}_{number}").TakeWhile(static line => Localisation.TryGet(line, out _))];
        (bag.minDelayTime, bag.maxDelayTime, bag.chanceToSpeak, bag.repeat) = (minDelay, maxDelay, chance, repeat);
        return bag;
    }
}
