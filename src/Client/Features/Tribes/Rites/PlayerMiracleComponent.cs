/*
 * Keeps the player's miracles as the server tells of them and lets windows follow the changes. The
 * requests only send a message; the list changes when an answer or a notice arrives, through Take
 * for a whole list and onMiracleChg for a single miracle. Read turns what was told into a
 * MiracleInfo and rejects an id or level that the tables don't know.
 */
namespace Client.Features.Tribes;

/// <summary>A miracle that the player has.</summary>
public sealed class MiracleInfo(MiracleRefObj row, int level)
{
    public MiracleRefObj refObj => row;
    public long id => row.id;
    /// <summary>
    /// The initial value is the constructor's parameter, but curLevelRefObj and nextLevelRefObj
    /// read this property, so they follow when onMiracleChg sets it.
    /// </summary>
    public int level { get; internal set; } = level;
    public MiracleLevelRefObj? curLevelRefObj => row.getLevelRefObj(level);
    public MiracleLevelRefObj? nextLevelRefObj => row.getLevelRefObj(level + 1);
    public bool isLevelMax => nextLevelRefObj == null;
}

[PlayerComponent(EPlayerCompType.MIRACLE, "miracleComp")]
public sealed partial class PlayerMiracleComponent : _AZRBasicPlayerComponent
{
    List<MiracleInfo> _miracles = [];

    /// <summary>
    /// Raised when a known miracle is told anew; onMiracleListRefresh covers additions and replaced
    /// lists.
    /// </summary>
    public event Action<MiracleInfo>? onMiracleInfoChg;
    public event Action? onMiracleListRefresh;

    public MiracleInfo? getMiracleInfo(long id) => _miracles.Find(miracle => miracle.id == id);
    /// <summary>
    /// Appends to recList without emptying it, and does nothing if it is null.
    /// </summary>
    public void addRangeToList(List<MiracleInfo>? recList, Predicate<MiracleInfo>? match = null) =>
        recList?.AddRange(match == null ? _miracles : _miracles.FindAll(match));

    public void reqMiracleList() => Send(new GC2GS_002_032_ReqMiracleList());
    public void reqUpgradeMiracle(long miracleId, int targetLevel) => Send(new GC2GS_034_002_ReqUpgradeMiracle(miracleId, targetLevel));

    /// <summary>The request can't name it: the server goes by the items that are held.</summary>
    public void reqUnlockMiracle(long miracleId) => Send(new GC2GS_034_001_ReqCeremonyInfo());

    /// <summary>Calls back after each change, as long as the scope lives.</summary>
    public void Follow(Scope window, Action changed)
    {
        // Held in a variable because -= has to be given the same delegate; a second lambda would
        // leave the first one subscribed.
        Action<MiracleInfo> ofOne = _ => changed();
        onMiracleInfoChg += ofOne;
        onMiracleListRefresh += changed;
        window.Token.Register(() =>
        {
            onMiracleInfoChg -= ofOne;
            onMiracleListRefresh -= changed;
        });
    }

    [Handles] internal void retMiracleList(GS2GC_002_032_RetMiracleList msg) => Take(msg.miracleList);
    [Handles] internal void onMiracleRefresh(GS2GC_034_051_OnMiracleRefresh msg) => Take(msg.miracleList);

    [Handles]
    internal void onMiracleChg(GS2GC_034_050_OnMiracleChg msg)
    {
        if (getMiracleInfo(msg.miracleInfo.id) is { } known)
        {
            // Changed in place, so whoever holds this MiracleInfo sees the new level.
            known.level = msg.miracleInfo.level;
            onMiracleInfoChg?.Invoke(known);
        }
        else if (Read(msg.miracleInfo) is { } added)
        {
            _miracles.Add(added);
            onMiracleListRefresh?.Invoke();
        }
    }

    [Handles]
    internal static void OnTriggered(GS2GC_034_052_OnMiracleTrigger msg)
    {
        // The effect plays only if the miracle's row asks for it and the level told has a row.
        if (GRefdataCoreMgr.instance.miracleRefCore.getRef(msg.miracleId) is { need_auto_play_effect_sfx: true } row
            && row.getLevelRefObj(msg.level) is { } level)
            GUIAddSceneGlobalSfx.instance.playSfx(level.effect_sfx_id);
    }

    protected override void _discard() => _miracles.Clear();

    void Take(List<Common_MiracleInfo> told)
    {
        // Entries that Read rejects are dropped. The list is made of new objects, so a MiracleInfo
        // fetched earlier no longer follows later changes.
        _miracles = [.. told.Select(Read).OfType<MiracleInfo>()];
        onMiracleListRefresh?.Invoke();
    }

    static MiracleInfo? Read(Common_MiracleInfo told) =>
        GRefdataCoreMgr.instance.miracleRefCore.getRef(told.id) is { } row && row.getLevelRefObj(told.level) != null
            ? new(row, told.level)
            : null;
}
