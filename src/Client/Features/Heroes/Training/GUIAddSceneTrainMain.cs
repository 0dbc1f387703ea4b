/*
 * Ties the yard's scene to the page over it and to the node that opens both. The scene keeps the
 * input dealer it makes, so that GGUIWndTrainMain can switch input off and glide to a new slot.
 */
using Client.Features.City;
using Client.Features.Quests;

namespace Client.Features.Heroes;

/// <summary>The yard where heroes train, which the player drags about.</summary>
[View(ETDSceneType.TRAIN)]
public sealed partial class GTDAddSceneTrain : _A_CmnLoadAdditionMainTDScene
{
    MoveAndClickInputDealer? _dealer;

    /// <summary>Null before the yard has been seen.</summary>
    public MoveAndClickInputDealer? getMoveAndClickInputDealer() => _dealer;

    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) =>
        _dealer = new MoveAndClickInputDealer(row, enableScale: false);
}

[Page(EMainUIView.TRAIN_MAIN, typeof(GGUIWndTrainMain), typeof(GGUIWndResBar), typeof(GGUIWndQuestsCues), View = ETDSceneType.TRAIN)]
[Node("GQueueMainNodeTrain", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.TRAIN)]
public sealed partial class GUIAddSceneTrainMain : _A_AdditionMainUIScene;

partial class GQueueMainNodeTrain
{
    /// <summary>
    /// Keeps the player in the yard while a purchase is on its way. The flag falls after the glide,
    /// on an error reply or by the timer in reqBuySlot.
    /// </summary>
    public override bool IsCanRollBackQuit => !PlayerTrainComponent.instance.isBuyingSlot;
    public override bool isQuitBattleStayNode => true;
}
