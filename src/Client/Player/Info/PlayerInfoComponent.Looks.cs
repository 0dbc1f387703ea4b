namespace Client.Player;

// Faces, frames, titles and clothes. What is worn is a parameter of the player.
partial class PlayerInfoComponent
{
    const long NewGear = 10110, NewIcon = 10112, NewFrame = 10113;

    readonly Wardrobe<HeadIconInfo> _icons = new(WinMsgType.ON_PLAYER_ICON_INFO_CHANGE);
    readonly Wardrobe<HeadFrameInfo> _frames = new(WinMsgType.ON_PLAYER_ICON_FRAME_INFO_CHANGE);
    readonly Wardrobe<GearInfo> _gears = new(WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE);
    readonly Wardrobe<FashionInfo> _fashions = new(WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE);

    PlayerChooseActorRefObj? Actor => Tables.playerChooseActorRefCore.getRef(playerInfo[EPlayerParam.PLAYER_CHAR_ID]);

    /// <summary>What is seen of the player, from the chosen face down to the clothes; null before the login.</summary>
    public GActorIndex? Figure => Actor is { } actor
        ? Tables.playerFashionRefCore.getRef(playerInfo[EPlayerParam.FASHIONID])?.getHeadActor(actor.player_param_fashion_subscript)
        : null;

    /// <summary>Of the clothes that come with a rank, those of the highest one reached; 0 for none.</summary>
    long RankFashion => RankFashions.Where(row => row.lv <= playerInfo[EPlayerParam.LEVEL]).MaxBy(static row => row.lv)?.fashion_id ?? 0;

    static IEnumerable<PlayerLevelRefObj> RankFashions => Tables.playerLevelMap.makeNewAllRefList().Where(static row => row.fashion_id > 0);

    public override long getItemCount(EItemType type, long id) => type switch
    {
        EItemType.GEAR => isHaveGearById(id) ? 1 : 0,
        EItemType.FASHION => isHaveFashionById(id) ? 1 : 0,
        EItemType.ICON => _icons.Has(id) ? 1 : 0,
        EItemType.ICON_BGK => _frames.Has(id) ? 1 : 0,
        _ => 0
    };

    public HeadIconInfo? getPlayerIconInfo(long id) => _icons.Find(id);
    public HeadFrameInfo? getPlayerIconBgkInfo(long id) => _frames.Find(id);

    /// <summary>The player's faces without those that everybody has.</summary>
    public List<HeadIconInfo> getAllPlayerIconInfo() =>
        [.. _icons.Items.Where(static icon => icon.IconRef is { icon_type: not (EPlayerIconType.DEFAULT or EPlayerIconType.BORN) })];

    public List<HeadFrameInfo> getAllPlayerIconInfoBgk() => [.. _frames.Items];

    /// <summary>
    /// All faces of a kind, first the player's own. Of those that come with clothes only the ones of the player's figure.
    /// </summary>
    public List<PlayerIconRefObj> getPlayerIconListByType(EPlayerIconType type)
    {
        var offered = type == EPlayerIconType.FASHION ? getFashionPlayerIconIdList() : null;
        return _icons.Sort(Tables.playerIconCore.refList.Where(row => row.icon_type == type && offered?.Contains(row.id) != false));
    }

    public List<PlayerIconBgkRefObj> getAllPlayerIconBgk() => _frames.Sort(Tables.playerIconBgkCore.refList);

    /// <summary>The faces that go with the clothes which the player may have now.</summary>
    public List<long> getFashionPlayerIconIdList()
    {
        if (Actor is not { player_param_fashion_subscript: >= 0 and var place })
            return [];
        return
        [
            .. Tables.playerFashionRefCore.refList
                .Where(row => !isLevelNeedHideFashion(row.id) && place < row.head_icon_id.Count)
                .Select(row => row.head_icon_id[place]),
        ];
    }

    public void removeHeadById(long id) => _icons.TakeAway(id);
    public void removeHeadBgkById(long id) => _frames.TakeAway(id);

    public bool isHaveGearById(long gearId) => _gears.Has(gearId);
    public GearInfo? getGearInfoById(long gearId) => _gears.Find(gearId);

    /// <summary>1 for one that the player never had.</summary>
    public long getGearLevelById(long gearId) => _gears.Find(gearId)?.Level ?? 1;

    public long getGearLeftMsById(long gearId) => _gears.LeftMs(gearId);
    public void removeGearById(long gearId) => _gears.TakeAway(gearId);

    /// <summary>All titles, first the player's own, then from the plainest on.</summary>
    public List<GearInfo> getGearListBySort() =>
        [
            .. Tables.getPlayerGearRefObjList()
                .Select(row => _gears.Find(row.gear_id) ?? new GearInfo(row))
                .OrderByDescending(static gear => gear.IsHave)
                .ThenBy(static gear => gear.Quality)
                .ThenBy(static gear => gear.Level)
                .ThenBy(static gear => gear.GearId),
        ];

    /// <summary>The player's titles, the finest first.</summary>
    public List<GearInfo> getOwnGearListBySort() =>
        [.. _gears.Items.Where(static gear => gear.IsHave)
            .OrderByDescending(static gear => gear.Quality).ThenByDescending(static gear => gear.Level).ThenBy(static gear => gear.GearId)];

