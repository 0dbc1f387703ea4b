namespace Client.Player;

/// <summary>A part of the game that opens when the player has come far enough.</summary>
public sealed class FuncUnlockInfo(FunctionUnlockRefObj row)
{
    readonly SimpleUnlockRefObj? _condition = GRefdataCoreMgr.instance.simpleUnlockMap.getRef(row.simple_unlock_id);

    public FunctionUnlockRefObj refObj => row;
    public EFunctionType eFunctionType => row.type;
    public string funcName => Text(row.name);
    public string funcDesc => Text(row.desc);
    public string funcIntroduce => Text(row.introduce);
    public GTextureIndex texIcon => row.tex_icon;

    /// <summary>Open from the start if nothing is asked for it.</summary>
    public bool isUnloock { get => field || _condition == null; internal set; }

    /// <summary>The window that tells of it has yet to open.</summary>
    public bool needPopUp { get; internal set; }

    public bool isCanUnlock() => !isUnloock && _condition!.isConditionEnable(ZRPlayer.instance.context);

    /// <summary>What the player has to reach for it.</summary>
    public string getUnlockConditionDesc() => _condition?.getUnlockTip() ?? "";

    /// <summary>How far the player has come, as the condition counts it.</summary>
    public string getProgressDesc() => row.condition_type switch
    {
        EFunctionUnlockConditionType.NUM => Text("#1_func_unlock_progress_num", getProcessCur(), getProcessMax()),
        EFunctionUnlockConditionType.LEVEL when ZRPlayer.instance.playerInfo.curLevelRef is { } rank =>
            Text("#1_func_unlock_progress_lvl", Text(rank.name), rank.lv),
        _ => "",
    };

    public long getProcessCur() => row.process_cur_num.CalculateVariableResult();
    public long getProcessMax() => row.process_max_num.CalculateVariableResult();

    public void dealFuncUnlockGoto() => PlayerEffectSerializeInfo.dealEffect(row.go_to);

    public override string ToString() =>
        $"EFunctionType: {eFunctionType},   IsUnlock:  {isUnloock}, simpleUnlockId:  {row.simple_unlock_id}";
}
