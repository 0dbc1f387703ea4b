namespace Client.Features.Chat;

/// <summary>One more try after a while, unless something else has happened by then or the login has ended.</summary>
sealed class Retry(Scope login)
{
    const double Seconds = 10;

    Scope? _waiting;

    public void Later(Action attempt)
    {
        Cancel();
        var waiting = login.Inner();
        _waiting = waiting;
        waiting.Run(async () =>
        {
            await waiting.Wait(Seconds);
            attempt();
        });
    }

    public void Cancel() => _waiting?.End();
}
