/*
 * Fills the shared ZRPlayer instance with made-up progress, passing sample data straight to its
 * components so that views find a populated player. PlaceViewer calls Make once the reference data
 * has loaded and before it shows its place. Parameters and currencies are set first, then the
 * lists of heroes, consorts, children and the rest, and the unlocked functions are refreshed after
 * those.
 */
using Client.Features.Activities;
using Client.Features.Alliance;
using Client.Features.Children;
using Client.Features.Consorts;
using Client.Features.Courtyard;
using Client.Features.Draw;
using Client.Features.Heroes;
using Client.Features.Marriage;
using Client.Features.Quests;
using Client.Features.Hunting;

namespace Client.Devtools;

/// <summary>Someone who has come some way, for views that ask no server.</summary>
public static class SamplePlayer
{
    const long RiseBadge = 10083;

    public static void Make()
    {
        DialogSqlite.instance.initDB();
        var player = ZRPlayer.instance;
        foreach (var (param, value) in new[]
        {
            (EPlayerParam.LEVEL, 12), (EPlayerParam.NATION_POWER, 128_400), (EPlayerParam.PLAYER_CHAR_ID, 1), (EPlayerParam.FASHIONID, 1),
            (EPlayerParam.ICON, 1), (EPlayerParam.ICON_BGK, 4), (EPlayerParam.CHILD_SEAT_COUNT, 4),
        })
            player.playerInfo.updatePlayerParam((int)param, value);
        // The amount grows with the currency's number, so they can be told apart on screen: number
        // 2 gets 12,800 + 2 × 7,350 = 27,500.
        foreach (var currency in Enum.GetValues<ECurrency>())
            player.rescourceComp.setValue(currency, 12_800 + 7_350 * (long)currency);
        RefdataRedTipMgr.instance.initRefdataRedTipMgr();
        RefdataRedTipMgr.instance.setCountByRefRedTipId(RiseBadge, 1);
        player.heroComp.retHeroList(HeroSamples.Roster());
        player.chapterComp.retCurBattleInfo(new(new(403, 1500, 0, [new(102, 1, 0, 1), new(105, 1, 0, 3)], false), [1]));
        player.consortComp.onRetConsortList(ConsortSamples.Roster());
        player.childComp.onRetChildList(ChildSamples.Nursery());
        player.adultComp.onRetAdultList(AdultSamples.Family());
        player.consortYardComp.retConsortYard(CourtyardSamples.Yard());
        player.trainComp.initSlotList(new([new(1, 0, 0), new(2, 0, 0), new(3, 0, 0)]));
        player.drawCardComp.retHeroRollList(DrawSamples.Altar());
        player.commonActivityComponent.onRetActivityList(ActivitySamples.Running());
        AllianceSamples.Join();
        HuntingSamples.Begin();
        player.funcUnlockComp.refreshFuncUnlockList();
        // Passed in empty for the component to fill; clearing needPopUp on the entries it hands
        // back keeps them from asking for an unlock popup over the view.
        var functions = new List<FuncUnlockInfo>();
        player.funcUnlockComp.AddRangeFuncUnlockList(functions);
        functions.ForEach(static function => function.needPopUp = false);
        QuestSamples.Begin();
    }
}
