namespace Client.Features.Quests;

/// <summary>The columns that the tables of all kinds of quests have.</summary>
public readonly record struct QuestTerms(
    string Name, string Desc, List<string> Args, PlayerVariableGroupObj Cur, PlayerVariableGroupObj Max, PlayerConditionGroupObj Goal,
    List<CommonCostItem> Items, List<PlayerEffectSerializeInfo>? GoTo = null);

/// <summary>
/// Base of the player's quests. The server tells what was claimed and counted; whether a goal is reached, the client judges itself.
/// </summary>
public abstract class QuestInfo
{
    public abstract long Id { get; }
    public bool hasDone { get; protected set; }

    /// <summary>Counted by the server; the row's expressions decide whether it matters.</summary>
    public long counter { get; protected set; }

    /// <summary>As it was last refreshed.</summary>
    public EQuestsState questsState { get; protected set; }

    public string name => Terms is { } terms ? Text(terms.Name) : "";
    public string desc => Terms is { } terms ? Describe(terms.Desc, terms.Args) : "";
    public IReadOnlyList<CommonCostItem> Rewards => Terms?.Items ?? [];
    public bool LeadsSomewhere => Terms?.GoTo?.Count > 0;

    /// <summary>Null without a row.</summary>
    protected abstract QuestTerms? Terms { get; }

    protected virtual long Counted => Calculate(Terms?.Cur);

    protected static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static string Describe(string key, List<string> args) =>
        args.Count == 0 ? Text(key) : Text(key, args);

    /// <summary>What can be claimed comes first, what was claimed last.</summary>
    public static int sortByState(QuestInfo a, QuestInfo b) => Compare((a.isCanDone(), a.hasDone, a.Id), (b.isCanDone(), b.hasDone, b.Id));

    public static int Compare((bool IsDue, bool IsClaimed, long Id) a, (bool IsDue, bool IsClaimed, long Id) b) =>
        (!a.IsDue, a.IsClaimed, a.Id).CompareTo((!b.IsDue, b.IsClaimed, b.Id));

    public virtual bool isCanDone(bool forceRefresh = true) => !hasDone && Terms?.Goal.IsEnable() == true;

    /// <summary>How far it has come, up to its goal.</summary>
    public long getProcessCur() => Math.Min(Counted, getProcessMax());

    public long getProcessMax() => Calculate(Terms?.Max);

    public void AddRangeRewardItemList(List<CommonCostItem>? itemList) => itemList?.AddRange(Rewards);

    /// <summary>Leads the player to where it is done.</summary>
    public virtual void Go() => PlayerEffectSerializeInfo.dealEffect(Terms?.GoTo);

    protected EQuestsState _getQuestsState()
    {
        if (Terms == null)
            return EQuestsState.NONE;
        if (hasDone)
            return EQuestsState.FETCHED;
        return isCanDone() ? EQuestsState.REACH : EQuestsState.UNREACH;
    }

    static long Calculate(PlayerVariableGroupObj? formula) => formula?.hasVariable() == true ? formula.CalculateVariableResult() : 0;
}
