namespace Client.Login;

/// <summary>The stage before the game: from its start until the player is in, and again after a new login.</summary>
public sealed partial class GStageLogin : _AT_GameStage
{
    public static GStageLogin instance => PTBSingleton<GStageLogin>.instance;

    public override EZRUIStageType stageType => EZRUIStageType.LOGIN;
    public override bool needCheckTutorial => false;
    public override bool canShowNotice => false;

    /// <summary>Shows how far the start has come, as long as the loading scene is there.</summary>
    /// <param name="processTipKey">Of the text that tells what is being done; null keeps the last one.</param>
    public void setLaunchGameProcess(float process, string? processTipKey, bool isDone)
    {
        var loading = PUIAddSceneLoading.instance;
        if (!loading.isEntered)
            return;
        if (isDone)
            loading.quitScene();
        loading.setProcess(process, $"{process * 100:0}%");
        if (processTipKey != null)
            loading.setLoadingTxt(TextTranslate.instance.getLanguage(processTipKey));
    }

    /// <summary>The game's files are up to date after a new login: goes on to the login windows.</summary>
    public void onReqGameBeforeNoticeData()
    {
        setLaunchGameProcess(0.95f, "#1_download_game_before_notice", false);
        setLaunchGameProcess(1, null, true);
    }

    protected override void _onEnterStage()
    {
        var loading = PUIAddSceneLoading.instance;
        loading.enterScene();
        loading.regInitDelegate(setStageInited);
    }

    protected override void _onQuitStage() { }
}
