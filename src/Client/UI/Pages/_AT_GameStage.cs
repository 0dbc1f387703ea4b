namespace Client.UI;

public enum EZRUIStageType { NONE, MAIN, BATTLE, PREPARE, PRELAYOUT, MOB_LAYOUT, LOGIN }

/// <summary>Base of the game's stages. Once one is ready, notices that wait may show.</summary>
public abstract class _AT_GameStage : _AKVBasicGameStage
{
    public static EZRUIStageType curPTBGameStageType =>
        (KVGameStageCore.instance.curGameStage as _AT_GameStage)?.stageType ?? EZRUIStageType.NONE;

    public abstract EZRUIStageType stageType { get; }

    /// <summary>Tutorials may begin here.</summary>
    public abstract bool needCheckTutorial { get; }

    public abstract bool canShowNotice { get; }

    public override void setStageInited()
    {
        base.setStageInited();
        ZRUINoticeMgr.instance.dealTryPopNotice();
    }
}

/// <summary>Stands between two others, so that one can be entered anew.</summary>
public sealed class GStageEmpty : _AKVBasicGameStage
{
    public static GStageEmpty instance => PTBSingleton<GStageEmpty>.instance;

    protected override void _onEnterStage() { }
    protected override void _onQuitStage() { }
}

/// <summary>The same for those who wait for it to be ready, which it is a frame later.</summary>
public sealed class ZRPStageEmpty : _AKVBasicGameStage
{
    public static ZRPStageEmpty instance => PTBSingleton<ZRPStageEmpty>.instance;

    protected override void _onEnterStage() => QXTask.doInNextUpdate(setStageInited);
    protected override void _onQuitStage() { }
}
