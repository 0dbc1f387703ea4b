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
        var texts = TextTranslate.instance;
        var text = message.endLeftTimeMs == Forever ? texts.getLanguage("#1_game_prohibition_forever")
            : texts.getLanguage("#1_game_prohibition", TimeUtil.SecondsToTime_DayHourMin(Math.Max(message.endLeftTimeMs, Minute) / 1000));
        MesMgr.instance.showOneBtnMes(text, texts.getLanguage("#1_confirm"));
    }
}
