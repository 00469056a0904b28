using System.Numerics;

namespace Vornhale.Game;

// How the waves are made, and where the seabed holds them down.
public sealed partial class Ocean
{
    struct Wave
    {
        public float startPos, endPos, length, amplitude, peakOffset;

        /// <summary>Depth of the sea at both ends of the wave. It follows the real depth with a delay.</summary>
        public float startDepth, endDepth;
    }

    readonly record struct DepthLimiter(float StartPos, float EndPos, float Buffer, float MaxDepth);

    const int MaxWavesPerFrame = 100;

    /// <summary>Largest amplitude of waves in shallow water. Larger ones need depth below them.</summary>
    public float maxShallowWaveAmplitude = 1;

    /// <summary>
    /// Where a wave has its crest: 1 for the middle, less for further left, with a steeper left side. The first value is for a level seabed, the second for one
    /// that falls to the right.
    /// </summary>
    public float maxPeakScale = 1, minPeakScale = 0.5f;

    /// <summary>How much deeper the sea has to be at the right end of a wave than at its left end for <see cref="minPeakScale"/> to apply in full.</summary>
    public float maxDepthDeltaForPeak = 10;

    /// <summary>How far the surface is pulled sideways towards the crests, which makes them more pointed.</summary>
    public float waveOffsetScale = 1;
    public float depthIncreaseFilter = 5, depthDecreaseFilter = 5;
    public OceanWaveParams[] waveParamsList = [];
    public float initialSpeed;

    readonly List<OceanWaveParams> m_waveQueue = [];
    readonly List<Wave> m_waves = [];
    readonly List<DepthLimiter> m_depthLimiters = [];
    OceanWaveParams? m_currentKind;
    int m_wavesLeft;
    float m_currentWaveEnd, m_currentSpeed;

    /// <summary>How many units the waves drift to the right in a second.</summary>
    public float Speed => m_currentSpeed;

    /// <summary>Makes the waves treat the water as shallow over this distance.</summary>
    public void AddDepthLimiter(float startPos, float distance, float buffer, float maxDepth) =>
        m_depthLimiters.Add(new(startPos, startPos + distance, buffer, maxDepth));

    void ShiftWaves(float offset)
    {
        m_currentWaveEnd += offset;
        for (var i = 0; i < m_waves.Count; i++)
        {
            var wave = m_waves[i];
            m_waves[i] = wave with { startPos = wave.startPos + offset, endPos = wave.endPos + offset };
        }
        for (var i = 0; i < m_depthLimiters.Count; i++)
        {
            var limiter = m_depthLimiters[i];
            m_depthLimiters[i] = limiter with { StartPos = limiter.StartPos + offset, EndPos = limiter.EndPos + offset };
        }
    }

    void UpdateWaves()
    {
        for (var i = m_depthLimiters.Count - 1; i >= 0; i--)
            if (m_depthLimiters[i].EndPos < m_line.left) m_depthLimiters.RemoveAt(i);

        var depth = m_waves.Count > 0 ? GetDepth(m_waves[0].startPos) : 0;
        var step = m_currentSpeed * Time.Delta;
        m_currentWaveEnd += step;
        var expired = 0;
        for (var i = 0; i < m_waves.Count; i++)
        {
            var wave = m_waves[i];
            wave.endPos += step;
            if (wave.endPos <= m_line.left)
            {
                expired++;
                continue;
            }
            wave.startPos += step;
            wave.startDepth = Follow(wave.startDepth, depth);
            depth = GetDepth(wave.endPos);
            wave.endDepth = Follow(wave.endDepth, depth);
            m_waves[i] = wave;
        }
        m_waves.RemoveRange(0, expired);
        if (waveParamsList.Length == 0) return;
        for (var i = 0; i < MaxWavesPerFrame && m_currentWaveEnd < m_line.left + m_segments.Length * segmentWidth; i++) AddWave(ref depth);
    }

    float Follow(float from, float to) => MathUtils.Lerp(from, to, (from < to ? depthIncreaseFilter : depthDecreaseFilter) * Time.Delta);

