/*
 * Names the views that GUISceneLogin's enterView can be asked to show.
 */
namespace Client.Login;

/// <summary>What the login shows.</summary>
public enum EUISceneLoginView
{
    DEFAULT, ACCOUNT_SELECT, INPUT_ACCOUNT, START_GAME, SET_ACTOR, SET_FACE, START_STORY, SET_NAME, LOGINING, SDK_INIT,
    SDK_LOGIN, AUTO_LOGIN,
    LOGINSUC, PROHIBIT,
}
