namespace Tables;

/// <summary>An amount of one of a hero's attributes, either a basic one or another.</summary>
public readonly record struct HeroAttrAmount(EBasicAttr Basic, EHeroAttr Other, long Value);

// What a piece of a hero's equipment gives, for display: the server counts for itself.
partial class GRefdataCoreMgr
{
    /// <summary>What a piece of that quality and level gives. The steps of the level decide the kind of its basic amount.</summary>
    public List<HeroAttrAmount> getHeroEquipAttrList(EHeroEquip slot, EQualityType quality, int level)
    {
        var sum = new EquipSum();
        foreach (var row in heroEquipUpRefCore.refList.Where(row => row.equip_type == slot && row.quality <= quality))
        {
            var isDone = row.quality < quality;
            if (row.up_property_base.type != EBasicAttr.NONE)
                sum.Set(row.up_property_base.type, row.up_property_base.value * (isDone ? row.level_limit : level));
            if (isDone || row.up_property_base.type != EBasicAttr.NONE)
                sum.Base.Value += row.base_property_base.value;
            sum.AddBreakthrough(row);
        }
        return sum.ToList();
    }

    /// <summary>The same for the preview of an upgrade: the first kind counts, and the first higher quality ends the search.</summary>
    public void getHeroEquipAttrList(EHeroEquip slot, EQualityType quality, int level, List<HeroAttrAmount> list)
    {
        var sum = new EquipSum();
        foreach (var row in heroEquipUpRefCore.refList.Where(row => row.equip_type == slot).TakeWhile(row => row.quality <= quality))
        {
            sum.Add(row.base_property_base, 1);
            if (row.up_property_base.type != EBasicAttr.NONE)
                sum.Add(row.up_property_base, row.quality < quality ? row.level_limit : level);
            sum.AddBreakthrough(row);
        }
        list.AddRange(sum.ToList());
    }

    /// <summary>What the qualities above this one will bring.</summary>
    public void getHeroEquiplockAttrList(EHeroEquip slot, EQualityType quality, List<HeroAttrAmount> list)
    {
        var sum = new EquipSum();
        foreach (var row in heroEquipUpRefCore.refList.Where(row => row.equip_type == slot && row.quality > quality))
        {
            if (row.lock_show_base.type != EBasicAttr.NONE)
            {
                sum.Base.Value = 0;
                sum.Add(row.lock_show_base, 1);
            }
            sum.AddOther(row.lock_show_other);
        }
        list.AddRange(sum.ToList());
    }

    sealed class EquipSum
    {
        readonly OrderedDictionary<EHeroAttr, long> _other = [];

        public (EBasicAttr Type, long Value) Base, Breakthrough;

        public void Set(EBasicAttr type, long value) => Base = (type, Base.Value + value);

        public void Add(BasicPropertyInfoObj property, int times) =>
            Base = (Base.Type == EBasicAttr.NONE ? property.type : Base.Type, Base.Value + property.value * times);

        public void AddBreakthrough(HeroEquipUpRefObj row)
        {
            if (row.breakthrough_property_base is { type: not EBasicAttr.NONE } property)
                Breakthrough = (property.type, Breakthrough.Value + property.value);
            AddOther(row.breakthrough_property_other);
        }

        public void AddOther(List<HeroPropertyInfoObj> properties)
        {
            foreach (var property in properties)
                _other[property.type] = _other.GetValueOrDefault(property.type) + property.value;
        }

        public List<HeroAttrAmount> ToList() =>
        [
            .. new[] { Base, Breakthrough }.Where(static one => one.Type != EBasicAttr.NONE && one.Value != 0)
                .Select(static one => new HeroAttrAmount(one.Type, EHeroAttr.NONE, one.Value)),
            .. _other.Where(static one => one.Key != EHeroAttr.NONE && one.Value != 0)
                .Select(static one => new HeroAttrAmount(EBasicAttr.NONE, one.Key, one.Value)),
        ];
    }
}