    void AddWave(ref float depth)
    {
        if (m_waveQueue.Count == 0)
        {
            foreach (var kind in waveParamsList)
                for (var i = 0; i < kind.occurances; i++) m_waveQueue.Add(kind);
            m_waveQueue.Shuffle();
            if (m_waveQueue.Count == 0) return;
        }
        if (m_wavesLeft < 1 || m_currentKind is null)
        {
            m_currentKind = m_waveQueue[0];
            m_waveQueue.RemoveAt(0);
            m_wavesLeft = Rng.Range(m_currentKind.countMin, m_currentKind.countMax);
        }

        // Measured from the start of the course, however often the world has been shifted since.
        var distance = MathF.Max(0, m_currentWaveEnd - (Location.Instance?.AccumulatedOriginOffset.X ?? 0));
        if (!m_currentKind.CheckCriteria(distance))
        {
            m_wavesLeft = 0;
            return;
        }
        var wave = new Wave
        {
            startPos = m_currentWaveEnd,
            length = MathF.Max(1, Rng.Range(m_currentKind.lengthMin, m_currentKind.lengthMax)),
            amplitude = Rng.Range(m_currentKind.amplitudeMin, m_currentKind.amplitudeMax),
            peakOffset = Rng.Range(m_currentKind.peakOffsetMin, m_currentKind.peakOffsetMax),
            startDepth = depth,
        };
        wave.endPos = m_currentWaveEnd += wave.length;
        wave.endDepth = depth = GetDepth(wave.endPos);
        m_waves.Add(wave);
        m_wavesLeft--;
    }

    /// <summary>Depth of the sea as far as the waves are concerned: limiters can make it seem shallower.</summary>
    float GetDepth(float x)
    {
        var depth = 0f;
        if (PhysicsManager.Instance is { } physics && physics.GetGroundHeight(new Vector2(x, 0), out var ground)) depth = MathF.Max(0, -ground);
        foreach (var limiter in m_depthLimiters)
        {
            if (x < limiter.StartPos || x > limiter.EndPos) continue;
            var inside = MathF.Min(x - limiter.StartPos, limiter.EndPos - x);
            depth = inside < limiter.Buffer
                ? MathUtils.Lerp(depth, limiter.MaxDepth, 0.5f - 0.5f * MathF.Cos(inside / limiter.Buffer * MathF.PI))
                : MathF.Min(depth, limiter.MaxDepth);
        }
        return depth;
    }

    void UpdateSegments()
    {
        // The great wave comes first. Everything behind its rising front is as high as the front's highest point.
        var raised = Math.Clamp(m_headStart + m_head.Length, 0, m_segments.Length);
        for (var i = 0; i < raised; i++) m_segments[i] = m_head[Math.Max(0, i - m_headStart)];

        var index = -1;
        Wave wave = default;
        float power = 1, crest = 0.5f, amplitude = 0;
        for (var i = raised; i < m_segments.Length; i++)
        {
            var x = m_line.left + i * segmentWidth;
            var last = index;
            if (index < 0) index = 0;
            while (index < m_waves.Count && x >= m_waves[index].endPos) index++;
            if (index >= m_waves.Count)
            {
                // No wave has come this far yet.
                m_segments[i] = default;
                continue;
            }
            if (index != last)
            {
                wave = m_waves[index];
                power = MathUtils.Lerp(maxPeakScale, minPeakScale, (wave.endDepth - wave.startDepth) / maxDepthDeltaForPeak) + wave.peakOffset;
                crest = MathF.Pow(0.5f, 1 / power);
                var room = 0.25f * MathF.Min(wave.startDepth, wave.endDepth);
                amplitude = MathF.Min(wave.amplitude, maxShallowWaveAmplitude + MathF.Min(room, MathF.Max(0, wave.amplitude - maxShallowWaveAmplitude)));
            }
            var along = (x - wave.startPos) / wave.length;
            along -= MathF.Floor(along);
            var angle = MathF.Tau * MathF.Pow(crest - along + (along > crest ? 1 : 0), power);
            var ramp = MathF.Min(1, (i - m_headStart - m_head.Length) * segmentWidth / tsunamiSmoothDistance);
            m_segments[i] = new Segment { height = ramp * amplitude * (1 + MathF.Cos(angle)), offset = ramp * waveOffsetScale * MathF.Sin(angle) };
        }
        for (var i = 0; i < m_segments.Length; i++) m_line.heights[i] = m_segments[i].height;
    }
}
