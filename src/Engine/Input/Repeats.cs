namespace Vornhale.Engine;

/// <summary>Repeats keys and buttons that are held down: first after a moment, then quickly.</summary>
sealed class Repeats(int count)
{
    const double FirstAfter = 0.4, Every = 0.12;

    readonly bool[] m_isRepeated = new bool[count];
    readonly double[] m_next = new double[count];

    public bool this[int index] => m_isRepeated[index];

    public void Step(bool[] isHeld, bool[] wasHeld)
    {
        for (var i = 0; i < m_isRepeated.Length; i++)
        {
            var isNew = isHeld[i] && !wasHeld[i];
            m_isRepeated[i] = isNew || (isHeld[i] && Time.RealNowExact >= m_next[i]);
            if (m_isRepeated[i]) m_next[i] = Time.RealNowExact + (isNew ? FirstAfter : Every);
        }
    }
}
