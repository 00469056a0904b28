namespace Vornhale.Content;

/// <summary>On which stretch of the course the rider is.</summary>
struct Whereabouts
{
    /// <summary>Seconds from one look to the next.</summary>
    const float Pause = 0.5f;

    float m_untilLook;

    /// <summary>Number of the stretch that the rider is on: the first one, until he has come to another.</summary>
    public int Stretch { get; private set; }

    /// <summary>To be called in each frame: finds out where the rider is.</summary>
    /// <param name="stretches">The <see cref="Courses.TellingNames"/> of the stretches.</param>
    public void Follow(string[][] stretches)
    {
        m_untilLook -= Time.Delta;
        if (m_untilLook > 0) return;
        m_untilLook = Pause;
        if (Terrain.Instance is not { } terrain || Player.Instance is not { } rider) return;
        var x = rider.Object.Position.X;
        for (var number = 0; number < terrain.Chunks.Count; number++)
        {
            var piece = terrain.Chunks[number];
            if (x < piece.position.X || x > piece.position.X + piece.variant.length) continue;
            for (var i = 0; i < stretches.Length; i++)
                if (Array.IndexOf(stretches[i], piece.chunk.Name) >= 0) Stretch = i;
        }
    }
}
