namespace Client.Player;

/// <summary>Which parts of the game are open to the player. Each is announced once.</summary>
[PlayerComponent(EPlayerCompType.FUNC_UNLOCK, "funcUnlockComp")]
public sealed partial class PlayerFuncUnlockComponent : _AZRBasicPlayerComponent
{
    readonly List<FuncUnlockInfo> _functions = [];
    FuncUnlockSetting? _known;

    /// <summary>Something has opened while the player plays.</summary>
    public Action? onHasNewFuncUnlock { get; set; }

    /// <summary>Begins with what the tables name, to be called when the player has been loaded.</summary>
    public void refreshFuncUnlockList()
    {
        var player = ZRPlayer.instance;
        // Another character of the account may have come further.
        _known = new FuncUnlockSetting(player.cid);
        var isKnownHere = File.Exists(_known.settingFilePath);
        // What this device remembers of a player who is yet to begin is from a lost world.
        if (player.name == "" && player.level <= 1)
            _known.saveSetting();
        else
            _known.init();
        _functions.Clear();
        GRefdataCoreMgr.instance.functionUnlockRefMap.dealAllRef(row =>
        {
            var function = new FuncUnlockInfo(row);
            _functions.Add(function);
            if (_known.isFuncUnlock(row.type) || function.isCanUnlock())
                Unlock(function);
        });
        // It was told where the player has played until now.
        if (!isKnownHere && player.name != "")
            _functions.FindAll(static function => function.needPopUp).ForEach(Told);
    }

    /// <summary>Null for one that the tables don't name, which is open.</summary>
    public FuncUnlockInfo? getFuncUnlockInfo(EFunctionType type) => _functions.Find(function => function.eFunctionType == type);

    public void AddRangeFuncUnlockList(List<FuncUnlockInfo> resultList, Predicate<FuncUnlockInfo>? match = null) =>
        resultList.AddRange(_functions.Where(function => match?.Invoke(function) != false));

    public bool isAllUnlock() => _functions.TrueForAll(static function => function.isUnloock);

    /// <summary>Whether a promotion is to tell of it: it has no window of its own, and the player hasn't found it yet.</summary>
    /// <param name="name">The function's, as in the tables.</param>
    public bool IsForPromotion(string name) => _functions.Exists(function =>
        function.refObj.name == name && function.refObj.ignore_pop_unlock_tip && _known!.isFuncUnlockNeedPopUp(function.eFunctionType));

    /// <summary>Who has been there needs no news of it.</summary>
    public void Visit(EFunctionType type)
    {
        if (getFuncUnlockInfo(type) is { } function && _known!.isFuncUnlockNeedPopUp(type))
            Told(function);
    }

    /// <summary>Tells the player of all that has opened, and then does the rest.</summary>
    public void checkNewFuncUnlock(Action? doneDelegate = null)
    {
        var opened = _functions.FindAll(static function => function.needPopUp);
        if (opened.Count == 0)
        {
            doneDelegate?.Invoke();
            return;
        }
        Announce(opened);
        ShowAnnounced(doneDelegate);
    }

    /// <summary>Takes all that is open by now for told, so that it isn't announced.</summary>
    public void TakeAsTold()
    {
        onStateRefresh();
        _functions.FindAll(static function => function.needPopUp).ForEach(Told);
    }

    protected override void _discard() => onHasNewFuncUnlock = null;

    [Listen(WinMsgType.CUSTOM_RELOAD)]
    void onStateRefresh()
    {
        var opened = _functions.FindAll(static function => function.isCanUnlock());
        opened.ForEach(Unlock);
        if (opened.Count > 0)
            onHasNewFuncUnlock?.Invoke();
    }

    void Unlock(FuncUnlockInfo function)
    {
        function.isUnloock = true;
        _known!.setFuncUnlockRecord(function.eFunctionType);
        function.needPopUp = !function.refObj.ignore_pop_unlock_tip && _known.isFuncUnlockNeedPopUp(function.eFunctionType);
    }

    void Told(FuncUnlockInfo function)
    {
        function.needPopUp = false;
        _known?.setFuncUnlockPopUp(function.eFunctionType);
    }

    partial void Announce(List<FuncUnlockInfo> opened);
    static partial void ShowAnnounced(Action? done);
}

partial class ZRPlayer
{
    bool IPlayerState.IsAllUnlocked => funcUnlockComp.isAllUnlock();
}
