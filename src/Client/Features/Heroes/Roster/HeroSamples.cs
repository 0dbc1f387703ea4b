/*
 * Makes up heroes from the real tables, with invented progress. Told writes one as a server
 * message; Roster wraps nine of them in the reply for the hero list, and Hero feeds one through
 * the normal update. The smaller samples take their part from Hero, which prefers a hero that the
 * player has.
 */
namespace Client.Features.Heroes;

/// <summary>Heroes who have come some way, for views that ask no server.</summary>
public static class HeroSamples
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static GS2GC_007_001_RetHeroList Roster() => new([.. Tables.heroRefCore.makeNewAllRefList().Take(9).Select(Told)], []);

    /// <summary>
    /// Levels run from 20 to 49 by id: id 5 gives 35 % 30 = 5, so 25. The figures fit together and
    /// should be changed together: each attribute is the sum of its sources (1000 + 400 + 80 =
    /// 1480), the four add up to basePower 4000, and groupPower 160 makes it 4160.
    /// </summary>
    public static Common_HeroInfo Told(HeroRefObj row) =>
        new()
        {
            heroId = row.id,
            level = 20 + (int)(row.id * 7 % 30),
            title = 1,
            star = 3,
            talentExp = 420,
            heroExp = 900,
            skillInfo = new(row.id, 30, 6, 0),
            heroAttrs = [0, 1480, 920, 760, 840],
            attrDetails = new([0, 1000, 500, 400, 450], [0, 400, 380, 330, 350], [0, 80, 40, 30, 40], []),
            power = 4160,
            basePower = 4000,
            groupPower = 160,
            equipTotalAttr = 1460,
            talents = row.talent_id_list.ConvertAll(static id => new Common_TalentInfo(id, 3)),
            halos = row.halo_id_list.ConvertAll(static id => new Common_HaloInfo(id, 2)),
            equipList =
            [
                .. from piece in Tables.heroEquipRefCore.refList
                where piece.class_type == row.class_type
                select new Common_HeroEquipInfo(piece.id, 50, 4, [new((EBasicAttr)piece.equip_type, 365)], (EQualityType)piece.equip_type),
            ],
        };

    [Sample] internal static HeroRefObj Row() => Tables.heroRefCore.makeNewAllRefList().FirstOrDefault() ?? new();
    /// <summary>
    /// This and the next two take the first entry and throw if the list is empty.
    /// </summary>
    [Sample] internal static HeroTalentInfo Talent() => Hero().talents[0];
    [Sample] internal static HeroHaloInfo Halo() => Hero().halos[0];
    [Sample] internal static HeroEquipInfo Piece() => Hero().equips[0];
    [Sample("heroId")] internal static long Id() => Hero().id;
    [Sample("curTitle")] internal static long NextTitle() => 2;

    [Sample]
    internal static HeroInfo Hero()
    {
        // Returns the player's live hero if there is one. Otherwise each call builds a new one, so
        // two samples don't share an object.
        if (PlayerHeroComponent.instance.heroes is [var own, ..])
            return own;
        var hero = new HeroInfo(Row());
        hero.updateInfo(Told(hero.heroRef));
        return hero;
    }
}
