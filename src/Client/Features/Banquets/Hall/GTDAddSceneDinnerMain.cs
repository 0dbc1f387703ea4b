/*
 * Switches the pavilions of the garden between lit and dark. They register by id with the position
 * manager when created and leave it when destroyed. Entering the scene, or a call with a new
 * count, then goes through the ids.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>A garden of pavilions, each lit while a banquet is held in it.</summary>
[View(ETDSceneType.DINNER_MAIN)]
public sealed partial class GTDAddSceneDinnerMain : _A_CmnLoadAdditionMainTDScene
{
    public static void _refreshMessagers(int count)
    {
        // Runs to the larger bound so that pavilions past the count are darkened, too: with 3
        // hosts and a maximum of 5, 1 to 3 are lit and 4 and 5 dark. Ids without a registered
        // pavilion are skipped.
        for (var id = 1; id <= Math.Max(count, General.dinner_other_messager_max); id++)
            TDDinnerBuildingPosMgr.instance.getBuildingPosMono(id)?.refreshDinnerShow(id <= count);
    }

    protected override void onSwitchEnterScene() => _refreshMessagers(Dinners.messengerList.Count);
}

public sealed class TDDinnerBuildingPosMgr : BuildingAnchors<TDDinnerBuildingPosMgr, int, TDDinnerBuildingPosTagMono>;

/// <summary>Marks where the hosts of a pavilion are named.</summary>
[TemplateComponent]
public sealed class TDDinnerBuildingPosTagMono : Behaviour
{
    /// <summary>From 1.</summary>
    [Field] public int id;

    [Field] public List<SceneObject> hasDinnerShow = [], hasDinnerHide = [];

    public void refreshDinnerShow(bool hasDinner)
    {
        hasDinnerShow.ShowIf(hasDinner);
        hasDinnerHide.ShowIf(!hasDinner);
    }

    protected override void OnCreate() => TDDinnerBuildingPosMgr.instance.regBuilding(id, this);
    protected override void OnDestroy() => TDDinnerBuildingPosMgr.instance.unregBuilding(id);
}
