/*
 * Picks the chunks of one stretch, one at a time, and tracks where the next one starts. Terrain
 * calls MoveToNextChunk until it returns false, then goes on with one of nextChunkSets. Each pick
 * first tries to go on with the current chain of chunks, then checks for the end of the stretch,
 * and only then turns to the shuffled queue. Reset has to run before the first pick and whenever
 * the stretch is used again. The order and number of random draws shape the course, so an added or
 * dropped draw changes what a seed gives.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A stretch of the mountain with a character of its own: which chunks follow each other, and what comes after it.</summary>
public sealed class TerrainChunkSet : Component
{
    /// <summary>
    /// Terrain reads this when it moves on to this stretch. The very first stretch begins at
    /// startingHeight either way.
    /// </summary>
    public bool forceStartingHeight;
    public float startingHeight;
    public bool checkDistance;
    public FloatRange endDistanceRange = new(1000, 1000);
    public bool checkHeight;
    /// <summary>
    /// Relative to where the stretch begins: -1000 means 1000 below its start.
    /// </summary>
    public FloatRange endHeightRange = new(-1000, -1000);
    public TerrainChunk? initialChunk, outroChunk;
    public List<TerrainChunk> chunks = [];
    public List<TerrainChunkSet> nextChunkSets = [];

    /// <summary>Rise per unit of x, used to estimate heights beyond the chunks that are built.</summary>
    public float averageGradient;

    /// <summary>
    /// Shared by all sets and refilled by each ResetChunks, so its content means nothing between
    /// calls.
    /// </summary>
    static readonly List<TerrainChunk> s_resetChunks = [];

    Vector3 m_initialPosition;
    /// <summary>
    /// The head of the chain and the chunk picked last. They are the same until a follower is
    /// picked.
    /// </summary>
    TerrainChunk? m_chainStartChunk, m_currentChunk;
    int m_chainRepeatCount, m_currentChunkRepeatCount;
    Vector3 m_currentChunkStartPos, m_nextChunkStartPos;
    TerrainChunkVariant? m_currentVariant;
    readonly List<TerrainChunk> m_chunkQueue = [];
    float m_endDistance, m_endHeight;
    bool m_hasFinishedInitialChunks, m_hasUsedOutro;

    public float AverageGradient => averageGradient;

    /// <summary>All chunks that can occur on a course that begins with this stretch.</summary>
    public List<TerrainChunk> GetAllChunks()
    {
        var (chunks, sets) = (new List<TerrainChunk>(), new HashSet<TerrainChunkSet>());
        AddStretch(this);
        return chunks;

        void AddStretch(TerrainChunkSet set)
        {
            if (!sets.Add(set)) return;
            Add(set.initialChunk);
            set.chunks.ForEach(Add);
            Add(set.outroChunk);
            set.nextChunkSets.ForEach(AddStretch);
        }

        void Add(TerrainChunk? chunk)
        {
            if (chunk is null || chunks.Contains(chunk)) return;
            // Added before its followers are visited, so that chunks that lead back to each other
            // do not recurse forever.
            chunks.Add(chunk);
            chunk.spawnSettings.nextChunks.ForEach(Add);
        }
    }

    public Vector3 NextChunkStartPos => m_nextChunkStartPos;

    protected override void OnCreated() => Reset();

    public void Reset()
    {
        m_chainStartChunk = m_currentChunk = null;
        m_chainRepeatCount = m_currentChunkRepeatCount = 0;
        // Terrain therefore moves the object before it calls Reset on a copy that is used again.
        m_nextChunkStartPos = Object.Position;
        m_hasFinishedInitialChunks = m_hasUsedOutro = false;
        m_currentVariant = null;
        if (checkDistance) m_endDistance = endDistanceRange.GetRandomValue();
        if (checkHeight) m_endHeight = endHeightRange.GetRandomValue();
        ResetChunks();
        ShuffleChunkQueue();
    }

    public void ResetChunks()
    {
        s_resetChunks.Clear();
        initialChunk?.Reset(s_resetChunks);
        foreach (var chunk in chunks) chunk.Reset(s_resetChunks);
        outroChunk?.Reset(s_resetChunks);
    }

    public void ShuffleChunkQueue()
    {
        m_chunkQueue.Clear();
        foreach (var chunk in chunks)
        {
            var count = CountOccurances(chunk);
            for (var i = 0; i < count; i++) m_chunkQueue.Add(chunk);
        }
        ListUtils.Shuffle(m_chunkQueue);
    }

    /// <summary>
    /// Rounds after each modifier, with halves going to the even number, so the order of modifiers
    /// can matter: 1 times 0.5 gives 0 and stays 0 after times 4, while 1 times 4 times 0.5 gives
    /// 2.
    /// </summary>
    static int CountOccurances(TerrainChunk chunk)
    {
        var count = chunk.spawnSettings.occurances;
        if (Terrain.Instance is { } terrain)
            foreach (var modifier in terrain.Modifiers)
                if (modifier.chunkCategories.Contains(chunk.spawnSettings.chunkCategory))
                    count = (int)MathF.Round(count * modifier.occurancesMultiplier);
        return count;
    }

    /// <summary>Whether modifiers leave out this kind of chunk. Then it does not follow other chunks, either.</summary>
    static bool IsLeftOut(TerrainChunk chunk) => chunk.spawnSettings.occurances > 0 && CountOccurances(chunk) == 0;

    /// <summary>
    /// Whether there is a follower to choose. If all of them are left out, no random number is taken, so that the course goes on as if the chunk had no
    /// followers at all.
    /// </summary>
    static bool HasFollower(List<TerrainChunk?> followers)
    {
        // An empty entry counts as a choice, since picking it is how a chain ends by chance.
        foreach (var follower in followers)
            if (follower is null || !IsLeftOut(follower)) return true;
        return false;
    }

    public bool MoveToNextChunk(out TerrainChunk? chunk, out TerrainChunkVariant? variant, out Vector3 startPos)
    {
        chunk = null;
        variant = null;
        startPos = default;
        // A chunk without variants gives false too, which Terrain takes as the end of the stretch.
        if (!SelectNextChunk() || !SelectVariant()) return false;
        chunk = m_currentChunk;
        variant = m_currentVariant;
        startPos = m_nextChunkStartPos;
        // A chunk of length 40 and height delta -12 that starts at (100, 50) puts the next start
        // at (140, 38).
        m_nextChunkStartPos += new Vector3(m_currentVariant!.length, m_currentVariant.heightDelta, 0);
        return true;
    }

    public bool SelectVariant()
    {
        m_currentVariant = m_currentChunk?.GetVariant();
        return m_currentVariant is not null;
    }

    /// <summary>Goes on with the chain of chunks, repeats it, ends the stretch, or takes a new chunk from the queue.</summary>
    public bool SelectNextChunk()
    {
        if (m_currentChunk is null)
        {
            m_initialPosition = m_nextChunkStartPos;
            if (initialChunk is not null)
            {
                StartChunkChain(initialChunk);
                return true;
            }
        }
        else
        {
            // Only followers repeat singly; the head repeats with its whole chain, further down.
            // As the chunk has been picked once already, a count of 3 gives three in a row, and 0
            // or 1 gives one.
            if (m_currentChunk != m_chainStartChunk && --m_currentChunkRepeatCount > 0)
            {
                ContinueChunkChain(m_currentChunk);
                return true;
            }
            var followers = m_currentChunk.spawnSettings.nextChunks;
            if (HasFollower(followers) && followers[Rng.Range(0, followers.Count)] is { } follower && !IsLeftOut(follower))
            {
                ContinueChunkChain(follower);
                return true;
            }
            if (--m_chainRepeatCount > 0 && m_chainStartChunk is not null)
            {
                StartChunkChain(m_chainStartChunk);
                return true;
            }
            // Checked after the chain steps, so that the outro's own followers and repeats still
            // come.
            if (m_hasUsedOutro) return false;
            // Only reached between chains, so a stretch can run past its end distance. The flag
            // makes sure that the queue is tried at least once after the initial chain.
            if (m_hasFinishedInitialChunks && HasReachedEnd())
            {
                if (outroChunk is null) return false;
                m_hasUsedOutro = true;
                StartChunkChain(outroChunk);
                return true;
            }
        }

        m_hasFinishedInitialChunks = true;
        // Measured from the start of the course, however often the world has been shifted back. Otherwise, chunks meant for far out would stop coming after a
        // shift.
        var distance = (int)MathF.Round(m_nextChunkStartPos.X - OriginOffset.X);
        // Tries what is left of the queue, then a full new one, and at last lets the previous head
        // come again, which is needed when no other chunk meets its criteria.
        if (SelectNextChunkFromQueue(distance)) return true;
        ShuffleChunkQueue();
        if (SelectNextChunkFromQueue(distance)) return true;
        m_chainStartChunk = null;
        ShuffleChunkQueue();
        return SelectNextChunkFromQueue(distance);
    }

    static Vector2 OriginOffset => Location.Instance?.AccumulatedOriginOffset ?? Vector2.Zero;

    bool HasReachedEnd()
    {
        if (checkHeight)
        {
            var before = MathF.Round(m_currentChunkStartPos.Y - m_initialPosition.Y);
            var now = MathF.Round(m_nextChunkStartPos.Y - m_initialPosition.Y);
            // True if the last chunk reached or crossed the end height from either side. With an
            // end of -1000, going from -990 to -1005 counts.
            if (before > m_endHeight ? now <= m_endHeight : now >= m_endHeight) return true;
        }
        return checkDistance && m_endDistance <= MathF.Round(m_nextChunkStartPos.X - m_initialPosition.X);
    }

    public void StartChunkChain(TerrainChunk chunk)
    {
        // Drawn only for a new head. If a repeat drew again, the countdown in SelectNextChunk
        // would start over each time.
        if (chunk != m_chainStartChunk) m_chainRepeatCount = Rng.Range(chunk.spawnSettings.minRepeatCount, chunk.spawnSettings.maxRepeatCount);
        m_chainStartChunk = m_currentChunk = chunk;
        m_currentChunkStartPos = m_nextChunkStartPos;
    }

    public void ContinueChunkChain(TerrainChunk chunk)
    {
        if (chunk != m_currentChunk) m_currentChunkRepeatCount = Rng.Range(chunk.spawnSettings.minRepeatCount, chunk.spawnSettings.maxRepeatCount);
        m_currentChunk = chunk;
        m_currentChunkStartPos = m_nextChunkStartPos;
    }

    public bool SelectNextChunkFromQueue(int distance)
    {
        var elevation = m_nextChunkStartPos.Y - OriginOffset.Y;
        // The count is taken once, so each entry is tried at most once although rejected ones go
        // to the back. From A, B, C with A rejected and B taken, C, A remain. If nothing fits, the
        // old order is restored.
        for (var attempts = m_chunkQueue.Count; attempts > 0; attempts--)
        {
            var front = m_chunkQueue[0];
            m_chunkQueue.RemoveAt(0);
            if (front != m_chainStartChunk && front.CheckCriteria(distance, elevation))
            {
                StartChunkChain(front);
                return true;
            }
            m_chunkQueue.Add(front);
        }
        return false;
    }

    /// <summary>
    /// Moves all stored world positions together. The end distance and height are relative to the
    /// initial position, so they stay as they are.
    /// </summary>
    public void OnOriginChanged(Vector3 offset)
    {
        m_initialPosition += offset;
        m_currentChunkStartPos += offset;
        m_nextChunkStartPos += offset;
    }
}
