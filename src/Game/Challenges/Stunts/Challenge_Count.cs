/*
 * Keeps a running and a best count for challenges that are done by repetition. Derived classes
 * call IncrementCount, which raises the numbers and then completes or saves, or ResetCount, which
 * drops only the running one. Only the best count is stored; on loading, MultipleRuns carries on
 * from it, while SingleRun starts again from 0.
 */
namespace Vornhale.Game;

/// <summary>Do something a number of times.</summary>
public abstract class Challenge_Count : Challenge
{
    public enum PersistentMode { SingleRun = 0, MultipleRuns = 1 }

    public sealed class CountRequirements
    {
        public PersistentMode persistentMode;
        public int count = 1;
    }

    public CountRequirements countRequirements = new();

    int m_count, m_bestCount;

    public int Count => m_count;

    public override string Description => DescriptionWith(countRequirements.count);

    public override float CompletionRatio => m_count / (float)countRequirements.count;

    public override float BestCompletionRatio => m_bestCount / (float)countRequirements.count;

    public override bool AddsUp => countRequirements.persistentMode == PersistentMode.MultipleRuns;

    public override (int SoFar, int Target) Tally =>
        AddsUp && countRequirements.count > 1 ? (Math.Min(SavedValue, countRequirements.count), countRequirements.count) : default;

    public override bool IsComplete => SavedValue >= countRequirements.count;

    /// <summary>
    /// Brings both numbers to exactly the target, even if the last increment went beyond it.
    /// </summary>
    protected override void OnComplete() => m_count = m_bestCount = countRequirements.count;

    protected override void OnLoad()
    {
        m_bestCount = SavedValue;
        m_count = AddsUp ? m_bestCount : 0;
    }

    protected override void OnSave() => SavedValue = m_bestCount;

    public override void BeginFromZero() => m_count = m_bestCount = 0;

    protected void ResetCount() => m_count = 0;

    protected void IncrementCount(int amount)
    {
        if (m_count >= countRequirements.count) return;
        // May overshoot: 2 + 3 with a target of 4 gives 5, which still completes.
        m_count += amount;
        m_bestCount = Math.Max(m_count, m_bestCount);
        TellIncrement();
        if (m_count >= countRequirements.count) Complete();
        else Save();
    }
}
