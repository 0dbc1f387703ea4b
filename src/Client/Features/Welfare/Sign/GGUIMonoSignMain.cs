namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_sign_in")]
public sealed class GGUIMonoSignMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, signRecordBtn, btnClickSign, btnClickHaveSign, btnSkipSign, btnCup;
    public Label txtAddDays, txtRewardType;
    public GGUIMonoRewardSlider monoSlider;
    public GGUIMonoSignBtnType SignType;
    public GGUIMonoGetItemGrid monoRewardGrid;
    public GGUIMonoGetSignResult monoSignResult;
    public GGUIMonoSignDivination monoSignDivination;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

public sealed class GGUIMonoSignBtnType : _A_GGUI_BasicUIWndMono
{
    public SceneObject AlreadySign, NoSign;
}

/// <summary>Today's fortune, once it has been drawn.</summary>
public sealed class GGUIMonoGetSignResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject signResult;
    public Image signImage;
    public Label txtSignResult;
}

/// <summary>The drawing: an animator of the stage shakes the cup, and then a clip of the window turns the stick.</summary>
public sealed class GGUIMonoSignDivination : _A_GGUI_BasicUIWndMono
{
    public SceneObject divinationShow;
    public Image divinationSpriteRenderer;
    public Label txtSignResult;

    public long animatorId, audioId;
    public string animName = "", restAnimName = "";

    /// <summary>Seconds; without a time for the end its clip's length holds.</summary>
    public float divinationTime, endAnimTime;
    public ClipPlayer? endAnim;
    public string endAnimName = "";
}
