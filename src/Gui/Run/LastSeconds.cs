namespace Vornhale.Gui;

/// <summary>Plays a tick for each of the last five seconds.</summary>
struct LastSeconds
{
    const int Count = 5;

    int m_heard;

    public void Tick(float left, Sound? sound)
    {
        var second = (int)MathF.Ceiling(left);
        if (second is > 0 and <= Count && second < m_heard) SoundManager.Instance?.PlaySound(sound, SoundGroup.UI);
        m_heard = second;
    }
}
