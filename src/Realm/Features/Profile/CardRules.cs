/*
 * Fills in the part of a person's card that shows attributes, looks, companions and titles. Tell
 * reads a player's real figures, and for one of the realm's people makes them up from level and
 * power. It then hides the badges if the setting says so and writes the titles in both forms the
 * card has. Veiled is a separate step that blanks the other private fields and changes the card it
 * is given.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Profile;

/// <summary>What a person wears and has, for their card and the lists they stand in.</summary>
static class CardRules
{
    [On]
    internal static void Tell(Person person, Common_OtherPlayerInfo card)
    {
        var titles = person.Player is { } player ? OfPlayer(player, card) : MakeUp(person, card);
        // Done before the lists are written, so hidden badges get into neither form; Veiled
        // doesn't deal with them.
        if (card.Hides(EPlayerDetailPrivateType.BADGES))
        {
            titles = [];
            card.gearId = 0;
        }
        card.gearListData = new(titles);
        // Written as id and level, such as 12:3;15:1.
        card.gearList = string.Join(';', titles.Select(static one => $"{one.gearId}:{one.level}"));
        // Stays 0 if the worn title is not among those listed, for instance because its time has
        // run out.
        card.gearLevel = titles.Find(one => one.gearId == card.gearId)?.level ?? 0;
    }

    /// <summary>What is private never leaves the realm.</summary>
    internal static Common_OtherPlayerInfo Veiled(this Common_OtherPlayerInfo card)
    {
        if (card.Hides(EPlayerDetailPrivateType.VIP))
            card.vipLvl = 0;
        if (card.Hides(EPlayerDetailPrivateType.HERO_NUM))
            card.heroSum = 0;
        if (card.Hides(EPlayerDetailPrivateType.CONSORT_NUM))
            card.consortSum = 0;
        if (card.Hides(EPlayerDetailPrivateType.INTIMACY_TOTAL))
            card.intimacy = 0;
        if (card.Hides(EPlayerDetailPrivateType.CHAPTER_PROGRESS))
        {
            card.chapterId = 0;
            card.chapterPointId = 0;
        }
        if (card.Hides(EPlayerDetailPrivateType.HONOR))
            card.feats = 0;
        return card;
    }

    /// <summary>
    /// Each kind has the bit of its own number: a setting of 5 hides kinds 0 and 2.
    /// </summary>
    static bool Hides(this Common_OtherPlayerInfo card, EPlayerDetailPrivateType what) => (card.privateSetting >> (int)what & 1) != 0;

    static List<Common_CachedGearItem> OfPlayer(Player player, Common_OtherPlayerInfo card)
    {
        var sums = player.Attributes();
        card.strSum = sums[(int)EBasicAttr.STR];
        card.intSum = sums[(int)EBasicAttr.INT];
        card.polSum = sums[(int)EBasicAttr.POL];
        card.chmSum = sums[(int)EBasicAttr.CHM];
        card.fashionId = player.Param(EPlayerParam.FASHIONID);
        card.gearId = player.Param(EPlayerParam.GEAR);
        card.privateSetting = player.File().PrivateSetting;
        var companions = player.Companions().ToList();
        card.heroSum = companions.Count(static one => one.icon_type == EPlayerIconType.HERO);
        card.consortSum = companions.Count(static one => one.icon_type == EPlayerIconType.CONSORT);
        card.feats = player.Has(ECurrency.FEATS);
        // Only a rest of exactly 0 counts as run out.
        return [.. player.LooksOf(EItemType.GEAR).Where(look => look.LeftMs(player.Clock) != 0)
            .Select(look => new Common_CachedGearItem(look.Id, look.GainMs, look.LeftMs(player.Clock), look.Level))];
    }

    static List<Common_CachedGearItem> MakeUp(Person person, Common_OtherPlayerInfo card)
    {
        // All draws below come from this one dice in turn, so a draw put in between shifts those
        // after it.
        var dice = person.Dice("card");
        var tables = person.Realm.Tables;
        var level = person.Level;
        card.strSum = Share();
        card.intSum = Share();
        card.polSum = Share();
        // Takes what is left, so that the four add up to the power: of 1000, shares of 200, 290
        // and 250 leave 260.
        card.chmSum = person.Power - card.strSum - card.intSum - card.polSum;
        card.fashionId = People.ByRank(tables, level, static rank => rank.fashion_id);
        card.heroSum = person.HeroCount();
        // Level 20 gives 2 or 3, and no level more than 8.
        card.consortSum = Math.Min(8, level / 8 + dice.Next(2));
        // At the highest level there are 20,000 to be earned.
        card.feats = level * (level + dice.Next(50, 100));
        // One in six hides a single thing. The upper bound is left out of the draw, so it is never
        // the badges.
        card.privateSetting =
            dice.Next(6) == 0 ? 1L << dice.Next((int)EPlayerDetailPrivateType.HERO_NUM, (int)EPlayerDetailPrivateType.BADGES) : 0;
        // Only titles without an end are given, marked with -1 as time left. Level 24 gets up to
        // three, each of level 1 or 2, but not above the number of rows its title has.
        List<Common_CachedGearItem> titles =
        [
            .. tables.playerGearRefCore.refList.Where(static row => row.expire_secs == 0)
                .GroupBy(static row => row.gear_id)
                .OrderBy(_ => dice.Next())
                .Take(1 + level / 12)
                .Select(rows => new Common_CachedGearItem(rows.Key, 0, -1, Math.Min(rows.Count(), 1 + dice.Next(1 + level / 20)))),
        ];
        card.gearId = titles.FirstOrDefault()?.gearId ?? 0;
        return titles;

        // From 20 to 29 percent of the power, rounded down.
        long Share() => person.Power * dice.Next(20, 30) / 100;
    }
}
