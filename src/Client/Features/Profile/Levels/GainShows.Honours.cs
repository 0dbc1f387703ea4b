/*
 * Chooses the notice for an honour that was gained and tells whether the honour has since been
 * lost. Outfits get the window with the figure, other types the one with an icon. IsOver asks
 * whether the title or outfit is still held, and calls nothing else over.
 */
using Client.Features.Profile;

namespace Client.UI;

partial class GainShows
{
    private static partial _AZRUINoticeDealer? HonourNotice(Common_ItemInfo item, long gainTimeMs)
    {
        var arrival = new Arrival((EItemType)item.itemType, item.subId, gainTimeMs);
        // Other types go on unchecked, as their window logs a missing row itself. An outfit
        // without a row gives no notice.
        if (arrival.Type != EItemType.FASHION)
            return new NoticeDealer_PlayerHonorShow(item, gainTimeMs) { Subject = arrival };
        if (GRefdataCoreMgr.instance.playerFashionRefCore.getRef(item.subId) is { } outfit)
            return new NoticeDealer_PlayerHonorShowWithCharacter(outfit) { Subject = arrival };
        return null;
    }

    /// <summary>Some titles and clothes are the player's only for days.</summary>
    private static partial bool IsOver(EItemType honour, long id) => honour switch
    {
        EItemType.GEAR => !Self.Looks.isHaveGearById(GRefdataCoreMgr.instance.playerGearRefCore.getRef(id)?.gear_id ?? 0),
        EItemType.FASHION => !Self.Looks.isHaveFashionById(id),
        _ => false
    };
}
