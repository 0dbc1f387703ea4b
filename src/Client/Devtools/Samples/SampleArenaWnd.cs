/*
 * Offers a gallery window with two hero blood displays and buttons that open the arena's result
 * windows on sample data. Showing the window fills both displays; each click handler builds a
 * queue node from BattleSamples or ArenaSamples and opens it, so no real fight is needed.
 */
using Client.Features.Arena;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_arena")]
public sealed class SampleArenaMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnWin, btnLose, btnBoxes, btnTotal, btnFailed, btnOneKey;
    public GGUIMonoArenaBattleHeroBloodInfo monoBefore, monoAfter;
    public GGUIMonoArenaBuffBtn monoBuff;
}

/// <summary>Shows what of the arena no window holds, and what has no node of the gallery.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleArenaNode")]
public sealed partial class SampleArenaWnd : _A_GGUI_Wnd<SampleArenaMono>
{
    [Part] GGUIWndArenaBattleHeroBloodInfo monoBefore, monoAfter;
    [Part] GGUIWndArenaBuffBtn monoBuff;

    protected override void _onShowWndQX()
    {
        // Both displays get the same sample hero and differ only in the slider call: one shows the
        // blood at the beginning, the other at the end.
        monoBefore.setHeroInfo(BattleSamples.Hero());
        monoBefore.showBeginBloodSlider();
        monoAfter.setHeroInfo(BattleSamples.Hero());
        monoAfter.showEndBloodSlider();
    }

    [Click] void btnWin() => new GQueueAddNodeArenaBattleResult(BattleSamples.Result()).Open();
    [Click] void btnTotal() => new GQueueAddNodeArenaTotalResult(ArenaSamples.Opponent(), BattleSamples.Hero().heroId, 5).Open();
    [Click] void btnFailed() => new GQueueMainNodeArenaHeroFailed(ArenaSamples.Opponent(), BattleSamples.Hero().heroId).Open();
    [Click] void btnOneKey() => new GQueueAddNodeOneKeyFightResult(ArenaSamples.OneKey(), BattleSamples.Hero().heroId).Open();

    /// <summary>
    /// Answers the choice of a box locally. The handler is set before the node opens; on a choice
    /// it reveals the sample rewards, lets the window close and removes itself, so it serves one
    /// choice for each click here.
    /// </summary>
    [Click]
    void btnBoxes()
    {
        var window = GGUIWndArenaBoxRewardOpen.instance;
        window.onChooseItem = box =>
        {
            window.Boxes.chooseItem(box, ArenaSamples.Rewards, 4, BattleSamples.Hero().heroId);
            window.canClose = true;
            window.onChooseItem = null;
        };
        new GQueueAddNodeArenaBoxRewardOpen().Open();
    }

    [Click]
    void btnLose() => new GQueueAddNodeArenaBattleResult(BattleSamples.Result() with { result = new(false, 1, 4, 12, [], 0) }).Open();
}
