using Client.Features.City;
using Client.Features.Profile;

namespace Client.Player;

partial class PlayerFuncUnlockComponent
{
    /// <summary>A window for each, one after the other, behind the promotion that has opened them.</summary>
    partial void Announce(List<FuncUnlockInfo> opened)
    {
        NoticeDealer_PlayerAutoLevelUp.Check();
        foreach (var function in opened)
            ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => Tell(function))
            {
                Subject = function,
                View = ZRGUIQueueMgr.instance.tryGetLastMainNode(),
                WaitsForGuide = true,
            });
    }

    /// <summary>It counts as told only now: until its turn has come, the game may have been closed.</summary>
    GQueueAddNodeNewFunctionUnlock? Tell(FuncUnlockInfo function)
    {
        if (!function.needPopUp)
            return null;
        Told(function);
        return new GQueueAddNodeNewFunctionUnlock(function);
    }

    static partial void ShowAnnounced(Action? done) => ZRUINoticeMgr.instance.dealTryPopNotice(done);

    [Sample]
    internal static FuncUnlockInfo MakeSample() => new(GRefdataCoreMgr.instance.functionUnlockRefMap.getRef((long)EFunctionType.DINNER)!);
}
