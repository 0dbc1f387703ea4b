using Client.Features.City;
using Client.Features.Profile;

namespace Client.Player;

partial class PlayerFuncUnlockComponent
{
    /// <summary>The promotion names what its levels open. Each of the others has a window of its own, one after the other.</summary>
    static partial void Announce(List<FuncUnlockInfo> opened)
    {
        NoticeDealer_PlayerAutoLevelUp.Check();
        var named = NoticeDealer_PlayerAutoLevelUp.OpenedBy(0, ZRPlayer.instance.level);
        foreach (var function in opened.Where(function => !named.Contains(function.refObj.name)))
            ZRUINoticeMgr.instance.addDealer(
                new NodeNotice(() => function.IsVisited ? null : new GQueueAddNodeNewFunctionUnlock(function)) { WaitsForGuide = true });
    }

    static partial void ShowAnnounced(Action? done) => ZRUINoticeMgr.instance.dealTryPopNotice(done);

    [Sample]
    internal static FuncUnlockInfo MakeSample() => new(GRefdataCoreMgr.instance.functionUnlockRefMap.getRef((long)EFunctionType.CONSORT)!);
}
