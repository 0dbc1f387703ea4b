namespace Client.UI;

/// <summary>Tells how long the player still has a buff.</summary>
[TemplateComponent]
public sealed class GGUIMonoBuffCountdown : Behaviour, IUpdate
{
    public Label? texCountdown;
    public int buffID;
    public List<SceneObject> haveBuffShow = [];

    /// <summary>Null while the player hasn't got it.</summary>
    ZRPlayerBuffInfo? _buff;

    /// <summary>Whose changes it hears; after a new login there is another one.</summary>
    ZRPlayerBuffComponent? _buffs;
    int _written;

    public void Update()
    {
        if (_buff is not { curLeftTimeS: > 0 and var left } || left == _written)
            return;
        _written = left;
        texCountdown?.Text = _buff.getLeftTimeStr_ms();
    }

    protected override void OnEnable()
    {
        _buffs = ZRPlayer.instance.playerBuffComp;
        _buffs.onChgPlayerBuff += _onBuffChange;
        _buffs.onRemovePlayerBuff += _onBuffRemove;
        Show(_buffs.lookup(buffID));
    }

    protected override void OnDisable()
    {
        _buffs!.onChgPlayerBuff -= _onBuffChange;
        _buffs.onRemovePlayerBuff -= _onBuffRemove;
    }

    void _onBuffChange(ZRPlayerBuffInfo buff, int layer, int leftSeconds) => Show(buff.buffId == buffID ? buff : _buff);
    void _onBuffRemove(ZRPlayerBuffInfo buff) => Show(buff.buffId == buffID ? null : _buff);

    void Show(ZRPlayerBuffInfo? buff)
    {
        _buff = buff;
        _written = 0;
        KVCNVCommon.setGameObjEnable(haveBuffShow, buff is { curLeftTimeS: not 0 });
        Update();
    }
}
