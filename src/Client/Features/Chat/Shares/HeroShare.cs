/*
 * Presents one hero for sharing and packs a snapshot of it. Facts, name and icon are read from the
 * HeroInfo when asked, and Pack copies its numbers and lists into a Common_MsgShareHero, from
 * which ShareChatContent builds a hero again for the reader.
 */
using Client.Features.Heroes;

namespace Client.Features.Chat;

public sealed class HeroShare(HeroInfo hero) : ChatShare
{
    public override EChatShareType Type => EChatShareType.HERO;
    public override long id => hero.id;

    public override string[] Facts =>
        [
            Text("#1_level", hero.level),
            Text("#1_share_select_hero_attribution", hero.totalAttrValue.ToLargeString()),
            Text("#1_share_select_hero_talent", hero.TotalTalent),
        ];

    public override GSpriteIndex? getHeadIcon() => hero.getHeadIcon();
    public override string getName() => hero.getName();

    public override List<byte> Pack()
    {
        // This order fixes the places in the packed list, which starts with a 0: STR is at index
        // 1, INT at 2, POL at 3 and CHM at 4.
        EBasicAttr[] attrs = [EBasicAttr.STR, EBasicAttr.INT, EBasicAttr.POL, EBasicAttr.CHM];
        // Pieces without a table row are left out.
        var worn = hero.equips.Where(static piece => piece.heroEquipRefObj != null);
        return ChatBytes.Of(new Common_MsgShareHero(
            id,
            hero.level,
            hero.titleId,
            [0, .. attrs.Select(attr => hero.attrContainer.getValue(attr))],
            [.. hero.talents.Select(static talent => new Common_TalentInfo(talent.Id, talent.level))],
            new(id, hero.skillInfo.exp, hero.skillInfo.level, 0),
            [.. hero.halos.Select(static halo => new Common_HaloInfo(halo.Id, halo.level))],
            hero.star,
            [.. worn.Select(Pack)],
            hero.heroEquipTotalAttr));

        // A piece without a total gets an empty one, so the list has one element and no null.
        static Common_HeroEquipInfo Pack(HeroEquipInfo piece) =>
            new(piece.id, piece.exp, piece.level, [piece.attrTotalValue ?? new()], piece.quality);
    }
}
