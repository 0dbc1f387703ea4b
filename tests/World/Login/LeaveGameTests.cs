/*
 * Enters the game with a player of level 10, returns to the login through relogin, and checks the
 * camera, the music and the city afterwards. The managers are shared instances, so whatever the
 * game leaves in them would be seen at the login.
 */
using Client.Config;
using Client.Login;
using Client.Scenes;
using Engine;

namespace Tests.Login;

/// <summary>Nothing of the game is left at the login.</summary>
public sealed class LeaveGameTests : PlayerTest
{
    const long CityMusic = 10001;

    public LeaveGameTests()
    {
        PTBCameraController.instance.setControlCamera(new SceneObject("camera").Add<Camera>());
        Enter(level: 10);
    }

    static Camera View => PTBCameraController.instance.controlCamera!;

    void Leave()
    {
        QXGame.instance.relogin(false);
        // relogin returns before the login stands, so the checks have to wait for its default
        // view.
        Until(static () => GUISceneLogin.instance is { isInited: true, View: EUISceneLoginView.DEFAULT });
    }

    [Fact]
    public void The_login_is_seen_from_its_own_place_and_the_music_of_the_game_is_over()
    {
        var city = GStageMain.instance.showScene_City();
        Until(() => city.IsCompleted);
        var music = PlayerAudioMgr.instance.playBackgroundMusic(CityMusic);
        // Moves the camera away first, or its place at the login would prove nothing.
        GTDAddSceneCity.instance.inputDealer!.setCameraPos(new(20, 0, 10));
        // As behind a full page.
        View.Enabled = false;
        Wait(1);
        Assert.True(PlayerAudioMgr.instance.isAudioPlaying(music));

        Leave();

        Assert.Equal((true, PTBPLoginCommonInfo.instance.obj.cameraSettingInfo.cameraPosition), (View.Enabled, View.Transform.Position));
        Assert.False(PlayerAudioMgr.instance.IsDueOrPlaying(music));
    }

    [Fact]
    public void A_city_that_was_still_loading_does_not_count_as_entered()
    {
        var city = GStageMain.instance.showScene_City();
        // Makes sure that the city is still loading when the player leaves.
        Assert.False(city.IsCompleted);

        Leave();
        // Gives the load time to finish late: its task succeeds, yet no scene may become current.
        Wait(3);

        Assert.Equal((true, false, null), (city.IsCompletedSuccessfully, QXGame.instance.isRealEnterGame, GTDSceneMain.instance.Current));
    }
}
