namespace Client.Features.Alliance;

/// <summary>An effect, and how much of its level a flame must have for it: more than the first share, at most the second.</summary>
public sealed class AllianceFlameSfxObjSetting
{
    public float minRate, maxRate;
    public long sfxId;
}

public sealed class GGUIMonoAllianceFlames : _A_GGUI_BasicUIWndMono
{
    public List<AllianceFlameSfxObjSetting> sfxObjSettings = [];

    /// <summary>A brazier for each level.</summary>
    public List<SceneObject> flameParentList = [];

    public Label txtFlameHot;
    public Slider sliderCurFlameHot;
    public Image? imgFlame;
}

/// <summary>The week's heat: a fire for each level reached, and one that grows towards the next.</summary>
[Window]
public sealed partial class GGUIWndAllianceFlames : _A_GGUI_SubWnd<GGUIMonoAllianceFlames>
{
    readonly Dictionary<(SceneObject Brazier, AllianceFlameSfxObjSetting Band), Scope> _fires = [];

    /// <summary>Shows as many flames of a row as the level says.</summary>
    public static void Light(List<SceneObject> flames, long level)
    {
        foreach (var (at, flame) in flames.Index())
            flame.Active = at < level;
    }

    /// <summary>Null for a level that isn't begun.</summary>
    public static float? RateOf(long level, AllianceInfo alliance)
    {
        if ((alliance.CurFlameLevel, alliance.CurNextFlameLevel) is not ({ } now, { } next))
            return null;
        if (now.level >= level)
            return 1;
        if (next.level == level)
            return (float)(alliance.CurHot - now.need_hot) / (next.need_hot - now.need_hot);
        return null;
    }

    /// <summary>Plays an effect on each brazier that burns.</summary>
    public void Play(long sfxId)
    {
        foreach (var brazier in _fires.Keys.Select(static fire => fire.Brazier).Distinct())
            scope.playUISfx(sfxId, brazier);
    }

    protected override void _onShowWnd() => _refreshWnd();
    protected override void _onHideWnd() => _fires.Clear();

    /// <summary>A fire that goes on burning isn't lit anew.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void _refreshWnd()
    {
        if (AllianceComponent.instance.GetAllianceInfo() is not { CurNextFlameLevel: { } next } alliance)
            return;
        wnd.imgFlame.Show(alliance.CurFlameLevel?.flame_img);
        var isTop = next == alliance.CurFlameLevel;
        wnd.txtFlameHot.Say(isTop ? "#1_max" : "#1_{0}/{1}", alliance.CurHot, next.need_hot);
        KVCNVCommon.setSliderScale(wnd.sliderCurFlameHot, isTop ? 1 : (double)alliance.CurHot / Math.Max(1, next.need_hot));
        foreach (var (at, brazier) in wnd.flameParentList.Index())
            foreach (var band in wnd.sfxObjSettings)
                if (RateOf(at + 1, alliance) is { } rate && band.minRate < rate && rate <= band.maxRate)
                {
                    if (_fires.ContainsKey((brazier, band)))
                        continue;
                    var flame = scope.Inner();
                    _fires[(brazier, band)] = flame;
                    flame.playUISfx(band.sfxId, brazier);
                }
                else if (_fires.Remove((brazier, band), out var fire))
                    fire.End();
    }
}
