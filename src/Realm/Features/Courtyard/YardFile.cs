namespace Realm.Features.Courtyard;

sealed class YardFile
{
    /// <summary>0 until it is opened.</summary>
    public int Level;
    public List<YardSite> Sites = [];
    /// <summary>Those that wait for an answer.</summary>
    public List<Common_ConsortEventDialog> Quarrels = [];
    public long LastQuarrel;
    /// <summary>The row that the next collection brings, whatever the dice say.</summary>
    public long BrewingQuarrel;
    /// <summary>Where the dear consorts are now, by their ids.</summary>
    public Dictionary<long, YardVisit> Visits = [];
    /// <summary>What they have brought home since it was last collected.</summary>
    public List<Common_ConferConsortActivityProfit> Profits = [];
}

/// <summary>A built place, with the activity that it offers or holds.</summary>
sealed class YardSite
{
    public int Id, Activity;
    public List<Common_CyActivityConsort> Consorts = [];
    public Common_CyActivityOtherConsortConfer Guest = new() { cname = "" };
    /// <summary>0 before the start.</summary>
    public long EndMs;

    public Common_ConsortYardPlace Told(long nowMs) => new(Id, StatusAt(nowMs), Activity, Consorts, Guest, Math.Max(0, EndMs - nowMs));

    EConsortActivityStatus StatusAt(long nowMs)
    {
        if (EndMs == 0)
            return EConsortActivityStatus.NONE;
        return nowMs < EndMs ? EConsortActivityStatus.DONING : EConsortActivityStatus.DONE;
    }
}

sealed record YardVisit(string Host, bool IsWithPlayer, int Activity, long EndMs);
