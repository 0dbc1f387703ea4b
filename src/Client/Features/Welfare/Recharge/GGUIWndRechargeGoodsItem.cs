/*
 * Draws one goods item: price, crystals, VIP experience and a bonus that differs between the first
 * purchase and later ones. The owner sets onClickItem and calls setInfo, and the bonus is drawn
 * again at each show and whenever a purchase record changes.
 */
namespace Client.Features.Welfare;

public sealed class GGUIMonoRechargeGoodsItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClick;
    public Label texMoneyNum, texCrystalNum, texAdditionExp, texNormalAdditionCrystalNum, texFirstAdditionCrystalNum;
    public List<SceneObject> goNormalShowList = [], goFirstShowList = [];
}

/// <summary>A heap of crystals, with the bonus of the first purchase or of the later ones.</summary>
[Window]
public sealed partial class GGUIWndRechargeGoodsItem : _A_GGUI_SubWnd<GGUIMonoRechargeGoodsItem>
{
    /// <summary>
    /// Starts as a blank row, so that a show or a message before setInfo finds an object and not
    /// null.
    /// </summary>
    PHPGoodsRefObj _goods = new();

    public Action<PHPGoodsRefObj>? onClickItem { get; set; }

    public void setInfo(PHPGoodsRefObj goods)
    {
        _goods = goods;
        wnd.texMoneyNum.Say("#1welfare_price_${0:F2}", goods.show_price);
        wnd.texCrystalNum.Text = $"{goods.gem_count}";
        wnd.texAdditionExp.Say("#1welfare_vip_+{0}", goods.vip_exp);
        ShowBonus();
    }

    protected override void _onShowWnd() => ShowBonus();

    [Listen(WinMsgType.ON_RECHARGE_TIMES_RECORD_CHANGE)]
    void ShowBonus()
    {
        var isFirst = PlayerRechargeComponent.instance.getGoodsBoughtTimes(_goods.id) == 0;
        wnd.goFirstShowList.ShowIf(isFirst);
        wnd.goNormalShowList.ShowIf(!isFirst);
        // The first bonus is the sum of the item counts, so 60 and 40 give 100, while later ones
        // take a single number from the row. Label and key must change together with it.
        var (label, key, bonus) = isFirst
            ? (wnd.texFirstAdditionCrystalNum, "#1_recharge_double_num", _goods.first_recharge_item_list.Sum(static item => item.count))
            : (wnd.texNormalAdditionCrystalNum, "#1_recharge_extra_num", _goods.extra_gem_count);
        // A bonus of 0 hides the label, though its show list stays on.
        label.Object.Active = bonus > 0;
        label.Say(key, bonus);
    }

    [Click] void btnClick() => onClickItem?.Invoke(_goods);
}
