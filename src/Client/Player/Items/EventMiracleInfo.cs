namespace Client.Player;

/// <summary>The miracle that an answer of the server may tell of.</summary>
public sealed class EventMiracleInfo(Common_EventMiracle told)
{
    /// <summary>0 for none; one without a value counts as none.</summary>
    public long miracleId { get; } = told.value.Count > 0 ? told.miracleId : 0;
    public int miracleLevel { get; } = told.miracleLvl;
    public int multi { get; } = told.multi;

    /// <summary>What it adds.</summary>
    public long value { get; } = told.value.FirstOrDefault();

    public MiracleLevelRefObj? LevelRef =>
        GRefdataCoreMgr.instance.miracleRefCore.getRef(miracleId)?.level_list.Find(row => row.level == miracleLevel);

    public bool checkLegal() => miracleId > 0;
}
