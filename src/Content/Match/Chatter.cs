namespace Vornhale.Content;

/// <summary>
/// What the players of a match say to each other automatically. The lines of a bag called "JOIN" are the texts CHATTER_JOIN_1, _2 and so on in
/// <see cref="ChatterTexts"/>, up to nine.
/// </summary>
static class Chatter
{
    /// <summary>
    /// Adds a bag of lines as a child of its owner, so that it comes to life together with the owner: a template could not wait before it says a line.
    /// </summary>
    /// <param name="owner">The template that the bag belongs to.</param>
    /// <param name="name">Name of the bag's lines, such as "JOIN".</param>
    /// <param name="minDelay">The shortest time until a line is said, in seconds.</param>
    /// <param name="maxDelay">The longest time until a line is said, in seconds.</param>
    /// <param name="chance">Chance that anything is said at all.</param>
    /// <param name="repeat">Whether lines are said over and over.</param>
    public static SpeechBag Bag(SceneObject owner, string name, float minDelay = 0, float maxDelay = 0, float chance = 1, bool repeat = false)
    {
        var bag = owner.AddNode("Says " + name).Add<SpeechBag>();
        bag.speechLines = [.. Enumerable.Range(1, 9).Select(number => $"CHATTER_{name}_{number}").TakeWhile(static line => Localisation.TryGet(line, out _))];
        (bag.minDelayTime, bag.maxDelayTime, bag.chanceToSpeak, bag.repeat) = (minDelay, maxDelay, chance, repeat);
        return bag;
    }
}
