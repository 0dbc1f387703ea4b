namespace Client.Login;

/// <summary>How the story begins, told to who has no character yet. After it a face and a name are chosen.</summary>
[Page(typeof(GGUIWndStartStory))]
public sealed partial class GGUIAddSceneStartStory : _A_AdditionUIScene
{
    public async void EnterScene()
    {
        if (isEntered)
            return;
        GUISceneLogin.instance.enterView(EUISceneLoginView.START_STORY);
        await showScene();
    }
}
