/*
 * Keeps the stretches of course that the spawning cursor must jump over, sorted by start so that
 * ConsumeAvoidances need only look at the first one.
 */
using System.Numerics;

namespace Vornhale.Game;

// Parts of the course that are skipped when things are placed along it.
public sealed partial class SpawnManager
{
    public struct SpawnAvoidanceInfo
    {
        public Vector3 startPos, endPos;
    }

    readonly List<SpawnAvoidanceInfo> m_spawnAvoidances = [];

    public void AddSpawnAvoidance(Vector3 startPos, Vector3 endPos)
    {
        // A stretch that ends within ground already used up is dropped.
        if (m_minSpawnPosX >= MathF.Floor(endPos.X)) return;
        var index = m_spawnAvoidances.Count;
        while (index > 0 && m_spawnAvoidances[index - 1].startPos.X >= startPos.X) index--;
        m_spawnAvoidances.Insert(index, new SpawnAvoidanceInfo { startPos = startPos, endPos = endPos });
    }

    bool ConsumeAvoidances()
    {
        var hasConsumed = false;
        // One jump may reach the next stretch: from 11, a stretch from 10.2 to 14.5 moves the
        // cursor to 15, which also uses up one starting at 14.
        while (m_spawnAvoidances.Count > 0 && m_currentPosX >= m_spawnAvoidances[0].startPos.X)
        {
            m_minSpawnPosX = Math.Max(m_minSpawnPosX, (int)MathF.Ceiling(m_spawnAvoidances[0].endPos.X));
            m_currentPosX = Math.Max(m_currentPosX, m_minSpawnPosX);
            m_spawnAvoidances.RemoveAt(0);
            hasConsumed = true;
        }
        return hasConsumed;
    }

    void MoveAvoidances(Vector3 offset)
    {
        for (var i = 0; i < m_spawnAvoidances.Count; i++)
            m_spawnAvoidances[i] = new SpawnAvoidanceInfo { startPos = m_spawnAvoidances[i].startPos + offset, endPos = m_spawnAvoidances[i].endPos + offset };
    }
}
