using System.Numerics;

namespace Client.Login;

[Binding("gui/game_gui.qpk", "win_intro_story_play")]
public sealed class GGUIMonoStartStory : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSkip;

    /// <summary>Lies over all of it and leads to the next picture.</summary>
    public SceneObject btnNext;

    public StageView stagePicture;
    public Label txtStory;

    /// <summary>Black between two pictures.</summary>
    public Image imgDark;
}

/// <summary>One picture of the story, and what is told of it.</summary>
/// <param name="drift">How far the camera moves meanwhile, in metres.</param>
public sealed record StoryPage(string stage, string text, float seconds, float[] drift);

/// <summary>Tells the story, picture by picture. A touch goes on to the next.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndStartStory : _A_GGUI_Wnd<GGUIMonoStartStory>
{
    const string Pages = "start_story", Stages = "stages/story.qpk";
    const long Music = 10003;
    const float Dawn = 1.2f, Dusk = 0.7f;

    Scope? _page;

    protected override void _onShowWndQX()
    {
        PlayerAudioMgr.instance.stopPlatBgMusic();
        PlayerAudioMgr.instance.playBackgroundMusic(Music);
        scope.Run(Tell);
    }

    protected override void _onHideWndQX()
    {
        PlayerAudioMgr.instance.stopBackgroundMusic();
        PlayerAudioMgr.instance.playPlatBgMusic();
    }

    protected override void _doQuitNode() => End();

    [Click] void btnSkip() => End();
    [Click] void btnNext() => _page?.Skip();

    async Task Tell()
    {
        var pages = SettingAsset.Load<List<StoryPage>>(Pages) ?? [];
        for (var i = 0; i < pages.Count; i++)
        {
            var page = pages[i];
            Show(page, await scope.Of(Load(page)));
            if (i + 1 < pages.Count)
                _ = Load(pages[i + 1]);
            _page = scope.Inner();
            using (_page)
                await _page.Wait(page.seconds);
            // Whoever is asked whether to leave misses nothing.
            await scope.Until(static () => !MesMgr.instance.IsShowing);
            Tween.Fade(wnd.txtStory, 0, Dusk);
            Tween.Fade(wnd.imgDark, 1, Dusk);
            await scope.Wait(Dusk);
        }
        End();
    }

    /// <summary>Loads the page's stage with the people on it, while another is still seen.</summary>
    static Task<ObjectTemplate?> Load(StoryPage page) =>
        Bundle.Find(Stages)?.LoadAsync<ObjectTemplate>(page.stage) ?? Task.FromResult<ObjectTemplate?>(null);

    void Show(StoryPage page, ObjectTemplate? stage)
    {
        wnd.stagePicture.Show(stage);
        wnd.txtStory.Text = Text(page.text);
        wnd.txtStory.Color = wnd.txtStory.Color with { A = 0 };
        Tween.Fade(wnd.txtStory, 1, Dawn).After(Dawn / 2);
        Tween.Fade(wnd.imgDark, 0, Dawn);
        if (wnd.stagePicture.Root?.GetInChildren<Camera>().FirstOrDefault() is { } camera)
            Tween.MoveLocal(camera.Transform, camera.Transform.LocalPosition + new Vector3(page.drift), page.seconds + Dusk);
    }

    static void End()
    {
        GUISceneLogin.instance.enterView(EUISceneLoginView.SET_NAME);
        GGUIAddSceneStartStory.instance.quitScene();
    }
}
