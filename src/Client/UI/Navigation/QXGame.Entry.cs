namespace Client.Core;

partial class QXGame
{
    readonly StateEvent _realEntry = new();

    /// <summary>The player has seen the city since the last login.</summary>
    public bool isRealEnterGame
    {
        get => _realEntry.Holds;
        set
        {
            if (!value)
                _realEntry.End();
            else if (!isRealEnterGame)
                _realEntry.Fire();
        }
    }

    /// <summary>Asks whether to leave the game.</summary>
    public static void AskToQuit()
    {
        if (PTBSDKDataMgr.instance.isHaveSDKExitTipBox)
        {
            World.Current.End();
            return;
        }
        var texts = TextTranslate.instance;
        MesMgr.instance.showTwoBtnMes(
            texts.getLanguage("#1_quit_game"), texts.getLanguage("#1_play_more"), null, texts.getLanguage("#1_quit"), static () => World.Current.End());
    }

    /// <summary>Runs the action once the player has really entered the game, or now.</summary>
    public void regRealEnterGameDone(Action? action) => _realEntry.When(action);
}
