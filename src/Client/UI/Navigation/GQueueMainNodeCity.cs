namespace Client.UI;

/// <summary>A way to the city that closes everything else.</summary>
[JumpTarget(EMainNodeEffectOp.CITY)]
public partial class GQueueMainNodeCity(EZRUIQueueUIViewType view = EZRUIQueueUIViewType.MAIN)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, view)
{
    public override ENodeUIView nodeUIView => ENodeUIView.CITY;
    public override bool isRootNode => true;
    public override bool NeedEnterLastNode => true;
    public override bool isOnlyUINode => false;

    public override void PreEnterNode()
    {
        base.PreEnterNode();
        Debug.Trace($"[Tutorial]{GetType().Name}.PreEnterNode");
        ZRPlayer.instance.funcUnlockComp.checkNewFuncUnlock(static () => OfferToServeOn());
    }

    public override async void EnterNode()
    {
        await GStageMain.instance.showScene_City();
        base.AfterEnterNode();
    }

    // Tutorials wait until the city is seen.
    public override void AfterEnterNode() { }

    public override void QuitNode() { }

    /// <summary>Written by the banquets, for a host who left in the middle of serving.</summary>
    static partial void OfferToServeOn();
}

/// <summary>The city, where every way back ends.</summary>
public sealed class GQueueMainNodeDefault() : GQueueMainNodeCity(EZRUIQueueUIViewType.NONE)
{
    static readonly Static<GQueueMainNodeDefault> s_instance = new(static () => new());

    public static GQueueMainNodeDefault instance => s_instance.Value;

    public override bool IsCanRollBackQuit => false;
    public override bool isQuitBattleStayNode => true;

    public override void onCannotEscBack() => QXGame.AskToQuit();
}
