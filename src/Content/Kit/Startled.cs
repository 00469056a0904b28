namespace Vornhale.Content;

/// <summary>Moves and is heard each time that something comes to its trigger.</summary>
sealed class Startled : Component
{
    public ClipPlayer? figure;

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        figure?.Play();
        Object.Get<SoundEffect>()?.PlaySound();
    }
}
