/*
 * Wraps GGUIWndRitePanel for other windows; data and display may come in either order, since both
 * setData and showing call refresh.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_miracle_content")]
public sealed class GGUIMonoOboRitesSubWin : _A_GGUI_BasicUIWndMono
{
    public SceneObject closeBtn;
    public GGUIMonoOboRitesInfo subWin;
}

/// <summary>The panel of one rite, for any window that has room for it.</summary>
[Window]
public sealed partial class GGUIWndOboRiteSubWin : _A_GGUI_PrefabSubWnd<GGUIMonoOboRitesSubWin>
{
    [Part] GGUIWndRitePanel subWin;

    RitesInfo? _rite;

    public void setData(RitesInfo info)
    {
        _rite = info;
        refresh();
    }

    public void refresh()
    {
        // Until the object exists and the level is usable, nothing is drawn and the rite is just
        // kept.
        if (_rite is { IsUsableLevel: true } && getGameObj() != null)
            subWin.setData(_rite);
    }

    protected override void _onShowWndQX() => refresh();

    /// <summary>
    /// Rolls back the node of the rites window, not just this panel.
    /// </summary>
    [Click] static void closeBtn() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeOboRites));
}
