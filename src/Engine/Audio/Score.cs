namespace Vornhale.Engine;

/// <summary>Music as a list of notes, which are mixed while it plays. Equal notes share their samples, so a long piece needs little memory.</summary>
public sealed class Score
{
    readonly record struct Note(int Start, int Length, int Release, float Left, float Right, short[] Samples);

    readonly Echo? m_room;
    readonly float m_roomVolume;
    Note[] m_notes = [];
    int m_longest, m_next;

    /// <param name="length">Samples per channel until the music starts again.</param>
    /// <param name="room">Volume of the room's echo, 0 to 1.</param>
    public Score(int length, float room)
    {
        Length = length;
        if (room > 0) m_room = new Echo(1.3f, 0.55f);
        m_roomVolume = room;
    }

    public int Length { get; }

    /// <summary>Positions, in samples, at which the music may begin. If there are none, it only begins at its first bar.</summary>
    public int[] Beginnings { get; init; } = [];

    /// <summary>Volume of the whole piece.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Takes notes in any order; <see cref="Finish"/> sorts them.</summary>
    public sealed class Pen(Score score)
    {
        readonly List<Note> m_notes = [];

        /// <param name="samples">
        /// The sound of the note: one channel only, half the size of other sounds, since music has many notes. A note ends with its samples, even if it is held
        /// for longer.
        /// </param>
        /// <param name="seconds">How long the note is held. After that, it fades over <paramref name="release"/>.</param>
        /// <param name="pan">-1 is left.</param>
        public void Write(double start, float seconds, float release, float volume, float pan, short[] samples)
        {
            var fade = Math.Max(1, (int)(release * Mixer.SampleRate));
            var length = Math.Min(samples.Length, (int)(seconds * Mixer.SampleRate) + fade);
            var at = (int)Math.Round(start * Mixer.SampleRate) % score.Length;
            volume *= score.Volume / short.MaxValue;
            if (length > 0)
                m_notes.Add(new Note(at, length, Math.Min(fade, length), volume * Math.Min(1, 1 - pan), volume * Math.Min(1, 1 + pan), samples));
        }

        public Score Finish()
        {
            m_notes.Sort((a, b) => a.Start.CompareTo(b.Start));
            foreach (var note in m_notes) score.m_longest = Math.Max(score.m_longest, note.Length);
            score.m_notes = [.. m_notes];
            return score;
        }
    }

    /// <summary>Fills the buffer with the music from this position on. After its end, the music goes on from the beginning.</summary>
    /// <param name="hasBegunAnew">Whether the music has played to its end before. If so, notes that still ring from there are heard at the beginning.</param>
    internal void Play(Span<float> stereo, int position, bool hasBegunAnew)
    {
        stereo.Clear();

        // Drops the echo after a jump, as it belongs to another place in the music.
        if (position != m_next) m_room?.Clear();
        for (var rest = stereo; rest.Length > 0;)
        {
            var part = rest[..(2 * Math.Min(rest.Length / 2, Length - position))];
            PlayNotes(part, position);
            if (hasBegunAnew && position < m_longest) PlayNotes(part, position + Length);
            position += part.Length / 2;
            if (position == Length) (position, hasBegunAnew) = (0, true);
            rest = rest[part.Length..];
        }
        m_next = position;
        m_room?.Add(stereo, stereo, m_roomVolume, m_roomVolume);
    }

    void PlayNotes(Span<float> stereo, int from)
    {
        var count = stereo.Length / 2;
        for (var i = FirstAfter(from - m_longest); i < m_notes.Length && m_notes[i].Start < from + count; i++)
        {
            ref readonly var note = ref m_notes[i];
            var begin = Math.Max(0, note.Start - from);
            var end = Math.Min(count, note.Start + note.Length - from);
            var letGo = note.Start + note.Length - note.Release - from;
            for (var at = begin; at < end; at++)
            {
                float value = note.Samples[from + at - note.Start];
                if (at > letGo) value *= 1 - (at - letGo) / (float)note.Release;
                stereo[at * 2] += value * note.Left;
                stereo[at * 2 + 1] += value * note.Right;
            }
        }
    }

    int FirstAfter(int sample)
    {
        var (low, high) = (0, m_notes.Length);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (m_notes[middle].Start < sample) low = middle + 1;
            else high = middle;
        }
        return low;
    }
}
