namespace Client.Scenes;

/// <summary>What is fought out on a battle ground.</summary>
public interface IStagedBattle
{
    /// <summary>Its ground is seen.</summary>
    Task beginBattle();

    /// <summary>It was asked for again while it is seen.</summary>
    void enterBattle();

    /// <summary>Called each frame.</summary>
    void tick();

    /// <summary>Its ground is about to be left.</summary>
    void dispose();
}

/// <summary>The ground of battles. No battle outlasts the sight of it.</summary>
public sealed partial class GTDAddSceneBattle : _A_AdditionMainTDScene
{
    GSceneIndex? _wanted;
    Scope _ticks = new();

    public static GTDAddSceneBattle instance => PTBSingleton<GTDAddSceneBattle>.instance;

    public IStagedBattle? Battle { get; private set; }

    /// <summary>What is to be seen from the next time on.</summary>
    public void setSceneIndex(GSceneIndex sceneIndex) => _wanted = sceneIndex;

    public override bool checkNeedReload() => _wanted is not null && _wanted != sceneIndex;
    public override Task<bool> checkSceneAndEnter() => enterScene(_wanted);

    public Task Begin(IStagedBattle battle)
    {
        Battle = battle;
        _ticks = new Scope();
        _ticks.EveryFrame(battle.tick);
        return battle.beginBattle();
    }

    public void End()
    {
        if (Battle is not { } battle)
            return;
        Debug.Trace("TD_SCENE", $"quitBattleView");
        Battle = null;
        _ticks.End();
        Log.Guard("ending a battle", battle.dispose);
        QXMemoryMgr.instance.releaseUnusedMemory();
    }

    protected override void _onSwitchEnterScene() => sceneInfo?.sceneObj?.HasHaze &= QualityMgr.instance.bIsOpenFog;
    protected override void _onSwitchQuitScene() => End();
}
