/*
 * Cell of a material list that strengthens equipment: it shows how many the player owns and has
 * chosen, and turns taps or a held button into steps of +1 or -1. The cell doesn't change the
 * count itself: Step raises Stepped, a subscriber sets UseCount, and the cell then reads it back
 * to decide whether a held button may go on.
 */
namespace Client.Features.Heroes;

/// <summary>Something in the bag that strengthens equipment, and how many of it the player has chosen.</summary>
public sealed class EquipMaterial(HeroEquipBookRefObj row)
{
    public HeroEquipBookRefObj Row => row;
    /// <summary>
    /// Read once, when the object is made, so a later change in the bag needs a new EquipMaterial.
    /// </summary>
    public long HasCount { get; } = ZRGCommon.getItemCount(EItemType.BAG_ITEM, row.bag_item_id);
    /// <summary>
    /// Out-of-range values are clamped, not refused: with HasCount 3, setting 4 keeps 3 and setting
    /// -1 keeps 0.
    /// </summary>
    public long UseCount { get; set => field = Math.Clamp(value, 0, HasCount); }
    public EQualityType Quality => ZRGCommon.getItemQuality(EItemType.BAG_ITEM, row.bag_item_id);
    public long Exp => UseCount * row.add_exp;
}

public sealed class GGUIMonoHeroEquipUpBagItem : _TKVCNVMonoGridItem
{
    public Image icon, icon_bg;
    public Label txtCount;
    public SceneObject btnAddClick, btnDelClick;
    public List<SceneObject> unSelectHideGoList = [];
    public ClipPlayer animation;
}

/// <summary>A material with a button for one more and one less; a button that is held repeats.</summary>
[Window]
public sealed partial class GGUIWndHeroEquipUpBagItem : ListCell<EquipMaterial, GGUIMonoHeroEquipUpBagItem>
{
    const double RepeatSeconds = 0.05;

    Scope? _holding;

    public event Action<EquipMaterial, int>? Stepped;

    protected override void Show(EquipMaterial material)
    {
        wnd.icon.Show(ZRGCommon.getItemIcon(EItemType.BAG_ITEM, material.Row.bag_item_id));
        wnd.icon_bg.Show(GRefdataCoreMgr.instance.getQuality(EQualityClass.BAG_ITEM, material.Quality)?.icon_picture);
        wnd.txtCount.Text = material.UseCount == 0 ? $"{material.HasCount}" : $"{material.UseCount}/{material.HasCount}";
        wnd.unSelectHideGoList.ShowIf(material.UseCount > 0);
    }

    protected override void _onWndInitDone()
    {
        foreach (var (button, step) in new[] { (wnd.btnAddClick, 1), (wnd.btnDelClick, -1) })
        {
            OnClick(button, () => Step(step));
            OnPress(button, (_, _) => _holding?.End());
            OnHold(button, () =>
            {
                // The repeat gets a scope of its own, so it can be ended without ending the
                // cell's.
                _holding = scope.Inner();
                _holding.Every(RepeatSeconds, () => Step(step));
            });
        }
    }

    void Step(int step)
    {
        Stepped?.Invoke(Data, step);
        if (!wnd.animation.IsPlaying)
            wnd.animation.Play();
        // Read after Stepped, so it sees the new count; at either end another step would change
        // nothing.
        if (Data.UseCount == 0 || Data.UseCount == Data.HasCount)
            _holding?.End();
    }
}
