namespace Tables;

// The row that applies at a value: a level, a time, a count.
partial class GRefdataCoreMgr
{
    public AllianceFlameLevelRefObj? getAllianceFlameLevel(long hot) =>
        allianceFlameLevelRefCore.refList.Reached(static row => row.need_hot, hot);

    /// <param name="time">Since the music began.</param>
    public DinnerGameMusicRefObj? getDinnerMusciStage(long time) =>
        dinnerGameMusicRefCore.refList.Reached(static row => row.duration, time);

    /// <summary>The most right answers that the banquet's game has a row for.</summary>
    public long getDinnerOpenGameMaxRight() => dinnerGameRefCore.Keys.DefaultIfEmpty().Max();

    /// <summary>The scene as it looks at that level.</summary>
    public TDSceneRefObj? getTDSceneRefByPlayerLevel(ETDSceneType type, int level) =>
        _scenes.GetValueOrDefault((long)type)?.Reached(static row => row.player_level, level);

    /// <summary>Of several rows that the score just reaches, the first; else the last one below it.</summary>
    public VisitScoreLevelRefObj? getVisitScoreLevelRefObj(int score)
    {
        VisitScoreLevelRefObj? found = null;
        foreach (var row in visitScoreLevelRefCore.refList)
        {
            if (row.need_score > score)
                break;
            if (found == null || found.need_score < score)
                found = row;
        }
        return found;
    }

    /// <summary>The price of a purchase, counted from 1; purchases beyond the last row cost as much as that one.</summary>
    public TimesPriceRefObj? getTimesPriceRefObj(long type, long times) =>
        priceRefMap.refList.Where(row => row.type_id == type).Below(static row => row.times, times);

    /// <summary>Beyond all ranges the nearest one counts; between two of them none.</summary>
    public ChapterMoraleRefObj? getMoraleRefByMorale(float morale)
    {
        morale = (float)Math.Round((double)morale, 4);
        var rows = chapterMoraleRefCore.refList;
        if (rows.Find(row => row.range.inRange(morale)) is { } found)
            return found;
        var (lowest, highest) = (rows.MinBy(static row => row.range.min), rows.MaxBy(static row => row.range.max));
        if (morale < lowest?.range.min)
            return lowest;
        return morale > highest?.range.max ? highest : null;
    }

    public PlayerGearRefObj? getPlayerGearRefObj(long gear, long level) => Levels(gear).Below(static row => row.level, level);
    public PlayerGearRefObj? getNextPlayerGearRefObj(long gear, long level) => Levels(gear).Above(static row => row.level, level);

    /// <summary>The id of the highest row, if it isn't below the level; else 0.</summary>
    public long getPlayerGearId(long gear, long level) =>
        Levels(gear).MaxBy(static row => row.level) is { } top && top.level >= level ? top.id : 0;

    /// <summary>How each looks when it is new.</summary>
    public List<PlayerGearRefObj> getPlayerGearRefObjList() => playerGearRefCore.refList.FindAll(static row => row.level <= 1);

    public PlayerMedalRefObj? getPlayerMedalRefObj(long medal, long level) => MedalLevels(medal).Below(static row => row.level, level);
    public PlayerMedalRefObj? getNextPlayerMedalRefObj(long medal, long level) => MedalLevels(medal).Above(static row => row.level, level);
    public long getPlayerMedalId(long medal, long level) =>
        MedalLevels(medal).MaxBy(static row => row.level) is { } top && top.level >= level ? top.id : 0;
    public List<PlayerMedalRefObj> getPlayerMedalRefObjList() => playerMedalRefCore.refList.FindAll(static row => row.level <= 1);

    /// <summary>The star from which the hero has the talent; 0 if no star brings it.</summary>
    public int getTalentUnLockStar(long heroId, long talentId)
    {
        if (heroRefCore.getRef(heroId) is not { } hero)
            return 0;
        var place = hero.talent_id_list.IndexOf(talentId);
        return heroStarUpRefCore.refList.FindLast(row => row.quality == hero.quality && row.unlock_index_list.Contains(place))?.star ?? 0;
    }

    public long getNextUnlockTribeID(long chapterId, out int count) => getNextUnlockTribeID(chapterRefCore.getRef(chapterId), out count);

    /// <summary>The next tribe that the chapters open, and how many chapters away it is; 0 if there is none.</summary>
    public long getNextUnlockTribeID(ChapterRefObj? chapter, out int count)
    {
        count = 0;
        for (var steps = 0; chapter != null && steps <= chapterRefCore.Count; steps++)
        {
            count = steps;
            if (chapter.unlock_tribal_id != 0)
                return chapter.unlock_tribal_id;
            chapter = chapterRefCore.getRef(chapter.next_chapter_id);
        }
        return 0;
    }

    /// <summary>The point that leads to this one.</summary>
    public ChapterPointRefObj? getPreviousChapter(ChapterPointRefObj point) =>
        chapterPointRefCore.makeNewAllRefList().FindLast(one => one.next_point_id == point.id);

    IEnumerable<PlayerGearRefObj> Levels(long gear) => playerGearRefCore.refList.Where(row => row.gear_id == gear && row.level > 0);
    IEnumerable<PlayerMedalRefObj> MedalLevels(long medal) =>
        playerMedalRefCore.refList.Where(row => row.medal_id == medal && row.level > 0);
}
