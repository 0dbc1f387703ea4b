/*
 * Opens the window of the single banquet's game when its details arrive.
 */
using Client.Features.Banquets;

namespace Client.Features.City;

partial class GGUIWndMain
{
    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_INFO)] static void Serve() => new GQueueMainNodeSingleDinnerOpenGame().Open();
}
