namespace Client.Features.Courtyard;

/// <summary>Leads into the courtyard, and is done as soon as the way there has begun.</summary>
public sealed class NoticeDealer_ConsortYard : _AZRUINoticeDealer
{
    public override Task showNotice()
    {
        new GQueueConsortYard().Open();
        return Task.CompletedTask;
    }
}

public sealed class NoticeDealer_ConsortYardBuildingActivitySite() : NodeNotice(static () => new GQueueConsortYardBuildingActivitySite());

/// <summary>Tells what the dear consorts have earned.</summary>
public sealed class NoticeDealer_ConsortYardMyLoveReward(List<Common_ConferConsortActivityProfit> infoList, Action? callback)
    : NodeNotice(() => new GQueueConsortYardMyLoveReward(infoList, callback));
