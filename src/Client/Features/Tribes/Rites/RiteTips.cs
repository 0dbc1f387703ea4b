/*
 * Fills two signs that hang over places in the scene. The miracle sign keeps the row it was given
 * and shows as unlocked once PlayerMiracleComponent has an entry for that id, while the altar sign
 * asks RitesComponent whether the opening condition holds. Both read that state only when
 * _onShowWndQX runs, so a later change stays unseen until it runs again.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

public enum GGUIMiracleTipInfoState { NONE, UNLOCK, LOCK }

[Binding("gui/game_gui.qpk", "miracle_building_tip")]
public sealed class GGUIMonoMiracleTipInfo : GGUIMonoCommonTDFollower
{
    public Label txtMiracleName;
    public List<StateShow<GGUIMiracleTipInfoState>> listShowData = [];
}

/// <summary>The sign over the place of a miracle.</summary>
public sealed class GGUIWndMiracleTipInfo(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoMiracleTipInfo>(assetPathInfo, parent)
{
    MiracleRefObj? _miracle;

    public void setShowData(MiracleRefObj miracleRef, Transform? followTarget)
    {
        // Stored before anything is shown, because _onShowWndQX leaves the sign as it is while
        // this is null.
        _miracle = miracleRef;
        setShowData(followTarget);
        _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        if (!isLoaded || _miracle == null)
            return;
        wnd.txtMiracleName.Say(_miracle.name);
        wnd.listShowData.Show(
            PlayerMiracleComponent.instance.getMiracleInfo(_miracle.id) == null
                ? GGUIMiracleTipInfoState.LOCK
                : GGUIMiracleTipInfoState.UNLOCK);
    }
}

[Binding("gui/game_gui.qpk", "rite_building_tip")]
public sealed class GGUIMonoOboRitesTipInfo : GGUIMonoCommonTDFollower
{
    public List<SceneObject> listShowData = [];
}

/// <summary>The sign over the altar.</summary>
public sealed class GGUIWndOboRitesTipInfo(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoOboRitesTipInfo>(assetPathInfo, parent)
{
    protected override void _onShowWndQX() => wnd.listShowData.ShowIf(RitesComponent.instance.checkOboRiteUnLock());
}
