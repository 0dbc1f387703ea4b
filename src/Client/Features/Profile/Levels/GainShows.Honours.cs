using Client.Features.Profile;

namespace Client.UI;

partial class GainShows
{
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs)
    {
        if ((EItemType)item.itemType != EItemType.FASHION)
            return new NoticeDealer_PlayerHonorShow(item, gainTimeMs);
        if (GRefdataCoreMgr.instance.playerFashionRefCore.getRef(item.subId) is { } outfit)
            return new NoticeDealer_PlayerHonorShowWithCharacter(outfit);
        return null;
    }
}
