/*
 * Answers battle values from the player's chapter progress, with 0 for no current chapter or an
 * unknown type.
 */
using Realm.Features.Chapters;

namespace Realm.Core;

partial class Player
{
    long IPlayerState.Battle(EBattleValueType type) => type switch
    {
        EBattleValueType.CHAPTER => this.Chapter()?.id ?? 0,
        EBattleValueType.PASS_CHAPTER_COUNT => this.Chapter()?.order_id ?? 0,
        EBattleValueType.LAST_PASSED_CHAPTER => this.Param(EPlayerParam.LAST_PASSED_CHAPTER),
        _ => 0
    };
}
