namespace Vornhale.Content;

/// <summary>Plays a clip and a sound each time something enters its trigger.</summary>
sealed class Startled : Component
{
    public ClipPlayer? figure;

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        figure?.Play();
        Object.Get<SoundEffect>()?.PlaySound();
    }
}
