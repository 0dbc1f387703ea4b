/*
 * Shows one miracle and sends the requests to unlock or upgrade it. setShowData sets the row that
 * a redraw starts from; _refreshWnd then runs again when the player's miracles or bag change, and
 * rebuilds the view from current data. The buttons look the miracle up afresh and change nothing
 * themselves: the view follows when PlayerMiracleComponent reports the change. EffectAt also
 * serves the miracle list and the rite panel.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

public enum GGUIMiracleInfoWndState { NONE, UNLOCK, LEVEL_MAX, LOCK, NOT_YET }

[Binding("gui/game_gui.qpk", "win_miracle_info")]
public sealed class GGUIMonoMiracleInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnUpgrade, btnUnlock;
    public Image imgMiracleIcon;
    public Label txtMiracleName, txtMiracleDesc, txtMiracleEffectName, txtCurLvl, txtCurEffect, txtCurEffectCount, txtNextLvl,
        txtNextEffect, txtNextEffectCount, txtNotYet;
    public GGUIMonoCommonCostItemGrid monoUpgradeCostItems;
    public GGUIMonoCommonCostItem monoUnlockCostItem;
    public List<StateShow<GGUIMiracleInfoWndState>> stateData = [];
}

/// <summary>One miracle at its level and the next, and what either costs.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndMiracleInfo : _A_GGUI_Wnd<GGUIMonoMiracleInfo>
{
    [Part] GGUIWndCommonCostItemGrid monoUpgradeCostItems;
    [Part] GGUIWndCommonCostItem monoUnlockCostItem;

    /// <summary>
    /// Null until setShowData, which must therefore run before any redraw or click.
    /// </summary>
    MiracleRefObj _row = null!;

    static PlayerMiracleComponent Miracles => PlayerMiracleComponent.instance;

    [Node("GQueueAddNodeMiracleInfo", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true)]
    public void setShowData(MiracleRefObj miracleRef)
    {
        _row = miracleRef;
        _refreshWnd();
    }

    protected override void _onShowWndQX() => Miracles.Follow(scope, _refreshWnd);

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _refreshWnd()
    {
        // A miracle not yet owned is shown as if it were at level 1, so levels 1 and 2 are
        // described. One at level 3 gives 3 and 4; at the top level, next is null and its cost
        // list is empty.
        var own = Miracles.getMiracleInfo(_row.id);
        var now = _row.getLevelRefObj(own?.level ?? 1);
        var next = _row.getLevelRefObj((own?.level ?? 1) + 1);
        wnd.stateData.Show(StateOf(own));
        wnd.txtNotYet.Text = RitesComponent.Opening?.getUnlockTip() ?? "";
        wnd.imgMiracleIcon.Show(_row.mini_view);
        wnd.txtMiracleName.Say(_row.name);
        wnd.txtMiracleDesc.Say(_row.desc);
        wnd.txtMiracleEffectName.Say("#1_miracle_effect_name", _row.effect_name);
        monoUnlockCostItem.setItemInfo(_row.unlock_item);
        monoUpgradeCostItems.showItemList(next?.cost_item_list ?? []);
        Describe(now, "#1_miracle_cur_level", wnd.txtCurLvl, wnd.txtCurEffect, wnd.txtCurEffectCount);
        Describe(next, "#1_miracle_next_level", wnd.txtNextLvl, wnd.txtNextEffect, wnd.txtNextEffectCount);
    }

    static GGUIMiracleInfoWndState StateOf(MiracleInfo? own)
    {
        // Comes first, so even an owned miracle shows NOT_YET while the rites are locked.
        if (!RitesComponent.instance.checkOboRiteUnLock())
            return GGUIMiracleInfoWndState.NOT_YET;
        if (own == null)
            return GGUIMiracleInfoWndState.LOCK;
        return own.isLevelMax ? GGUIMiracleInfoWndState.LEVEL_MAX : GGUIMiracleInfoWndState.UNLOCK;
    }

    void Describe(MiracleLevelRefObj? level, string key, Label title, Label effect, Label count)
    {
        // With no next level, its labels keep the text they had.
        if (level == null)
            return;
        title.Say(key, level.level);
        effect.Say("#1_miracle_effect_desc", _row.EffectAt(level));
        count.Say("#1_miracle_effect_count", level.chance_per_day);
    }

    [Click]
    void btnUpgrade()
    {
        // Stops both for a miracle that isn't owned and for one at its top level. The cost checked
        // below is that of the level to be reached, which is also the level requested.
        if (Miracles.getMiracleInfo(_row.id)?.nextLevelRefObj is not { } next)
            return;
        if (ZRGCommon.isItemEnough(next.cost_item_list))
            Miracles.reqUpgradeMiracle(_row.id, next.level);
        else
            CenterTip.Show("#1_miracle_upgrade_cost_not_enough");
    }

    [Click]
    void btnUnlock()
    {
        if (Miracles.getMiracleInfo(_row.id) != null)
            return;
        if (ZRGCommon.isItemEnough(_row.unlock_item))
            Miracles.reqUnlockMiracle(_row.id);
        else
            CenterTip.Show("#1_miracle_unlock_cost_not_enough");
    }
}

static class MiracleWords
{
    /// <summary>
    /// Without a level the text is still formatted, only with no parameters.
    /// </summary>
    public static string EffectAt(this MiracleRefObj miracle, MiracleLevelRefObj? level) =>
        Text(miracle.effect_desc, [.. level?.effect_desc_params ?? []]);
}
