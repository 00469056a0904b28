namespace Vornhale.Game;

/// <summary>Events with a reward for whoever comes by often enough.</summary>
public sealed class EventRewardDataManager
{
    static EventRewardDataManager? s_instance;

    public static EventRewardDataManager Instance => s_instance ??= new EventRewardDataManager();

    public List<SaveEventRewardData> listEventRewardDatas => [];

    public void LoadOnlineParam(string param) { }

    /// <summary>The event that is on today.</summary>
    public SaveEventRewardData? AnalyzeEventDate() => null;

    public bool IsBetweenDate(SaveEventRewardData data) => false;

    public string? GetDate(string time) => null;

    public void ModifyEventRewardData(SaveEventRewardData data) { }

    public bool IsOverMonth(int startMonth, int endMonth) => false;
}
