/*
 * Lets the player type a name for one consort, checks it and sends it off. setInfo keeps the
 * consort and fills the window, with the price or the free look as IsFree decides. A click on the
 * rename button then runs the checks one after the other, and only a name that passes them all
 * leads to a request.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_info_story_name_set")]
public sealed class GGUIMonoConsortChangeCallName : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRename;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtName, texItemNum, texInputTips;
    public Image imgItemIcon;
    public InputField newName;
    public List<SceneObject> freeShow = [], freeHide = [];
}

/// <summary>What the player calls a consort. The first name is free.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortChangeCallName : _A_GGUI_Wnd<GGUIMonoConsortChangeCallName>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    ConsortInfo _consort = null!;

    /// <summary>
    /// An empty CallName means that none has been set, so both the look of the window and the check
    /// of the cost hang on it.
    /// </summary>
    bool IsFree => _consort.CallName == "";

    [Node("GQueueAddNodeConsortChangeCallName")]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        wnd.txtName.ShowName(consortInfo.getName());
        // Without the general row neither limits nor cost are known; the consort's name is shown
        // by then, the rest is left as it is.
        if (GRefdataCoreMgr.instance.general is not { consort_change_call_name_cost: var cost } general)
            return;
        wnd.texInputTips.Say("#1_consort_story_name_set", general.consort_call_name_min_length, general.consort_call_name_max_length);
        wnd.texItemNum.Text = $"{cost.count}";
        wnd.imgItemIcon.Show(ZRGCommon.getItemIcon(cost.item!.itemType, cost.item.itemId));
        wnd.freeShow.ShowIf(IsFree);
        wnd.freeHide.ShowIf(!IsFree);
        wnd.newName.Text = consortInfo.showCallName;
    }

    /// <summary>
    /// Reads _consort, so setInfo has to come first.
    /// </summary>
    protected override void _onShowWndQX() => monoTdShow.showWnd(_consort.consortRefObj.td_show, _consort.consortRefObj.bg_prefab);

    [Click]
    void btnRename()
    {
        if (GRefdataCoreMgr.instance.general is not { } general)
            return;
        var name = wnd.newName.Text;
        // The first check that fails ends the chain, so one click gives one tip. The length check
        // and isItemEnough are asked to tell the player themselves, which is why no tip is added
        // for them here. The cost comes last and is skipped for a free name.
        var judge = CharacterDetermineMgr.instance;
        if (name == "")
            CenterTip.Show("#1_input_empty");
        else if (name == _consort.showCallName)
            CenterTip.Show("#1_name_repeat");
        else if (!judge.isSuitableLength(name, general.consort_call_name_min_length, general.consort_call_name_max_length, popTip: true))
            return;
        else if (name.Trim(' ') != name)
            CenterTip.Show("#1_name_cannot_contain_spaces");
        else if (judge.isPlayerNameIllegal(name) || name.checkSpecialCharacter())
            CenterTip.Show("#1_name_illegal");
        else if (IsFree || ZRGCommon.isItemEnough(general.consort_change_call_name_cost, popNotEnough: true))
            CloseWhenGood(() => PlayerConsortComponent.instance.ReqSetCallName_008_007(_consort.id, name));
    }
}
