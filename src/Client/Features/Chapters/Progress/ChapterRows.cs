namespace Client.Features.Chapters;

/// <summary>What the rows of the campaign lead to.</summary>
public static class ChapterRows
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    extension(ChapterPointRefObj point)
    {
        public bool IsBoss => point.type != EChapterPointType.Army;
        public ChapterRefObj? Chapter => Tables.chapterRefCore.getRef(point.chapter_id);
        public ChapterAppearenceRefObj? Appearance => Tables.chapterAppearenceRefCore.getRef(point.appearence_id);

        /// <summary>The enemy's strength in terms of the player's.</summary>
        public double Odds => (double)point.army_str / ZRPlayer.instance.strSum;
        public ChapterMoraleRefObj? Morale => Tables.getMoraleRefByMorale((float)point.Odds);

        /// <summary>How many soldiers the player needs for its army, or for what is left of it once it is under attack.</summary>
        public long SoldierNeed(out ChapterMoraleRefObj? morale)
        {
            var army =
                PlayerChapterComponent.instance.currentChapterPoint is { } front && front.refObj == point
                    ? front.Enemy.Left
                    : point.army_num;
            return Tables.calculBattleSoldierNeed(point.army_str, ZRPlayer.instance.strSum, army, out morale);
        }

        public ChapterPointRefObj? getNextChapterPointRefObj() => Tables.getNextChapterPointRefObj(point);

        /// <summary>The pieces of ground on which it may be fought.</summary>
        public List<GActorIndex>? getAllItems()
        {
            if (point.Chapter is not { } chapter)
            {
                Log.Error($"ChapterPoint{point.id} 的chapter_id{point.chapter_id}找不到chapter:");
                return null;
            }
            var ground = Tables.chapterBattleGroundRefCore.getRef(chapter.ground_id);
            return point.phase switch
            {
                EChapterPointBattlePhase.Normal => ground?.ground_index_list_normal,
                EChapterPointBattlePhase.NearBoss => ground?.ground_index_list_nearboss,
                _ => ground?.ground_index_list_boss
            };
        }

        public GActorIndex? getRandomGroundIndex() => point.getAllItems() is { Count: > 0 } all ? all[Random.Shared.Next(all.Count)] : null;
    }
}
