/*
 * Treats an activity without an opening as one that isn't running.
 */
using Realm.Features.Activities;

namespace Realm.Core;

partial class Player
{
    bool IPlayerState.IsActivityRunning(long id) => Realm.Activity(id) is { IsRunning: true };
}
