using Client.Features.Chat;
using Client.Features.Quests;

namespace Client.Features.City;

/// <summary>The city's screen: the names over its buildings, and around them what the player has and can do.</summary>
[Page(
    EMainUIView.CITY,
    typeof(GGUIWndMain),
    typeof(GGUIWndResBar),
    typeof(GGUIWndUnderBar),
    typeof(GGUIWndMainPlayer),
    typeof(GGUIWndMiniChatView),
    typeof(GGUIWndQuestsGovernEntrance),
    typeof(GGUIWndQuestsPlotEntrance),
    typeof(GGUIWndQuestsCues),
    View = ETDSceneType.CITY)]
public sealed partial class GUIAddSceneCity : _A_AdditionMainUIScene;
