using Client.Features.City;

namespace Client.Player;

partial class PlayerFuncUnlockComponent
{
    /// <summary>Each in a window of its own, one after the other. It counts as told once the player has closed it.</summary>
    partial void Announce(FuncUnlockInfo function) => ZRUINoticeMgr.instance.addDealer(new NodeNotice(() =>
    {
        var node = new GQueueAddNodeNewFunctionUnlock(function);
        scope.Run(async () =>
        {
            await scope.Of(node.Closed);
            _known?.setFuncUnlockPopUp(function.eFunctionType);
        });
        return node;
    }));

    static partial void ShowAnnounced(Action? done) => ZRUINoticeMgr.instance.dealTryPopNotice(done);

    [Sample]
    internal static FuncUnlockInfo MakeSample() => new(new() { name = "#gallery_name", desc = "#gallery_text", introduce = "#gallery_text" });
}
