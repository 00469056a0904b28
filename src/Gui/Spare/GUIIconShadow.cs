namespace Vornhale.Gui;

/// <summary>Shows the same icon as another sprite, in its own colour.</summary>
public sealed class GUIIconShadow : Component
{
    public Sprite? parentSprite;

    Sprite? m_sprite;

    protected override void OnCreated() => m_sprite = Object.Get<Sprite>();

    protected override void OnFrame()
    {
        if (m_sprite is not null && parentSprite.OrNull() is { } parent) m_sprite.spriteName = parent.spriteName;
    }
}
