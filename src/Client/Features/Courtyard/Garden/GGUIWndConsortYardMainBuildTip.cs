/*
 * Asks for confirmation before a place is built. Opening the node passes the place id to setData,
 * which looks up the row, names the specialities that are lacking and greys their icons.
 * Confirming sends the request and closes at once; the outcome reaches other windows later through
 * the site-build message.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_main_build_tip")]
public sealed class GGUIMonoConsortYardMainBuildTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnBuilding;
    public Label txtTips, txtRemainTimes;
    public List<ConsortSpecMono> monoSpecList = [];
}

/// <summary>Asks before a place is built, and warns of specialities that none of the player's consorts has.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardMainBuildTip : _A_GGUI_Wnd<GGUIMonoConsortYardMainBuildTip>
{
    public long placeId { get; private set; }

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Node("GQueueConsortYardMainBuildTip", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(long id)
    {
        placeId = id;
        if (GGUIWndSubConsortYardPlace.Find(id) is not { } row)
            return;
        if (_getUnhaveSpec(row) is [_, ..] missing)
            wnd.txtTips.Say("#1_consort_yard_building_site_none_tips", Listed(missing), Text(row.name));
        else
            wnd.txtTips.Say("#1_consort_yard_building_site", Text(row.name));
        GGUIWndSubConsortYardPlace.ShowSpecs(wnd.monoSpecList, row);
        // Relies on ShowSpecs having filled the icons in the order of type_list, and uses the ids
        // in that list directly as speciality ids.
        foreach (var (spec, specId) in wnd.monoSpecList.Zip(row.type_list))
            spec.imgSpec.Grey(!HasSpec(specId));
        wnd.txtRemainTimes.Text = $"{PlayerConsortCourtyardComponent.instance.canBuildingTimes}";
    }

    static bool HasSpec(long specId) => PlayerConsortComponent.instance.countConsort(one => one.consortRefObj.spec_id == specId) > 0;

    /// <summary>
    /// Goes from type to speciality to name, and drops ids that lack a row in either table. If the
    /// types lead to specialities 1, 2 and 3 and the consorts cover 1 and 3, only the name of 2 is
    /// returned.
    /// </summary>
    static List<string> _getUnhaveSpec(ConsortYardPlaceRefObj row) =>
    [
        .. from id in row.type_list
        let type = Tables.consortYardTypeRefCore.getRef(id) where type != null && !HasSpec(type.spec_id)
        let spec = Tables.consortSpecRefCore.getRef(type.spec_id) where spec != null
        select Text(spec.name),
    ];

    [Click]
    void btnBuilding()
    {
        // The id is 0 until setData has run, and there is nothing to build then.
        if (placeId == 0)
            return;
        PlayerConsortCourtyardComponent.instance.reqBuildPlace(placeId);
        _doQuitNode();
    }
}
