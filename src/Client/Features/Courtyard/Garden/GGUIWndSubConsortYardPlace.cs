/*
 * Draws one place with its name, specialities and built state. Rows come in by three ways, by id,
 * directly from the main window, or from the list container through IShows, and all end in
 * setPlaceData. The lookup and the speciality icons are shared with the build confirmation, which
 * the build button opens with the stored id.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

public sealed class GGUIMonoSubConsortYardPlace : _A_GGUI_BasicUIWndMono
{
    public Label txtName;
    public Image? imgPlaceBg;
    public List<ConsortSpecMono> monoSpecList = [];
    public SceneObject btnBuild;
    public SceneObject? btnNotBuilding, btnBuilded;

    /// <summary>Seen once it is built, and until then.</summary>
    public List<SceneObject> goBuildingList = [], goUnBuildingList = [];
}

/// <summary>A place with the specialities that it asks for, built or not.</summary>
[Window]
public sealed partial class GGUIWndSubConsortYardPlace : _A_GGUI_SubWnd<GGUIMonoSubConsortYardPlace>, IShows<ConsortYardPlaceRefObj>
{
    public long placeId { get; private set; }

    public void setPlaceId(long id)
    {
        placeId = id;
        setPlaceData(Find(id));
    }

    /// <summary>
    /// The built state is read once and not followed, so the owner must call this again after a
    /// build. Null leaves the former content as it was.
    /// </summary>
    public void setPlaceData(ConsortYardPlaceRefObj? row)
    {
        if (row == null)
            return;
        placeId = row.id;
        var isBuilt = PlayerConsortCourtyardComponent.instance.isBuildedPlace(row.id);
        wnd.txtName.Say(row.name);
        wnd.imgPlaceBg.Show(row.spt_bg);
        ShowSpecs(wnd.monoSpecList, row);
        wnd.btnBuild.Active = !isBuilt;
        wnd.btnNotBuilding?.Active = !isBuilt;
        wnd.btnBuilded?.Active = isBuilt;
        wnd.goUnBuildingList.ShowIf(!isBuilt);
        wnd.goBuildingList.ShowIf(isBuilt);
    }

    /// <summary>
    /// The way in for the container, which knows its cells by the row type alone.
    /// </summary>
    void IShows<ConsortYardPlaceRefObj>.Show(ConsortYardPlaceRefObj data) => setPlaceData(data);

    internal static ConsortYardPlaceRefObj? Find(long id) =>
        GRefdataCoreMgr.instance.consortYardPlaceRefCore.Expect(id, "庭院建筑数据不存在， ID : ");

    /// <summary>The types of activities have the ids of their specialities.</summary>
    internal static void ShowSpecs(List<ConsortSpecMono> specs, ConsortYardPlaceRefObj row)
    {
        // Runs over the icons, not the types, so that spare icons are emptied. With types [3, 5]
        // and three icons, the third gets id 0; having no row, it shows no sprite and an empty
        // name. Types beyond the last icon are not shown.
        foreach (var (index, spec) in specs.Index())
        {
            var shown = GRefdataCoreMgr.instance.consortSpecRefCore.getRef(row.type_list.ElementAtOrDefault(index));
            spec.imgSpec.Show(shown?.spec_spt);
            spec.txtSpec.Say(shown?.name ?? "");
        }
    }

    [Click] void btnBuild() => new GQueueConsortYardMainBuildTip(placeId).Open();
}

public sealed class GGUIMonoConsortYardSiteListContainer : _TKVCNVMonoContainerWnd<GGUIMonoSubConsortYardPlace>;

[Window]
public sealed partial class GGUIWndConsortYardSiteListContainer : Container<ConsortYardPlaceRefObj, GGUIWndSubConsortYardPlace>;
