/*
 * Keeps the player's running bonuses in a list sorted by the time left, and mirrors what they add
 * in playerPropertyContainer. Server messages and the expiry check work through Put, Take and
 * Remove, which change the list and the container together; Put and Remove then tell the
 * listeners. A full list from the server empties both first. Once init is done, a repeating check
 * removes what has run out without waiting for a message.
 */
namespace Client.Player;

/// <summary>The bonuses that work for the player now.</summary>
[PlayerComponent(EPlayerCompType.PLAYER_BUFF, "playerBuffComp", Ask = typeof(GC2GS_002_008_ReqPlayerBuffList))]
public sealed partial class ZRPlayerBuffComponent : _AZRBasicPlayerComponent
{
    readonly List<ZRPlayerBuffInfo> _buffs = [];

    public override PlayerPropertyContainer playerPropertyContainer { get; } = new();

    /// <summary>Told the buff, its layers and its seconds; both are 0 when it is gone.</summary>
    public Action<ZRPlayerBuffInfo, int, int>? onChgPlayerBuff { get; set; }

    public Action<ZRPlayerBuffInfo>? onRemovePlayerBuff { get; set; }

    public ZRPlayerBuffInfo? lookup(long buffId) => _buffs.Find(buff => buff.buffId == buffId);

    /// <summary>Those that end first come first.</summary>
    public void Foreach(Action<ZRPlayerBuffInfo>? callback)
    {
        // The callback must not add or remove buffs: List.ForEach throws when the list changes
        // under it.
        if (callback != null)
            _buffs.ForEach(callback);
    }

    [Handles]
    public void retList(GS2GC_002_008_RetPlayerBuffList msg)
    {
        clear();
        msg.playerBuffList.ForEach(Add);
        setInitDone();
    }

    [Handles]
    public void pushUpdate(GS2GC_004_053_PushPlayerBuffInfo msg)
    {
        if (lookup(msg.playerBuffInfo.buffId) is not { } buff)
        {
            Add(msg.playerBuffInfo);
            return;
        }
        // Take must run before Put, because update overwrites the layer. Going from 2 layers to 5,
        // the modifier has to be removed with 2 before it is added with 5.
        Take(buff);
        Put(buff, msg.playerBuffInfo);
    }

    [Handles]
    public void pushRemove(GS2GC_004_052_PushPlayerBuffRemove msg)
    {
        if (lookup(msg.buffId) is { } gone)
            Remove(gone);
    }

    /// <summary>Removes what has run out, and does what is to follow it.</summary>
    public void checkExpired()
    {
        // Searches anew after each removal, since listeners and effects may change the list. A
        // buff for good has -1 seconds, so it only ends here when its layers are 0.
        while (_buffs.Find(static buff => buff.hasExpired) is { } gone)
        {
            Remove(gone);
            PlayerEffectSerializeInfo.dealEffect(gone.refObj.client_buff_end_effect_list);
        }
    }

    protected override void _onInitDone() => scope.Every(1, checkExpired);

    protected override void _discard()
    {
        clear();
        onChgPlayerBuff = null;
        onRemovePlayerBuff = null;
    }

    void clear()
    {
        _buffs.Clear();
        playerPropertyContainer.clear();
    }

    void Add(Common_PlayerBuffInfo info)
    {
        if (GRefdataCoreMgr.instance.playerBuffMap.getRef(info.buffId) is { } row)
            Put(new ZRPlayerBuffInfo(row), info);
        else
            Log.Warning($"buff {info.buffId} is unknown");
    }

    void Put(ZRPlayerBuffInfo buff, Common_PlayerBuffInfo info)
    {
        buff.update(info);
        playerPropertyContainer.addModifier(buff.refObj.player_pro_add, buff.layer);
        // Finds the first buff with at least as much time left. The cast to uint turns the -1 of a
        // buff for good into 4294967295, which sorts it last: 30 put into 10, 60, -1 lands at
        // index 1.
        var later = _buffs.FindIndex(other => Order(other) >= Order(buff));
        _buffs.Insert(later < 0 ? _buffs.Count : later, buff);
        onChgPlayerBuff?.Invoke(buff, buff.layer, buff.curLeftTimeS);

        static uint Order(ZRPlayerBuffInfo buff) => (uint)buff.curLeftTimeS;
    }

    void Take(ZRPlayerBuffInfo buff)
    {
        _buffs.Remove(buff);
        playerPropertyContainer.removeModifier(buff.refObj.player_pro_add, buff.layer);
    }

    void Remove(ZRPlayerBuffInfo buff)
    {
        Take(buff);
        onChgPlayerBuff?.Invoke(buff, 0, 0);
        onRemovePlayerBuff?.Invoke(buff);
    }
}

partial class ZRPlayer
{
    long IPlayerState.BuffLayers(long buff) => playerBuffComp.lookup(buff)?.layer ?? 0;
    long IPlayerState.BuffSeconds(long buff) => playerBuffComp.lookup(buff)?.curLeftTimeS ?? 0;
}
