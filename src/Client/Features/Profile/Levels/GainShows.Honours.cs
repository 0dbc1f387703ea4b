using Client.Features.Profile;

namespace Client.UI;

partial class GainShows
{
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs) =>
        (EItemType)item.itemType != EItemType.FASHION ? new NoticeDealer_PlayerHonorShow(item, gainTimeMs)
        : GRefdataCoreMgr.instance.playerFashionRefCore.getRef(item.subId) is { } outfit ? new NoticeDealer_PlayerHonorShowWithCharacter(outfit) : null;
}
