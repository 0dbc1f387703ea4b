namespace Client.Core;

/// <summary>Base of the stages: the coarsest modes of the game, such as the login, of which one is current.</summary>
public abstract class _AKVBasicGameStage : Place
{
    public void enterStage()
    {
        if (!isEntered)
            Enter(() =>
            {
                KVGameStageCore.instance.Switch(this);
                // The one that was left may have led elsewhere.
                if (isEntered)
                    _onEnterStage();
            });
    }

    /// <summary>To be called by the stage once all is ready that it needs.</summary>
    public virtual void setStageInited() => Init();

    protected abstract void _onEnterStage();
    protected abstract void _onQuitStage();

    internal void _quitStage()
    {
        if (!isEntered)
            return;
        LetGo();
        Leave(_onQuitStage);
        KVMemCollectMgr.instance.collect();
    }
}

/// <summary>Knows the current stage.</summary>
public sealed class KVGameStageCore : PTBSingleton<KVGameStageCore>
{
    public _AKVBasicGameStage? curGameStage { get; private set; }

    public void quitCurGameStage() => Switch(null);

    internal void Switch(_AKVBasicGameStage? stage)
    {
        if (stage == curGameStage)
            return;
        var last = curGameStage;
        curGameStage = stage;
        last?._quitStage();
    }
}
