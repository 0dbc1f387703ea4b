namespace Client.App;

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

    /// <summary>Asks whether to leave the game. The message boxes put theirs in; without one it ends at once.</summary>
    public Action AskToQuit { get; set; } = static () => World.Current.End();

    /// <summary>Runs the action once the player has really entered the game, or now.</summary>
    public void regRealEnterGameDone(Action? action) => _realEntry.When(action);
}
