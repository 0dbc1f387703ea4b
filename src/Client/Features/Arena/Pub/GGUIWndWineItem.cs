/*
 * Draws one wine, or its empty place, wherever a window needs one. setItemId takes a wine's record
 * and setItem only its row; both end in setInfo, which fills the labels and pictures and calls
 * Glow for the effect. The effect and the tool tip each live in an inner scope that is ended
 * before the next one begins, so an item can be filled again at any time. The tool tip is a window
 * that holds such an item itself, built from nothing but the wine's id.
 */
namespace Client.Features.Arena;

public sealed class GGUIMonoWineItem : _TKVCNVMonoGridItem
{
    public SceneObject? clickBtn, goNew;
    public Image? icon, iconQuality;
    public Label? txtQuality, txtName, txtDesc;
    public bool isShowEffect = true;

    /// <summary>Whether it tells of its wine while it is held, on which side, and how far off.</summary>
    public bool ShowToolTip, ShowToDown;
    public float interval;
}

/// <summary>One wine, glowing in the colour of its quality; or the empty place of one.</summary>
[Window]
public sealed partial class GGUIWndWineItem : _A_GGUI_GridItem_SWnd<GGUIMonoWineItem>, IShows<Common_WineInfo>
{
    /// <summary>The effects are drawn for a bottle of that size.</summary>
    const float GlowSize = 190;

    ArenaWineRefObj? _row;
    Scope? _glow, _hold;

    /// <summary>
    /// Set by setItemId and cleared on hiding. setItem leaves it as it was, so an item filled by a
    /// row alone gives its clickDelegate no record to read.
    /// </summary>
    public Common_WineInfo? info { get; private set; }
    public Action<GGUIWndWineItem>? clickDelegate { get; set; }

    /// <summary>Stands for a wine of that kind which the player doesn't own.</summary>
    public static Common_WineInfo Kind(long wineId) => new() { wineId = (int)wineId };

    public static QualityRefObj? QualityOf(ArenaWineRefObj? wine) =>
        wine == null ? null : GRefdataCoreMgr.instance.getQuality(EQualityClass.WINE, wine.wine_quality);

    public void Show(Common_WineInfo wine) => setItemId(wine);
    public void setItem(ArenaWineRefObj? row) => setInfo(row, isNew: false);

    public void setItemId(Common_WineInfo? record)
    {
        info = record;
        // A null record looks up id 0 and is a normal empty place. Only a record whose id has no
        // row is logged, and it is then drawn as empty though info keeps it.
        var row = GRefdataCoreMgr.instance.arenaWineRefCore.getRef(record?.wineId ?? 0);
        if (record != null && row == null)
            Log.Error($"there is no wine {record.wineId}");
        setInfo(row, record?.isNew == true);
    }

    protected override void _onWndInitDone()
    {
        // Decided once, at initialisation: an item that explains itself while held doesn't call
        // clickDelegate.
        if (wnd.ShowToolTip)
            OnPeek(wnd.clickBtn, Explain);
        else
            OnClick(wnd.clickBtn, () => clickDelegate?.Invoke(this));
    }

    /// <summary>
    /// The item may have been filled while its scope was ended, when Glow gives up; showing it
    /// makes up for that.
    /// </summary>
    protected override void _onShowWnd() => Glow();
    protected override void _onHideWnd() => info = null;

    /// <summary>
    /// A null row blanks the texts and hides the mark and the quality, so nothing remains of the
    /// wine shown before.
    /// </summary>
    void setInfo(ArenaWineRefObj? row, bool isNew)
    {
        _row = row;
        var quality = QualityOf(row);
        wnd.icon.Show(row?.spt_icon);
        wnd.txtQuality.Say(quality?.desc ?? "");
        wnd.txtName.Say(row?.wine_name ?? "");
        wnd.txtDesc?.Text = row?.getDesc() ?? "";
        wnd.goNew?.Active = isNew && row != null;
        wnd.iconQuality?.Object.Active = quality != null;
        if (quality != null)
            KVCNVCommon.setUIObjColor(wnd.iconQuality, quality.bg_color.ToColor());
        Glow();
    }

    void Glow()
    {
        // Ends the former effect before any test, so that an item which now has none to show loses
        // the old one too.
        _glow?.End();
        if (_row is not { sfx_id: not 0 } row || !wnd.isShowEffect || wnd.icon == null || scope.IsEnded)
            return;
        _glow = scope.Inner();
        _glow.playUISfx(row.sfx_id, wnd.icon.Object.Parent, glow =>
        {
            glow.sfxMono!.Transform.SiblingIndex = wnd.icon.Transform.SiblingIndex;
            // An icon 95 wide gives 95 / 190 = 0.5, so the effect shrinks with the bottle.
            glow.sfxMono.Transform.LocalScale = new(wnd.icon.Object.Rect.Width / GlowSize);
            glow.sfxMono.Object.GetInChildren<Image>().FirstOrDefault().Show(row.spt_bgk);
        });
    }

    /// <summary>
    /// Called with true when the hold begins and false when it ends. Ending _hold closes the tool
    /// tip, which was opened for that scope; an empty place opens none.
    /// </summary>
    void Explain(bool isHeld)
    {
        _hold?.End();
        if (!isHeld || info == null)
            return;
        _hold = scope.Inner();
        new GQueueWineItemToolTip(info.wineId, wnd.Object.Rect, wnd.ShowToDown, wnd.interval).OpenFor(_hold);
    }
}

[Binding("gui/game_gui.qpk", "win_arena_wine_tool_tip")]
public sealed class GGUIMonoWineItemToolTip : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoWineItem monoItem;
    public UIRect transRoot;
}

/// <summary>Tells of a wine as long as it is held.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndWineItemToolTip : _A_GGUI_Wnd<GGUIMonoWineItemToolTip>
{
    [Part] GGUIWndWineItem monoItem;

    [Node("GQueueWineItemToolTip")]
    public void setInfo(long itemId, UIRect? rectTransform, bool showToDown, float interval)
    {
        // Only the id is passed on, so a record is made up for it; its isNew stays false and no
        // mark appears.
        monoItem.setItemId(GGUIWndWineItem.Kind(itemId));
        // Without a rectangle to stand beside, the tip stays where its layout puts it.
        if (rectTransform.Exists())
            wnd.transRoot.PlaceBeside(rectTransform, interval, showToDown);
    }

    public void moveTransformToLast() => UILayers.Raise(wnd.Object, wnd.additionLayer);
}
