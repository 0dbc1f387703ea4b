/*
 * Gives IPlayerState the kind of the player's banquet, or null without one.
 */
using Realm.Features.Banquets;

namespace Realm.Core;

partial class Player
{
    EDinnerOpenType? IPlayerState.Banquet => Realm.BanquetOf(Cid)?.Menu.Kind;
}
