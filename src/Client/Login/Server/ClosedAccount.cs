/*
 * Takes a player whose account is closed back to the login's PROHIBIT view and tells how long it
 * lasts.
 */
namespace Client.Login;

/// <summary>The game's operators have closed the account, for a time or for good.</summary>
static class ClosedAccount
{
    const long Forever = -1, Minute = 60_000;

    [Handles]
    internal static void OnCloseAccount(GS2GC_003_053_onCloseAccount message)
    {
        if (message.endLeftTimeMs == 0)
            return;
        QXGame.instance.IsProhibition = true;
        QXGame.instance.LeaveGame(static () =>
        {
            PUIAddSceneLoading.instance.forceQuitAddScene();
            GUISceneLogin.instance.enterScene(EUISceneLoginView.PROHIBIT);
        });
        // Must follow LeaveGame, which ends the login scope that the wait would otherwise run in.
        // Forever is negative and starts no wait.
        if (message.endLeftTimeMs > 0)
            QXGame.instance.ComeBackAfter(message.endLeftTimeMs / 1000.0);
        // Less than a minute is shown as one: 20,000 ms becomes 60 seconds.
        var text = message.endLeftTimeMs == Forever ? Text("#1_game_prohibition_forever")
            : Text("#1_game_prohibition", TimeUtil.SecondsToTime_DayHourMin(Math.Max(message.endLeftTimeMs, Minute) / 1000));
        MesMgr.instance.showOneBtnMes(text, Text("#1_confirm"));
    }
}
