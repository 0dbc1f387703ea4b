/*
 * Answers level questions about the player's alliance for IPlayerState, with 0 for no alliance or
 * any other type.
 */
using Realm.Features.Alliance;

namespace Realm.Core;

partial class Player
{
    long IPlayerState.Alliance(EPlayerAllianceValueType type) =>
        type == EPlayerAllianceValueType.LVL ? Realm.ReadAllianceOf(Cid)?.Level ?? 0 : 0;
    long IPlayerState.Alliance(EAllianceValueType type) => type == EAllianceValueType.LVL ? Realm.ReadAllianceOf(Cid)?.Level ?? 0 : 0;
}
