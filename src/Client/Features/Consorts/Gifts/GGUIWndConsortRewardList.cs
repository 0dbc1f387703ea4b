/*
 * Shows the catalogue of consort gifts and animates a gift on its way to the consort's picture.
 * Offer remembers the clicked cell and opens a dialog, whose callback sends the gift. The answer
 * reaches Fly, which plays the cell's effect, then the moving spark, then the hit with the gain.
 * The intimacy label is updated apart from this by FollowIntimacy, after a delay of its own.
 */
using Client.Features.Bag;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_largess")]
public sealed class GGUIMonoConsortRewardItemList : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortRewardItem> monoConsortRewardItemGrid;
    public SceneObject btnReturn, SfxHitParent;
    public Image imgHead;
    public Label txtIntimacy, txtIntimacyAddition;
    public ClipPlayer animation;
    public long sfxMoveRefId, sfxHitRefId;

    /// <summary>Milliseconds that the gift flies, and until the number follows.</summary>
    public long sfxMoveTime, txtIntimacyAdditionTime;
}

/// <summary>Every gift that there is, held or not. One that is given flies to the consort.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortRewardList : _A_GGUI_Wnd<GGUIMonoConsortRewardItemList>
{
    [Part] Container<BagItem, GGUIWndConsortRewardItem> monoConsortRewardItemGrid;

    ConsortInfo _consort = null!;
    /// <summary>
    /// The cell from which Fly starts. It is null until a gift is offered and again after a
    /// landing, and an answer that comes then plays nothing.
    /// </summary>
    GGUIWndConsortRewardItem? _given;
    Scope? _flight;

    [Node("GQueueConsortRewardList", Type = EZRUIQueueNodeType.ADDITION)]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        _given = null;
        wnd.animation.Object.Active = false;
        wnd.imgHead.Show(consortInfo.getHeadIcon());
        ShowIntimacy();
        Refresh();
    }

    /// <summary>
    /// Goes through the table and not the bag, so a gift that isn't held still gets a row, with a
    /// BagItem made from its reference data. Rows marked is_hide are left out.
    /// </summary>
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void Refresh() =>
        monoConsortRewardItemGrid.Show(
            from row in GRefdataCoreMgr.instance.bagItemForConsortCore.makeNewAllRefList()
            where !row.is_hide
            select PlayerBagComponent.instance.GetItem(row.id) ?? new BagItem(GRefdataCoreMgr.instance.bagItemCore.getRef(row.id)!),
            keepsPlace: true);

    void ShowIntimacy() => wnd.txtIntimacy.Say("#1_consort_intimacy", _consort.Intimacy);

    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    async Task FollowIntimacy()
    {
        // The field is in milliseconds, so 1500 waits 1.5 seconds. Intimacy is read after the
        // wait, so when changes overlap each writes the value current at that time.
        await scope.Wait(wnd.txtIntimacyAdditionTime / 1000.0);
        ShowIntimacy();
    }

    [Click(nameof(monoConsortRewardItemGrid))]
    void Offer(BagItem item)
    {
        // Gifts that aren't held can be clicked too, so at least one is required before the dialog
        // opens.
        if (!ZRGCommon.isItemEnough(EItemType.BAG_ITEM, item.itemId, 1, popNotEnough: true))
            return;
        // Kept before the dialog opens, because Fly takes its starting point from this field and
        // not from the answer.
        _given = monoConsortRewardItemGrid.getItemWnd(monoConsortRewardItemGrid.IndexOf(item));
        new GQueueAddNodeUseItem(item, GRefdataCoreMgr.instance.general?.common_batch_use_limit ?? 0,
            (gift, count) => PlayerBagComponent.instance.useItemForConsort(_consort.id, gift, count), item.MostAtOnce(), true).Open();
    }

    [Listen(WinMsgType.ON_BAG_ITEM_USE_CONSORT)]
    void Fly(GS2GC_006_004_RetBagItemConsortAttr answer)
    {
        // Stops the running flight even if no new one can start. Since _given is cleared only on
        // landing, an answer that comes in mid-flight starts again from the remembered cell.
        _flight?.End();
        if (_given is not { } cell)
            return;
        var flight = scope.Inner();
        _flight = flight;
        // The flight hangs on the end of the cell's own effect. If the cell has no effect, the
        // callback doesn't come, and neither spark nor gain is shown.
        cell.playerSfx(flight, () => flight.Run(async () =>
        {
            // One length serves both the move and the wait: 800 becomes 0.8 seconds. The hit is
            // timed by the wait, not by the arrival of the spark.
            var seconds = wnd.sfxMoveTime / 1000f;
            flight.playUISfx(wnd.sfxMoveRefId, wnd.SfxHitParent, spark =>
            {
                // Without a transform only the movement is dropped; the wait, the hit and the gain
                // still follow.
                if (spark.sfxMono?.Transform is not { } moved)
                    return;
                moved.Position = cell.wnd.SfxParent.Transform.Position;
                Tween.Move(moved, wnd.SfxHitParent.Transform.Position, seconds).In(flight);
            });
            await flight.Wait(seconds);
            flight.playUISfx(wnd.sfxHitRefId, wnd.SfxHitParent);
            _given = null;
            // setInfo has switched this object off, so it is switched on and given its text before
            // the clip plays.
            wnd.animation.Object.Active = true;
            wnd.txtIntimacyAddition.Say(GainOf(answer.effectType), answer.addValue);
            wnd.animation.Play();
        }));
    }

    /// <summary>
    /// Intimacy has no case of its own and shares the default with types not named here, so a new
    /// effect type would be announced as intimacy until it gets a case.
    /// </summary>
    static string GainOf(EConsortEffectType type) => type switch
    {
        EConsortEffectType.ADD_CHARM => "#1_consort_info_gift_use_charm",
        EConsortEffectType.ADD_EXP => "#1_consort_exp_add",
        _ => "#1_consort_intimacy_add"
    };
}

public sealed class GGUIMonoConsortRewardItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtDesc, txtCount;
    public Image imgFrame, attrIcon;
    public SceneObject btnClick, SfxParent;
    public long sfxRefId;
}

[Window]
public sealed partial class GGUIWndConsortRewardItem : ListCell<BagItem, GGUIMonoConsortRewardItem>
{
    /// <summary>Plays the effect of a gift and then calls back; without an effect it doesn't call.</summary>
    public void playerSfx(Scope during, Action playComplete)
    {
        if (wnd.sfxRefId > 0)
            during.playUISfx(wnd.sfxRefId, wnd.SfxParent, playComplete: playComplete);
    }

    protected override void Show(BagItem item)
    {
        wnd.txtName.Say(item.itemRefObj.item_name);
        wnd.txtDesc.Say(item.itemRefObj.item_desc);
        wnd.txtCount.Text = $"{item.count}";
        wnd.imgFrame.Show(ZRGCommon.getItemQualityIconBgk(EItemType.BAG_ITEM, item.quality));
        wnd.attrIcon.Show(item.itemRefObj.spt_icon);
    }
}
