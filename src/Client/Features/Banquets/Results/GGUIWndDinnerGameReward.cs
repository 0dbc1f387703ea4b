/*
 * Tells the player how a banquet game went, in one window for the music, wine and opening games.
 * setInfo shows the object that belongs to the game, works out whether it was won and builds the
 * text; Show then applies title, text and the won or lost look. The callback is not touched by the
 * window: the node runs it when it closes.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_music_reward")]
public sealed class GGUIMonoDinnerGameMusicReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtTitle, txtContent;

    /// <summary>What the game is played with; one for each, in their order.</summary>
    public List<SceneObject> gameTypeShowGoList = [];
    public List<SceneObject> pourWineFailedHideGoList = [], pourWineFailedShowGoList = [], pourWineFailedGrayGoList = [];
}

/// <summary>How one of the three games went.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerGameReward : _A_GGUI_Wnd<GGUIMonoDinnerGameMusicReward>
{
    [Node("GQueueAddNodeDinnerGameReward", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, NeedAutoRemove = true)]
    public void setInfo(EDinnerGameType gameType, Common_DinnerGameData gameData, Action? closeAction)
    {
        var hits = gameData.rightTimes;
        var coins = gameData.dinnerCoin;
        var popularity = gameData.popularity;
        // Decides the opening game as well as the wine game, whatever its name says. The music
        // game ignores it and goes by the hits.
        var isWon = gameData.pourWineIsSuccess;
        // The index starts at 0 and the enum value is matched against index + 1, so a game type of
        // 2 shows the second object and hides the others. The list must keep the order of the
        // enum's numbers.
        foreach (var (at, thing) in wnd.gameTypeShowGoList.Index())
            thing.Active = at + 1 == (int)gameType;
        if (gameType == EDinnerGameType.DINNER_PLAYMUSIC)
        {
            // The notes of all stages together, since hits is compared with the whole game and not
            // with one stage.
            var notes = Refs.dinnerGameMusicRefCore.refList.Sum(static stage => stage.count);
            var content = Text("#1_win_dinner_music_finish", hits, notes, coins, popularity);
            // Won with at least half the notes. Doubling the hits avoids rounding: of 7 notes, 3
            // hits give 6 and lose, 4 give 8 and win.
            Show(2 * hits >= notes, "#1_win_dinner_music_won", "#1_win_dinner_music_lost", content);
        }
        else if (gameType == EDinnerGameType.DINNER_POURWINE)
            Show(
                isWon,
                "#2_win_dinner_pour_wine_successful",
                "#2_win_dinner_pour_wine_lose",
                Text("#1_win_dinner_wine_finish", coins, popularity));
        else if (gameType == EDinnerGameType.DINNER_OPEN)
        {
            var content = Text("#1_dinner_open_game_settle", hits, Refs.getDinnerOpenGameMaxRight(), coins, popularity);
            Show(isWon, "#1_win_dinner_open_won", "#1_win_dinner_open_lost", content);
        }
    }

    /// <summary>
    /// Takes title keys but finished content, because the title only depends on the outcome while
    /// the content needs different numbers for each game.
    /// </summary>
    void Show(bool isWon, string won, string lost, string content)
    {
        wnd.txtTitle.Say(isWon ? won : lost);
        wnd.txtContent.Text = content;
        // The three lists serve all games, not just wine: the first shows on a win, the second on
        // a loss, and the third stays visible but turns grey on a loss.
        wnd.pourWineFailedHideGoList.ShowIf(isWon);
        wnd.pourWineFailedShowGoList.ShowIf(!isWon);
        wnd.pourWineFailedGrayGoList.ForEach(one => one.Grey(!isWon));
    }
}

partial class GQueueAddNodeDinnerGameReward
{
    public override void onClose() => closeAction?.Invoke();
}
