namespace Client.Features.Welfare;

/// <summary>Marks the way to the seven days while a quest can be claimed or a buff runs.</summary>
[TemplateComponent]
public sealed class GGUIMonoSevenDayRedTip : TemplateWidget
{
    public int buffID;
    public List<SceneObject> haveBuffShow = [];

    /// <summary>Whose changes it hears; after a new login there is another one.</summary>
    ZRPlayerBuffComponent? _buffs;

    protected override WinMsgType[] Follows { get; } = [WinMsgType.ON_SEVENDAY_QUESTS_UPDATE, WinMsgType.CUSTOM_RELOAD];

    protected override void Refresh()
    {
        Release();
        _buffs = ZRPlayer.instance.playerBuffComp;
        _buffs.onChgPlayerBuff += _onBuffChange;
        _buffs.onRemovePlayerBuff += _onBuffRemove;
        var isLit = _buffs.lookup(buffID) is { curLeftTimeS: not 0 } || PlayerSevenDayComponent.instance._isHaveCanDrawQuest();
        haveBuffShow.ForEach(mark => mark.Transform.LocalScale = new(isLit ? 1 : 0));
    }

    protected override void Release()
    {
        _buffs?.onChgPlayerBuff -= _onBuffChange;
        _buffs?.onRemovePlayerBuff -= _onBuffRemove;
    }

    void _onBuffChange(ZRPlayerBuffInfo buff, int layer, int leftSeconds) => CheckSoon();
    void _onBuffRemove(ZRPlayerBuffInfo buff) => CheckSoon();
}
