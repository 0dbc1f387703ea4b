namespace Client.Features.Courtyard;

/// <summary>Leads into the courtyard, and is done as soon as the way there has begun.</summary>
public sealed class NoticeDealer_ConsortYard : _AZRUINoticeDealer
{
    public override void showNotice() => new GQueueConsortYard(setDealerDone).Open();
}

public sealed class NoticeDealer_ConsortYardBuildingActivitySite : _AZRUINoticeDealer
{
    public override void showNotice() => new GQueueConsortYardBuildingActivitySite(setDealerDone).Open();
}

/// <summary>Tells what the dear consorts have earned.</summary>
public sealed class NoticeDealer_ConsortYardMyLoveReward(List<Common_ConferConsortActivityProfit> infoList, Action? callback)
    : NodeNotice(() => new GQueueConsortYardMyLoveReward(infoList, callback));
