namespace Realm.Features.Chapters;

/// <summary>How far the player has come in the campaign.</summary>
static class ChapterRules
{
    internal sealed class ChapterFile
    {
        public Common_BattleInfo Battle = new();
        public List<long> TookRewards = [];
    }

    [Handles]
    internal static GS2GC_012_001_RetCurBattleInfo Battle(GC2GS_012_001_ReqCurBattleInfo request, Player player)
    {
        var file = player.Get<ChapterFile>();
        if (file.Battle.curPointId == 0)
            file.Battle.curPointId = player.Tables.chapterPointRefCore.Keys.FirstOrDefault();
        return new(file.Battle, file.TookRewards);
    }
}
