using Client.Features.City;

namespace Client.Player;

partial class PlayerFuncUnlockComponent
{
    /// <summary>Each in a window of its own, one after the other.</summary>
    partial void Announce(FuncUnlockInfo function) => ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => new GQueueAddNodeNewFunctionUnlock(function)) { WaitsForGuide = true });

    static partial void ShowAnnounced(Action? done) => ZRUINoticeMgr.instance.dealTryPopNotice(done);

    [Sample]
    internal static FuncUnlockInfo MakeSample() => new(GRefdataCoreMgr.instance.functionUnlockRefMap.getRef((long)EFunctionType.CONSORT)!);
}
