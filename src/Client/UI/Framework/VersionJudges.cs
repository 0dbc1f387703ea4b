namespace Client.UI;

/// <summary>What an object demands of the client and of the scripts that came with it; 0 demands nothing.</summary>
public abstract class VersionJudge : Behaviour
{
    [Field] public int needMinVersionNum { get; set; }
    [Field] public int needMinHotfixVersionNum { get; set; }

    protected static int Client => _AKVMonoMain.instance?.curVersionNum ?? 0;
    protected static int Scripts => KVHotfixMgr_Scriptor_Global.instance.version.curVersionNum;
}

/// <summary>Isn't there on clients that are too old for it.</summary>
[TemplateComponent]
public sealed class KVCNVVersionJudgeDisableMono : VersionJudge
{
    protected override void OnStart()
    {
        if (needMinVersionNum != 0 && Client < needMinVersionNum || needMinHotfixVersionNum != 0 && Scripts < needMinHotfixVersionNum)
            Object.Active = false;
    }
}

/// <summary>Isn't there on newer clients, which have something better.</summary>
[TemplateComponent]
public sealed class KVCNVVersionJudgeOldDisableMono : VersionJudge
{
    protected override void OnStart()
    {
        if (needMinVersionNum != 0 && Client > needMinVersionNum || needMinHotfixVersionNum != 0 && Scripts > needMinHotfixVersionNum)
            Object.Active = false;
    }
}

/// <summary>Asks those for an update whose client is too old for what a click would open.</summary>
[TemplateComponent]
public sealed class KVCNVClickVersionJudgeMono : VersionJudge, IClickGate
{
    public bool LetsThrough()
    {
        if (needMinVersionNum > 0 && Client < needMinVersionNum)
            _AKVMonoMain.instance?.onClickVersionLowerErr();
        else if (needMinHotfixVersionNum > 0 && Scripts < needMinHotfixVersionNum)
            _AKVMonoMain.instance?.onClickHotfixVersionLowerErr();
        else
            return true;
        return false;
    }
}
