/*
 * Fills the pet, boss and world boss components with made-up messages through their own ret
 * methods, so the components build their state themselves. The Sample methods each make a single
 * object of the same kind. The table rows must be loaded first, because pets and bosses look
 * theirs up by id.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>A hunt that has come some way, for views that ask no server.</summary>
public static class HuntingSamples
{
    /// <summary>
    /// In milliseconds, so Hour / 3 is 1,200,000, or twenty minutes.
    /// </summary>
    const long Hour = 3_600_000;

    public static void Begin()
    {
        Kennel.retHuntingPet(new([Told(1, 12), Told(3, 4), Told(6, 22)]));
        Chase.retHuntingBoss(new(0, Hour, 3, new(3, 9000, 6400), [new(102, 1, false), new(105, 3, false)], 0, 0));
        // Ids are taken from the table so that each boss has a row. Each is at full health: id 2
        // gets 6000 of 6000.
        Chase.HuntingBossInfoList.AddRange(
            Rows.huntingBossRefCore.Keys.Take(4).Select(static id => new HuntingBossInfo(new(id, 3000 * id, 3000 * id), 3)));
        Siege.retWorldBossTime(new(new(0, Hour / 3, 2, "Wei Yunxi", "", 640_000, 10_001), 4201));
        Siege.retJoinWorldBossHunting(new(0, Fallen(), new([]), 1, []));
    }

    [Sample] internal static Common_WorldBossInfo Fallen() => new(0, Hour / 3, 2, 900_000, 640_000, 10_001, 1, "Wei Yunxi", "", "", 1);
    [Sample] internal static HuntingBossInfo Beast() => new(new(3, 9000, 6400), 3);
    [Sample] internal static HuntingPetInfo Pet() => new HuntingPetInfo().setInfo(Told(1, 12));
    [Sample] internal static Common_HuntingPetCardInfo Card() => new(3, EHuntingPetRareEnum.RARE3, 1);

    [Sample]
    internal static HuntingBoxChatContent.BoxInfo Box()
    {
        var box = new HuntingBoxChatContent.BoxInfo(new(1, 4201), isOpened: false);
        box.Take(default, [new(10_001, "Wei Yunxi", Fangs(12)), new(ZRPlayer.instance.cid, "Lin", Fangs(8))], 4, EHuntingBoxType.NONE);
        return box;
    }

    static Common_ItemInfo Fangs(long count) => new((int)EItemType.CURRENCY, (long)ECurrency.HUNTING_COIN, count);
    /// <summary>
    /// The empty name makes the pet go by the name of its form.
    /// </summary>
    static Common_HuntingPetInfo Told(long id, long level) =>
        new(id, level, 20, "", [new(id, EHuntingPetRareEnum.RARE1, 7), new(id, EHuntingPetRareEnum.RARE3, 2)]);
}
