/*
 * Holds the nursery window's scene parts and the small methods that switch groups of them on and
 * off. The window decides what is true of the child and calls these with a state, a sex or a
 * number of hearts. Groups are found by their enum value, hearts by their place in the lists, so
 * those lists must run in the same order.
 */
namespace Client.Features.Children;

/// <summary>
/// The page turns a child's period into one of these by name, so the ages must be spelt as in
/// EChildPeriod. EMPTY and UNNAMED are chosen by the page itself.
/// </summary>
public enum GGUIChildListStateType { NONE, EMPTY, UNNAMED, INFANCY, CHILD, SUBTEEN, ADULT }
public enum GGUIChildSex { NONE, Male, Female }

/// <summary>Only one is applied at a time, so each must hide what the others show.</summary>
public sealed class GGUIChildListStateData
{
    public GGUIChildListStateType state;
    public List<SceneObject> listShowGo = [], listHideGo = [];
}

public sealed class GGUIChildSexData
{
    public GGUIChildSex sex;
    public List<SceneObject> listShowGo = [];
}

public sealed class GGUIChildListAnimation
{
    public ClipPlayer? animation;
    public string name = "";
}

/// <summary>The icon that flies from a button to the child.</summary>
[TemplateComponent]
public sealed class GGuiMonoChildTrainAction : Behaviour
{
    [Field] public Image? imgAction;

    public void setImg(GSpriteIndex spriteIndex) => imgAction.Show(spriteIndex);
}

[Binding("gui/game_gui.qpk", "win_child_train")]
public sealed class GGUIMonoChildCultureInfo : _A_GGUI_BasicUIWndMono
{
    public List<GGUIChildListStateData> listShowData = [];
    public List<GGUIChildSexData> listSexData = [];
    public List<SceneObject> listAnimHide = [], emptyHideGoList = [];

    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GActorIndex? empty_td_show_stage;
    public GGUIMonoChildDetailPage monoDetail;
    public Label txtName, txtVitalityRecoveryTime, txtUnlockDesc;
    public SceneObject btnChangeName, btnInitName, btnReturn, btnOkeyCulture, btnOkeyRecovery, btnConsort, btnInvestiture, btnGrown,
        btnEnterInfo;
    public List<GGUIActionButtonList> actionBtnList = [];

    /// <summary>Grey until the child has grown up.</summary>
    public List<Graphic> outFightGrayList = [];
    public List<GGUIChildListAnimation> adultStatusAniList = [], childStatusAniList = [];

    /// <summary>One of each for every heart that a child can have.</summary>
    public List<SceneObject> emptyVitalityList = [], vitalityList = [];
    public List<ClipPlayer> heartAniList = [];

    /// <summary>Seen in place of the hearts while there is none.</summary>
    public List<SceneObject> vitalityMaxHideGoList = [];

    public SceneObject goMessage, goImgMessage;
    public Label txtMessage;
    public Image imgMessage;
    public Animator animationMessage;
    public string animationMessageName = "";
    /// <summary>
    /// The first two bound the random wait between changes of the bubble, the third is how long an
    /// answer's words are kept.
    /// </summary>
    public float goMessageChgMinTime, goMessageChgMaxTime, trainMessageChgTime = 2;

    /// <summary>What the flying icons are copies of.</summary>
    public SceneObject flyAction;
    public UIRect flyTarget, childTrainSfxParent;
    public float flyTime;
    public long childTrainSfxRefId;

    /// <summary>The seats are narrower beside the one-key buttons.</summary>
    public GGUIMonoChildListGrid monoChildListGrid;
    public UIRect childGridGoRect;
    public float longWidth, shortWidth;

    public ClipPlayer enterAnimation;
    public string enterAnimationName = "";

    /// <summary>
    /// Showing comes before hiding, so an object in both lists ends hidden. With NONE, or a state
    /// that has no record, all stays as it was.
    /// </summary>
    public void setShowData(GGUIChildListStateType state)
    {
        var record = listShowData.Find(one => one.state == state && state != GGUIChildListStateType.NONE);
        record?.listShowGo.ShowIf(true);
        record?.listHideGo.ShowIf(false);
    }

    public void setSexData(GGUIChildSex sex)
    {
        // Everything is hidden first, so an object listed for both sexes is still visible at the
        // end.
        listSexData.ForEach(static one => one.listShowGo.ShowIf(false));
        listSexData.FindLast(one => one.sex == sex && sex != GGUIChildSex.NONE)?.listShowGo.ShowIf(true);
    }

    /// <summary>
    /// With vitality 2 and a limit of 3, three frames and the first two hearts are shown. With
    /// vitality 0 the frames go too, and vitalityMaxHideGoList takes their place. Places beyond the
    /// shorter list are not touched.
    /// </summary>
    public void setVitality(int vitality, long vitalityLimit)
    {
        foreach (var (at, (frame, heart)) in emptyVitalityList.Zip(vitalityList).Index())
        {
            frame.Active = vitality > 0 && at < vitalityLimit;
            heart.Active = at < vitality;
        }
        vitalityMaxHideGoList.ShowIf(vitality < 1);
    }

    public void setPlayingAnim(bool playing) => listAnimHide.ShowIf(!playing);
}
