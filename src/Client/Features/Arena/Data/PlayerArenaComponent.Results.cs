/*
 * Receives a finished fight as packed bytes and leads the player into its replay: Unpack reads and
 * checks it, the result is stored as unread, and the battle is queued once the versus scene has
 * been shown.
 */
namespace Client.Features.Arena;

// Fights come back whole, as a record to replay.
[PlayerComponent(EPlayerCompType.ARENA, "arenaComp")]
public sealed partial class PlayerArenaComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Made on the first read and kept from then on, so all who ask share one saver and its unread
    /// result.
    /// </summary>
    public ArenaBattleResultSaver battleResultSaver => field ??= Open<ArenaBattleResultSaver>();

    [Handles]
    public async void onArenaBattleResult(GS2GC_021_064_OnArenaBattleResult msg)
    {
        if (Unpack(msg.zipedFullBattle ?? []) is not { } battle)
            return;
        battleResultSaver.setUnreadBattleResult(ArenaBattleResult.Of(battle));
        var bridge = GUIAddSceneArenaVSShowBridge.instance;
        // The scene needs the battle before it is shown.
        bridge.setShowParam(battle);
        await bridge.showScene();
        if (!bridge.IsShow)
            return;
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeArenaBattle(battle));
        WinMsg.SendMsg(WinMsgType.ON_ARENA_BATTLE_START);
    }

    static FullBattle? Unpack(byte[] packed)
    {
        var battle = new FullBattle();
        if (!Log.Guard("unpacking a match", () => battle.readPackage(SevenZipTransition.Decoder(packed))))
            return null;
        if (battle.fighters.Count < 2)
            Log.Error($"服务器发回的消息Fight小于2？{battle.fighters.Count}");
        else if (battle.rounds.Count == 0)
            Log.Error("服务器发回的消息不存在第一轮？");
        else
            return battle;
        return null;
    }

    static T Open<T>() where T : _AKVBasicSettingInfo, new()
    {
        var saver = new T();
        // init has to run before the saver is handed out, as callers use it straight away.
        saver.init();
        return saver;
    }
}
