using Client.Features.Profile;

namespace Client.UI;

partial class GainShows
{
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs) => new NodeNotice(() =>
        (EItemType)item.itemType != EItemType.FASHION ? new GQueueAddNodePlayerHonorShow(item, gainTimeMs)
        : GRefdataCoreMgr.instance.playerFashionRefCore.getRef(item.subId) is { } outfit ? new GQueueAddNodePlayerHonorShowWithCharacter(outfit) : null, isCovered: false);
}
