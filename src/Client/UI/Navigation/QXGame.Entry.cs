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
    public static async void AskToQuit()
    {
        var isAsked = PTBSDKDataMgr.instance.isHaveSDKExitTipBox;
        if (isAsked || await StartBox.Choose(StartBox.Translate("#1_quit_game"), "#1_play_more", "#1_quit"))
            World.Current.End();
    }

    /// <summary>Runs the action once the player has really entered the game, or now.</summary>
    public void regRealEnterGameDone(Action? action) => _realEntry.When(action);
}
