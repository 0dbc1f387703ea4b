namespace Client.Features.Tutorial;

/// <summary>Binding of every guide: <c>&lt;guide binding="GGUIMonoTutorialWnd"&gt;</c>, with a line for each step.</summary>
[TemplateComponent]
public class GGUIMonoTutorialWnd : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMonoTutorialWndStepObj> stepList = [];
    public string turotialEndFunc = "", skipTurotialEndFunc = "";
    public SceneObject? skipBtn;

    /// <summary>All of the guide, with what keeps the player from the rest of the screen.</summary>
    public SceneObject? goAll;
    public SceneObject? goShield;
    public GGUIMonoGuideSpeaker? monoSpeaker;
}

public sealed class GGUIMonoTutorialWndStepObj
{
    /// <summary>See <see cref="_ATutorialNoticeRectDealer"/>; a <see cref="GuideSpot"/> on the rectangle can name any node.</summary>
    public string moveMaskRectStr = "";
    public UIRect? MoveMaskRect;
    public bool isMoveMaskEnable = true;
    public UIRect? nextStepBtn;
    public string? stepDealFunc = "";

    /// <summary>The first whose condition holds takes the place of <see cref="clickDealFunc"/>.</summary>
    public List<GGUIMonoTutorialStepDealCondFunc> clickPreDealFunc = [];
    public string clickDealFunc = "";
    public ETutorialTriggerType triggerType;

    /// <summary>Several are a choice: the first that is dropped on its goal ends the step.</summary>
    public List<GGUIMonoTutorialDragObj> dragInfo = [];
    public int buriedPointID;
    public List<SceneObject> enableGo = [], disableGo = [], exitEnableGo = [], exitDisableGo = [];
    public int audioId;
    public float delayClickResponseTime, delayInitMoveMaskTime;

    /// <summary>The key of the speaker's words, or several that he says in turn, and his move.</summary>
    public string says = "", gesture = "talk";

    /// <summary>The player may use the game meanwhile, and leave.</summary>
    public bool isFree;

    /// <summary>The speaker leaves the lower edge to the game.</summary>
    public bool isHigh;

    /// <summary>A tap anywhere ends it.</summary>
    public bool isRead;

    /// <summary>Seen once the step has found its place and takes a click.</summary>
    public SceneObject? goReady;

    /// <summary>A condition, and nodes of which one must be seen. Where there is one of them, it ends the step and no click does.</summary>
    public string until = "", untilSeen = "";

    /// <summary>Seconds after which it ends by itself.</summary>
    public float lasts;

    /// <summary>Seconds for which the player may be kept with nothing to press.</summary>
    public float patience = 10;

    /// <summary>After that time the guide goes on without it, instead of ending.</summary>
    public bool isOptional;

    /// <summary>Undoes <see cref="stepDealFunc"/>, however the step ends.</summary>
    public string leaveDealFunc = "";

    public GuideSpot? Spot => MoveMaskRect?.Object.Get<GuideSpot>();

    public bool EndsByGame => until != "" || untilSeen != "";
}

[TemplateComponent]
public sealed class GGUIMonoTutorialDragObj : Behaviour
{
    public UIRect? dragEndRect;
    public SceneObject? dragGo;
    public string dragEndFunc = "", dragBeginFunc = "", dragFunc = "", dragFailureFunc = "";
}

[TemplateComponent]
public sealed class GGUIMonoTutorialStepDealCondFunc : Behaviour
{
    public string tutorialCondition = "", tutorialDealFunc = "";
}