    public bool isHaveFashionById(long fashionId) => _fashions.Has(fashionId);

    public long getFashionLeftMsById(long fashionId) => _fashions.LeftMs(fashionId);
    public void removeFashionById(long fashionId) => _fashions.Remove(fashionId);

    /// <summary>An outfit by itself. What everybody begins with differs by figure, so it is shown on the player's own.</summary>
    public GSpriteIndex? PictureOf(PlayerFashionRefObj row) =>
        Actor is { } actor && actor.fashion_id == row.id ? row.getHeadPic(actor.player_param_fashion_subscript) : row.icon;

    /// <summary>All clothes but those of other ranks, first the player's own.</summary>
    public List<FashionInfo> getFashionListBySort() =>
    [
        .. Tables.playerFashionRefCore.refList
            .Where(row => !isLevelNeedHideFashion(row.id))
            .Select(row => _fashions.Find(row.id) ?? new FashionInfo(row))
            .OrderByDescending(static fashion => fashion.IsHave)
            .ThenBy(static fashion => fashion.Id),
    ];

    /// <summary>Whether the clothes come with another rank than the player's.</summary>
    public bool isLevelNeedHideFashion(long fashionId) => fashionId != RankFashion && RankFashions.Any(row => row.fashion_id == fashionId);

    [Handles]
    internal void retIconList(GS2GC_002_046_RetIconList msg) => _icons.Fill(msg.iconList.Select(static icon => new HeadIconInfo(icon)));

    [Handles]
    internal void retIconBgkList(GS2GC_002_047_RetIconBgkList msg) =>
        _frames.Fill(msg.iconBgkList.Select(static frame => new HeadFrameInfo(frame)));

    [Handles]
    internal void retGearList(GS2GC_002_006_RetGearList msg)
    {
        _gears.Fill(msg.gearList.Select(static gear => new GearInfo(gear)));
        WinMsg.SendMsg(WinMsgType.ON_GET_GEAR_LIST, _gears.Items);
    }

    [Handles]
    internal void retFashionList(GS2GC_002_036_RetFashionList msg)
    {
        _fashions.Fill(msg.fashionList.Select(static fashion => new FashionInfo(fashion)));
        WinMsg.SendMsg(WinMsgType.ON_GET_FASHION_LIST, _fashions.Items);
    }

    [Handles(Then = WinMsgType.ON_PLAYER_ICON_INFO_CHANGE)]
    internal void onPushPlayerIcon(GS2GC_004_075_OnPushPlayerIcon msg)
    {
        _icons.Put(new HeadIconInfo(msg.icon));
        Light(NewIcon);
    }

    [Handles(Then = WinMsgType.ON_PLAYER_ICON_INFO_CHANGE)]
    internal void onRemovePlayerIcon(GS2GC_004_076_OnRemovePlayerIcon msg)
    {
        removeHeadById(msg.iconId);
        WinMsg.SendMsg(WinMsgType.ON_FASHION_ICON_EXPIRE);
    }

    [Handles(Then = WinMsgType.ON_PLAYER_ICON_FRAME_INFO_CHANGE)]
    internal void onPushPlayerIconBgk(GS2GC_004_073_OnPushPlayerIconBgk msg)
    {
        _frames.Put(new HeadFrameInfo(msg.iconBgk));
        Light(NewFrame);
    }

    [Handles(Then = WinMsgType.ON_PLAYER_ICON_FRAME_INFO_CHANGE)]
    internal void onRemovePlayerIconBgk(GS2GC_004_074_OnRemovePlayerIconBgk msg) => removeHeadBgkById(msg.iconBgkId);

    [Handles(Then = WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)]
    internal void onAddGear(GS2GC_006_052_PushGearInfo msg)
    {
        _gears.Put(new GearInfo(msg.gearInfo));
        Light(NewGear);
    }

    [Handles(Then = WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)]
    internal void onRemoveGear(GS2GC_006_054_PushRemoveGear msg) => removeGearById(msg.gearId);

    [Handles(Then = WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE)]
    internal void onAddFashion(GS2GC_006_053_PushFashionInfo msg) => _fashions.Put(new FashionInfo(msg.fashionInfo));

    [Handles(Then = WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE)]
    internal void onRemoveFashion(GS2GC_006_055_PushRemoveFashion msg) => removeFashionById(msg.fashionId);

    /// <summary>The server decides what becomes of a look when its time is over.</summary>
    void CheckLooks()
    {
        while (_gears.TakeExpired() is { } gear)
            reqRefreshGear(gear.Key);
        while (_fashions.TakeExpired() is { } fashion)
            reqRefreshFashion(fashion.Key);
        while (_icons.TakeExpired() is { } icon)
            reqRefreshIcon(icon.Key);
        while (_frames.TakeExpired() is { } frame)
            reqRefreshIconBgk(frame.Key);
    }

    static void Light(long badge) => RefdataRedTipMgr.instance.setTagByRefRedTipId(badge, TimeUtil.getTimeStampSec());
}
