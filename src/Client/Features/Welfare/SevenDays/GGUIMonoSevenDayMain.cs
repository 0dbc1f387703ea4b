/*
 * Declares the scene and queue node of the seven-day event, and the prefab fields that its window
 * reads. The window starts from tribeId and finds the hero and the consort through the tribe's
 * row.
 */
using System.Numerics;

namespace Client.Features.Welfare;

[Page(EMainUIView.SEVEN_DAY, typeof(GGUIWndSevenDayMain))]
[Node("GQueueMainNodeSevenDay", isOnlyUINode = false), JumpTarget(EMainNodeEffectOp.SEVEN_DAY)]
public sealed partial class GUIAddSceneSevenDay : _A_AdditionMainUIScene;

partial class GQueueMainNodeSevenDay
{
    /// <summary>
    /// Null means that nothing is lacking. Once the event is finished, the node reports a lack with
    /// this error text.
    /// </summary>
    protected override Lack? Lacks => PlayerSevenDayComponent.instance.isSevenDayFinished ? new("#0_S2C_Error_13903") : null;
}

[Binding("gui/game_gui.qpk", "win_activity_Seven_day")]
public sealed class GGUIMonoSevenDayMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnTribeIntroduce, btnHero, btnConsort, btnIcon;

    /// <summary>The event gives this tribe, and before it its hero and its consort.</summary>
    public int tribeId;

    public Label texAcitityDes, texCurrentDay, txtTimeLeft;
    public _TKVCNVMonoContainerWnd<GGUIMonoSevenDayContainerItem> monoQuestItemContainer;
    public ChoiceStripMono<GGUIMonoSevenDayTabContainerItem> monoTabItemContainer;
    public GGUIMonoCommonBodyTdShow monoTdShow;

    /// <summary>The next prize.</summary>
    public Image imgIcon;
    /// <summary>
    /// The three prizes share imgIcon, so each has its own scale, which is set along with the
    /// picture.
    /// </summary>
    public Vector3 heroIconScale = Vector3.One, consotIconScale = Vector3.One, tribeIconScale = Vector3.One;
}
