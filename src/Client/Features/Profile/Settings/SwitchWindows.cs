/*
 * Holds three settings windows made of on/off switches. The windows for quality and for sound
 * write to GameSetting at each click and read it again when shown. The one for privacy works
 * otherwise: a click changes only the switch, and _doQuitNode carries all switches over to Looks
 * and saves them together. In all three the click handler itself has to flip the switch by
 * setSelected, and isOn still has the old value until then.
 */
using Client.Features.Commands;
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "prefab_player_quality")]
public sealed class GGUIMonoPlayerSettingQuality : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnCheatWnd;
    public GGUIMonoCommonTab tgeSelect;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerSettingQuality")]
public sealed partial class GGUIWndPlayerSettingQuality : _A_GGUI_Wnd<GGUIMonoPlayerSettingQuality>
{
    [Part] GGUIWndCommonToggle tgeSelect;

    /// <summary>
    /// Only turning the high frame rate on asks first; turning it off happens at once. If the
    /// player declines, neither setting nor switch has been touched, so nothing has to be put back.
    /// </summary>
    protected override void _onWndInitDoneQX() => tgeSelect.onClickButton = _ =>
    {
        if (GameSetting.instance.isUsingHighFramerate)
            _changeToggle();
        else
            Alert.Ask("#1_player_60fps_tip", _changeToggle, "#1_ok");
    };

    protected override void _onShowWndQX()
    {
        tgeSelect.setSelected(GameSetting.instance.isUsingHighFramerate);
        wnd.btnCheatWnd.Active = GameSetting.instance.isWhite;
    }

    void _changeToggle()
    {
        // The setting is written before the switch is flipped, because both lines negate the same
        // isOn: from off, the setting becomes true and then the switch turns on. In the other
        // order the setting would get the old value.
        GameSetting.instance.isUsingHighFramerate = !tgeSelect.isOn;
        tgeSelect.setSelected(!tgeSelect.isOn);
    }

    [Click] void btnCheatWnd() => new GUIAddQueueCheatNode().Open();
}

[Binding("gui/game_gui.qpk", "prefab_player_voice_animation")]
public sealed class GGUIMonoPlayerSettingSoundAndAnimation : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoCommonTab tgeSelectAudio, tgeSelectDub;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerSettingSoundAndAnimation")]
public sealed partial class GGUIWndPlayerSettingSoundAndAnimation : _A_GGUI_Wnd<GGUIMonoPlayerSettingSoundAndAnimation>
{
    [Part] GGUIWndCommonToggle tgeSelectAudio;
    [Part] GGUIWndCommonToggle tgeSelectDub;

    static GameSetting Setting => GameSetting.instance;

    protected override void _onWndInitDoneQX()
    {
        tgeSelectAudio.onClickButton = static music =>
        {
            Setting.usingBgAudio = !music.isOn;
            music.setSelected(!music.isOn);
        };
        // One switch stands for two settings, which are written alike. When the window is shown
        // only usingDub is read, so a change to usingAudio alone would not be seen here.
        tgeSelectDub.onClickButton = static voices =>
        {
            Setting.usingDub = !voices.isOn;
            Setting.usingAudio = !voices.isOn;
            voices.setSelected(!voices.isOn);
        };
    }

    protected override void _onShowWndQX()
    {
        tgeSelectAudio.setSelected(Setting.usingBgAudio);
        tgeSelectDub.setSelected(Setting.usingDub);
    }
}

[Binding("gui/game_gui.qpk", "win_player_private_setting")]
public sealed class GGUIMonoPlayerPrivateSetting : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public List<GGUIPlayerPrivateSettingData> listSettingData = [];
}

public sealed class GGUIPlayerPrivateSettingData
{
    public EPlayerDetailPrivateType dataType;
    public GGUIMonoCommonTab monoTab = null!;
}

/// <summary>What others may not see. Closing saves it; the back key doesn't.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerPrivateSetting", NeedAutoRemove = true)]
public sealed partial class GGUIWndPlayerPrivateSetting : _A_GGUI_Wnd<GGUIMonoPlayerPrivateSetting>
{
    /// <summary>
    /// Each switch with the number of its EPlayerDetailPrivateType, which is what Looks takes to
    /// name a setting. Built once at init from the list in the prefab, without the entries of type
    /// NONE.
    /// </summary>
    List<(int Bit, GGUIWndCommonTab Switch)> _switches = [];

    protected override void _onWndInitDoneQX() =>
        _switches = [
            .. wnd.listSettingData
                .Where(static one => one.dataType != EPlayerDetailPrivateType.NONE)
                .Select(static one =>
                    ((int)one.dataType, new GGUIWndCommonTab(one.monoTab) { onClickTab = static tab => tab.setSelected(!tab.isOn) })),
        ];

    /// <summary>
    /// Reads every switch anew from Looks, so clicks that were never saved are gone at the next
    /// showing.
    /// </summary>
    protected override void _onShowWndQX() =>
        _switches.ForEach(static one => one.Switch.setSelected(Looks.isPrivateSettingActivate(one.Bit)));

    protected override void _doQuitNode()
    {
        // All switches are handed to Looks first, then saved by a single call, and the node is
        // quit last, while the switches can still be read before that.
        _switches.ForEach(static one => Looks.setPrivateSettingActivate(one.Bit, one.Switch.isOn));
        Looks.savePrivateSetting();
        base._doQuitNode();
    }
}
