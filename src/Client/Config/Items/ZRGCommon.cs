/*
 * Answers questions about an item from its kind and id alone, keeping no state besides the tables
 * it reads. Names, descriptions, sources and small icons all go through Look, which picks the
 * table for the kind and returns text keys; the public methods turn those into text. Large
 * textures and qualities are read directly from their own tables instead, and frames are found by
 * a quality class together with a quality. The overloads that take a CommonItem accept null and
 * then answer with an empty text or null.
 */
namespace Client.Config;

/// <summary>What the tables tell of anything that can be owned, by its kind and its id. Unknown items have no texts and no icon.</summary>
public static partial class ZRGCommon
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static string getItemName(CommonItem? item) => item == null ? "" : getItemName(item.itemType, item.itemId);
    public static string getItemName(EItemType type, long id) => Text(Look(type, id).Name);

    public static string getItemDesc(CommonItem? item) => item == null ? "" : getItemDesc(item.itemType, item.itemId);

    /// <summary>
    /// Arguments come only from the row of an ICON, as its unlock_desc_args; other descriptions are
    /// looked up by their key alone. An ITEM_DEF that points to an icon gets them too, because Look
    /// hands back the icon's look whole.
    /// </summary>
    public static string getItemDesc(EItemType type, long id)
    {
        var look = Look(type, id);
        return look.DescArgs == null ? Text(look.Desc) : Text(look.Desc!, look.DescArgs);
    }

    /// <summary>Where it comes from.</summary>
    public static string getItemSource(CommonItem? item) => item == null ? "" : getItemSource(item.itemType, item.itemId);
    public static string getItemSource(EItemType type, long id) => Text(Look(type, id).Source);

    public static GSpriteIndex? getItemIcon(CommonItem? item) => item == null ? null : getItemIcon(item.itemType, item.itemId);
    public static GSpriteIndex? getItemIcon(EItemType type, long id) => Look(type, id).Icon;

    public static GTextureIndex? getItemTexIcon(CommonItem? item) => item == null ? null : getItemTexIcon(item.itemType, item.itemId);

    /// <summary>
    /// Covers just the two kinds read here; others give null even if they have a small icon. An
    /// ITEM_DEF isn't followed to its target as in Look, so pass the target's own kind and id to
    /// get its texture.
    /// </summary>
    public static GTextureIndex? getItemTexIcon(EItemType type, long id) => type switch
    {
        EItemType.SYS_INFO => Tables.systemInfoRefMap.getRef(id)?.tex_icon,
        EItemType.BAG_ITEM => Tables.bagItemCore.getRef(id)?.tex_icon,
        _ => null
    };

    /// <summary>
    /// Only bag items read their quality from a row. The rest get QUALITY1, as does a bag item
    /// whose id is unknown, so a caller that has a hero's or pet's real quality must pass that to
    /// the frame methods itself.
    /// </summary>
    public static EQualityType getItemQuality(EItemType type, long id) =>
        type == EItemType.BAG_ITEM && Tables.bagItemCore.getRef(id) is { } row ? row.quality : EQualityType.QUALITY1;

    /// <summary>
    /// Chooses which set of quality rows a kind uses. NONE means that the kind has no frame, and
    /// the overload of getItemQualityIconBgk that takes an EItemType relies on it to return null
    /// without asking the tables.
    /// </summary>
    public static EQualityClass toQualityClass(EItemType type) => type switch
    {
        EItemType.BAG_ITEM => EQualityClass.BAG_ITEM,
        EItemType.HERO => EQualityClass.HERO,
        EItemType.PET_CARD => EQualityClass.PET,
        EItemType.VISIT_BUFF => EQualityClass.VISIT_BUFF,
        _ => EQualityClass.NONE
    };

    /// <summary>The frame behind an icon.</summary>
    public static GSpriteIndex? getItemQualityIconBgk(EQualityClass qualityClass, EQualityType quality) =>
        Tables.getQuality(qualityClass, quality)?.icon_picture;

    public static GSpriteIndex? getItemQualityIconBgk(EItemType type, EQualityType quality) =>
        toQualityClass(type) is not EQualityClass.NONE and var qualityClass ? getItemQualityIconBgk(qualityClass, quality) : null;

    /// <summary>The frame behind a pet's icon.</summary>
    public static GSpriteIndex? getItemQualityIconBgk(long quality) =>
        Tables.getQuality(EQualityClass.PET, (EQualityType)quality)?.icon_bgk;
    /// <summary>
    /// Reads the same PET row as the overload above but its other picture. Mind the overloads:
    /// getItemQualityIconBgk with EQualityClass.PET also gives icon_picture, while the one with
    /// just a number gives icon_bgk.
    /// </summary>
    public static GSpriteIndex? getItemQualityIconPicture(long quality) =>
        Tables.getQuality(EQualityClass.PET, (EQualityType)quality)?.icon_picture;

    public static bool isNeedShowLarge(CommonItem item) => true;

    /// <summary>
    /// Finds the row and maps its differently named columns onto one shape. A new kind needs an arm
    /// here to get a name, description, source or small icon; getItemTexIcon, getItemQuality and
    /// toQualityClass have to be extended separately.
    /// </summary>
    static ItemLook Look(EItemType type, long id)
    {
        var tables = Tables;
        // Each lookup sits in the guard of its arm, so a missing row falls through to the default,
        // whose fields are all null. A pet has no name here and borrows the icon of the first
        // actor in its list; with an empty list it counts as unknown. An ITEM_DEF stands for
        // another item: one that points to bag item 7 gets the look of bag item 7. Its guard
        // refuses a target that is an ITEM_DEF again, which keeps the recursion one step deep and
        // rules out endless loops.
        return type switch
        {
            EItemType.CURRENCY when tables.playerResCore.getRef(id) is { } row => new(row.name, row.icon, row.desc, row.getSource()),
            EItemType.BAG_ITEM when tables.bagItemCore.getRef(id) is { } row => new(
                row.item_name, row.spt_icon, row.item_desc, row.item_source),
            EItemType.ICON when tables.playerIconCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.unlock_desc)
            {
                DescArgs = row.unlock_desc_args,
            },
            EItemType.ICON_BGK when tables.playerIconBgkCore.getRef(id) is { } row => new(
                row.name, row.spt_icon, row.unlock_desc, row.unlock_desc),
            EItemType.SYS_INFO when tables.systemInfoRefMap.getRef(id) is { } row => new(row.name, row.icon, row.desc),
            EItemType.GEAR when tables.playerGearRefCore.getRef(id) is { } row => new(row.name, row.icon, row.desc, row.output),
            EItemType.HERO when tables.heroRefCore.getRef(id) is { } row => new(row.hero_name, row.spt_icon_small, row.desc),
            EItemType.CONSORT when tables.consortRefCore.getRef(id) is { } row => new(row.consort_name, row.icon, row.desc),
            EItemType.TRIBE when tables.tribeRefCore.getRef(id) is { } row => new(row.tribe_name, row.spt_icon, row.desc),
            EItemType.HERO_RES when tables.heroResRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.TRIBE_RES when tables.tribeResRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.PET_CARD when tables.huntingPetRefCore.getRef(id) is { lv_actor_id_list: [var first, ..] } => new(
                "",
                tables.actorRefCore.getRef(first.actorId)?.icon),
            EItemType.RND_ITEM when tables.rndItemCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.ALLIANCE_RES when tables.allianceResRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.MONTH_CARD when tables.monthCardRefCore.getRef(id) is { } row => new(row.name, null),
            EItemType.ITEM_DEF when tables.ItemDefCore.getRef(id) is { item.itemType: not EItemType.ITEM_DEF } row => Look(
                row.item.itemType,
                row.item.itemId),
            EItemType.SYSTEM_ITEM when tables.systemItemRefCore.getRef(id) is { } row => new(row.name, row.icon, row.desc),
            EItemType.FASHION when tables.playerFashionRefCore.getRef(id) is { } row => new(row.name, row.icon, row.desc, row.output),
            EItemType.MEDAL when tables.playerMedalRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc, row.output),
            EItemType.SCENE when tables.playerSceneRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc, row.output),
            EItemType.ACTIVITY_SCORE when tables.activityMainRefCore.getRef(id) is { } row =>
                new(row.score_name, row.score_icon, row.score_name_desc, row.score_item_source),
            EItemType.ACTIVITY_RANK_SCORE when tables.activityMainRefCore.getRef(id) is { } row =>
                new(row.rank_score_name, row.rank_score_icon, row.rank_score_name_desc, row.rank_score_item_source),
            EItemType.CONSORT_RES when tables.consortResRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.VISIT_ATTR when tables.visitAttrRefCore.getRef(id) is { } row => new(row.name, row.spt_icon, row.desc),
            EItemType.LAZY_CD when tables.lazyCdRefCore.getRef(id) is { } row => new(row.name, row.spt_icon),
            _ => default
        };
    }

    /// <summary>Keys of texts, and the small icon.</summary>
    readonly record struct ItemLook(string? Name, GSpriteIndex? Icon, string? Desc = null, string? Source = null)
    {
        /// <summary>
        /// Null means that the description takes no arguments, and getItemDesc chooses its call to
        /// Text by that. An empty list still counts as having arguments.
        /// </summary>
        public List<string>? DescArgs { get; init; }
    }
}
