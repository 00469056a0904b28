/*
 * Listens to Stunt_LineSlide.OnLineSlide while enabled; the categories of both the player and the
 * thing he slides along must fit before SpeakByChance is called.
 */
namespace Vornhale.Game;

/// <summary>A remark on a slide along roofs and ropes.</summary>
public sealed class Comment_LineSlide : Comment
{
    public string[] playerCategories = [], collisionHandlerCategories = [];
    public float chance = 0.25f;

    protected override void OnEnabled() => Stunt_LineSlide.OnLineSlide += OnSlide;

    protected override void OnDisabled() => Stunt_LineSlide.OnLineSlide -= OnSlide;

    void OnSlide(Player player, CollisionHandler line)
    {
        if (Fits(playerCategories, player.Category) && Fits(collisionHandlerCategories, line.category)) SpeakByChance(chance);
    }
}
