namespace Client.Features.Heroes;

/// <summary>One attribute of a piece: what it is, what it would be, or what only a higher quality brings.</summary>
public sealed record HeroEquipUpAttrShow(HeroAttrAmount Amount, long curValue, bool isNew = false, bool islock = false)
{
    /// <summary>The last level of the quality; each one above opens a part of what is locked.</summary>
    public int LevelBefore { get; init; }

    public bool isUp => !islock && Amount.Value > curValue;

    public AttrLine Line => (Amount.Basic != EBasicAttr.NONE ? AttrLine.Of(Amount.Basic) : AttrLine.Of(Amount.Other)) with
    {
        Value = Write(islock ? Amount.Value : curValue),
        Next = isUp ? $"(+{Write(Amount.Value - curValue)})" : null,
    };

    /// <summary>Both lists have their attributes in the same order.</summary>
    public static IEnumerable<HeroEquipUpAttrShow> Of(HeroEquipInfo piece, EquipStage preview)
    {
        List<HeroAttrAmount> now = piece.attrInfoList, next = [], locked = [];
        GRefdataCoreMgr.instance.getHeroEquipAttrList(piece.Slot, preview.Quality, preview.Level, next);
        GRefdataCoreMgr.instance.getHeroEquiplockAttrList(piece.Slot, preview.Quality, locked);
        var limit = GRefdataCoreMgr.instance.GetHeroEquipUpRefObj(piece.Slot, preview.Quality)?.level_limit ?? 0;
        return next.Select((one, at) => new HeroEquipUpAttrShow(one, now.ElementAtOrDefault(at).Value, isNew: at >= now.Count))
            .Concat(locked.Select(one => new HeroEquipUpAttrShow(one, 0, islock: true) { LevelBefore = limit }));
    }

    string Write(long value) => ZRGCommon.WriteAttr($"{Amount.Basic}{Amount.Other}", value);
}

public sealed class GGUIMonoHeroEquipUpAttrItemNew : _TKVCNVMonoGridItem
{
    public GGUIMonoHeroAttrItem monoAttr;
    public Label txtLock;
    public List<SceneObject> upShowGoList = [], newShowGoList = [], lockShowGoList = [];
    public long valueUpSfxRefId, newAttrSfxRefId;
}

[Window]
public sealed partial class GGUIWndHeroEquipUpAttrItemNew : ListCell<HeroEquipUpAttrShow, GGUIMonoHeroEquipUpAttrItemNew>
{
    [Part] GGUIWndHeroAttrItem monoAttr;

    /// <summary>Celebrates an attribute that has risen as the preview had promised.</summary>
    /// <param name="above">Shines there: the list would cut the light at its edges.</param>
    public void showSfx(Transform above)
    {
        if (Data.isUp)
            scope.playUISfx(
                Data.isNew ? wnd.newAttrSfxRefId : wnd.valueUpSfxRefId, wnd.monoAttr.attrIcon, light => light.setParent(above));
    }

    protected override void Show(HeroEquipUpAttrShow data)
    {
        monoAttr.Show(data.Line with { IsSpecial = !data.islock });
        wnd.monoAttr.attrIcon.Grey(data.islock);
        wnd.upShowGoList.ShowIf(data is { isUp: true, isNew: false });
        wnd.newShowGoList.ShowIf(data.isNew);
        wnd.txtLock.Text = Text("#1_hero_equip_locked", data.LevelBefore);
        wnd.lockShowGoList.ShowIf(data.islock);
    }
}
