/*
 * Lets the player choose materials for one piece of equipment and previews the result before
 * sending the request. Each choice, by a step in a cell or a quality tab, ends in ChoiceChanged,
 * which sums _chosenExp; Glide then moves _shownExp towards it frame by frame, and Preview draws
 * the stage for the shown amount. btnSelect sends the chosen counts, and the answer plays the
 * effects and starts again through setInfo.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_equip_up_new")]
public sealed class GGUIMonoHeroEquipUp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect, sfxParent;
    public GGUIMonoHeroEquipItem curDetail, nextDetail;
    public Slider sldExpCur, sldExpNext;
    public Label txtExpNext;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroEquipUpAttrItemNew> monoAttrGrid;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroEquipUpBagItem> monoBagGrid;

    /// <summary>Each chooses all materials of its quality.</summary>
    public List<TabEntry<EQualityType>> monoTabList = [];
    public GGUIMonoStrTip monoNumTip;
    public long sfxRefId, breakSfxRefId;

    /// <summary>How the preview glides: its seconds, how near is there, and its least step.</summary>
    public float smoothTime = 0.1f, animEndCheckValue = 0.1f, minSpeed = 0.05f;
}

/// <summary>Feeds materials to a piece of equipment. The preview glides after what the player has chosen.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroEquipUp : _A_GGUI_Wnd<GGUIMonoHeroEquipUp>
{
    /// <summary>A held button adds again and again. One tip counts on while no pause is longer than this.</summary>
    const double TipPause = 0.4;

    [Part] GGUIWndHeroEquipItem curDetail;
    [Part] GGUIWndHeroEquipItem nextDetail;
    [Part] Container<HeroEquipUpAttrShow, GGUIWndHeroEquipUpAttrItemNew> monoAttrGrid;
    [Part] Container<EquipMaterial, GGUIWndHeroEquipUpBagItem> monoBagGrid;
    [Part] FloatingTips<GGUIWndStrTip> monoNumTip;

    readonly Dictionary<EQualityType, GGUIWndCommonToggle> _tabs = [];
    HeroInfo _hero = null!;
    HeroEquipInfo _piece = null!;
    /// <summary>
    /// _chosenExp is the target, _shownExp what the preview displays now, and _speed the velocity
    /// SmoothDamp carries from frame to frame.
    /// </summary>
    double _shownExp, _chosenExp, _speed;
    GGUIWndStrTip? _tip;
    double _tipTime;
    long _tipExp;

    [Node("GQueueWndNodeHeroEquipUp", NeedAutoRemove = true)]
    public void setInfo(HeroInfo hero, HeroEquipInfo piece)
    {
        _hero = hero;
        _piece = piece;
        _shownExp = 0;
        _speed = 0;
        monoBagGrid.Show([.. piece.Materials.Select(static row => new EquipMaterial(row))]);
        foreach (var (quality, tab) in _tabs)
        {
            tab.setSelected(false);
            tab.wnd.Object.Active = monoBagGrid.Things.Any(material => material.Quality == quality);
        }
        curDetail.Show(piece, piece.Stage);
        ChoiceChanged();
        Preview();
    }

    public void _selectTab(EQualityType quality)
    {
        if (!_tabs.TryGetValue(quality, out var tab))
            return;
        tab.setSelected(!tab.isOn);
        foreach (var material in monoBagGrid.Things.Where(one => one.Quality == quality))
        {
            // Switching on takes the whole stock of each material of this quality, switching off
            // takes none. The tips follow within one pause, so amounts of 100 and 50 add up to
            // 150.
            material.UseCount = tab.isOn ? material.HasCount : 0;
            if (material.UseCount > 0)
                _showAddExpTips(material.Exp);
        }
        ChoiceChanged();
    }

    protected override void _onWndInitDoneQX()
    {
        monoBagGrid.Made += cell => cell.Stepped += Step;
        foreach (var entry in wnd.monoTabList)
            if (entry.monoTab is { } box)
                _tabs[entry.tabType] = Own(() => new GGUIWndCommonToggle(box) { onClickButton = _ => _selectTab(entry.tabType) });
    }

    protected override void _onShowWndQX() => scope.EveryFrame(Glide);

    void Step(EquipMaterial material, int step)
    {
        // Compared before the step is added: with five in stock, going from 4 to 5 counts up, and
        // only the next press shows the notice.
        if (step > 0 && material.UseCount == material.HasCount)
            CenterTip.Show("#1_hero_equip_all_select_tip", ZRGCommon.getItemName(EItemType.BAG_ITEM, material.Row.bag_item_id));
        else if (step > 0)
            _showAddExpTips(material.Row.add_exp);
        material.UseCount += step;
        _tabs.GetValueOrDefault(material.Quality)?.setSelected(material.UseCount == material.HasCount);
        ChoiceChanged();
    }

    void _showAddExpTips(long exp)
    {
        // Adds of 100 with 0.2 s between them read 100, 200, 300; after a pause of 0.5 s the count
        // begins again at 100 in a new tip.
        var goesOn = Time.Real - _tipTime < TipPause;
        _tipTime = Time.Real;
        _tipExp = goesOn ? _tipExp + exp : exp;
        if (!goesOn || _tip?.isShow != true)
            _tip = monoNumTip.Show();
        _tip?.setTipData(Text("#1_hero_equip_up_add_exp_tips", _tipExp));
    }

    void ChoiceChanged()
    {
        monoBagGrid.forceRefreshAllItem();
        _chosenExp = monoBagGrid.Things.Sum(static material => material.Exp);
        wnd.btnSelect.Grey(!monoBagGrid.Things.Any(static material => material.UseCount > 0));
    }

    void Glide()
    {
        if (_shownExp == _chosenExp)
            return;
        var step =
            QXMath.SmoothDamp(_shownExp, _chosenExp, ref _speed, wnd.smoothTime, double.PositiveInfinity, (float)Time.Delta) - _shownExp;
        // The least step counts per frame and keeps the slow end of the damping from crawling. At
        // the defaults it is 0.05, less than the 0.1 within which the value snaps, so it cannot
        // carry the value past the target.
        _shownExp += Math.Sign(step) * Math.Max(Math.Abs(step), wnd.minSpeed);
        // Snapping to the exact target is what lets the equality test above stop the glide.
        if (Math.Abs(_shownExp - _chosenExp) <= wnd.animEndCheckValue)
            _shownExp = _chosenExp;
        Preview();
    }

    void Preview()
    {
        var stage = GRefdataCoreMgr.instance.Strengthen(_piece.Slot, _piece.Stage, _shownExp);
        // At least 1, so a missing row or a need of zero cannot cause a division by zero below.
        var need = Math.Max(1, GRefdataCoreMgr.instance.GetHeroEquipUpRefObj(_piece.Slot, stage.Quality)?.NeedAt(stage.Level) ?? 0);
        nextDetail.Show(_piece, stage);
        monoAttrGrid.Show(HeroEquipUpAttrShow.Of(_piece, stage), keepsPlace: true);
        wnd.txtExpNext.Text = $"{(long)stage.Exp}/{need}";
        wnd.sldExpNext.Value = (float)(stage.Exp / need);
        // The bar of the present exp has a meaning only on the piece's own level: 30 of 120 fills
        // a quarter, and once the preview reaches another level it drops to zero.
        wnd.sldExpCur.Value = (stage.Quality, stage.Level) == (_piece.quality, _piece.level) ? (float)_piece.exp / need : 0;
    }

    [Click]
    void btnSelect()
    {
        List<Common_ItemInfo> costs =
        [
            .. from material in monoBagGrid.Things
            where material.UseCount > 0
            select new Common_ItemInfo((int)EItemType.BAG_ITEM, material.Row.bag_item_id, material.UseCount),
        ];
        if (costs.Count == 0)
            CenterTip.Show("#1_no_item_select_tip");
        else
            PlayerHeroComponent.instance.ReqStrengthEquip(_hero.id, _piece.Slot, costs);
    }

    [Listen(WinMsgType.ON_HERO_EQUIP_UP_RET)]
    void _onEquipChange(GS2GC_007_010_RetStrengthEquip answer)
    {
        // Goes before setInfo, since the rows still hold the promised rise; setInfo rebuilds the
        // preview with no added exp, and the rise is gone.
        monoAttrGrid.refreshAllItem((row, _) => row.showSfx(wnd.Transform));
        setInfo(_hero, _piece);
        if (answer.equipId != _piece.id)
            return;
        Shine(wnd.sfxRefId);
        // A rise in quality, say from 2 to 3, plays the second effect on top of the first.
        if (answer.oldQuality < (int)_piece.quality)
            Shine(wnd.breakSfxRefId);

        void Shine(long effect) => scope.playUISfx(effect, wnd.sfxParent, light => light.setParent(wnd.Transform));
    }
}
