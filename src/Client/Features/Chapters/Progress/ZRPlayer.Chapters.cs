/*
 * Exposes the campaign's ids, 0 while there are none, and its battle values on the player.
 */
namespace Client.Player;

partial class ZRPlayer
{
    public long chapterId => chapterComp.currentChapterRef?.id ?? 0;
    public long chapterPointId => chapterComp.currentChapterPoint?.id ?? 0;

    long IPlayerState.Battle(EBattleValueType type) => chapterComp.getValue(type);
}
