using Realm.Features.Children;

namespace Realm.Core;

partial class Player
{
    /// <summary>No value of a child has a name yet, so each is 0.</summary>
    long IPlayerState.Children(EChildValueType type, PTBLongRange range) => range.inRange(0) ? this.Children().Count : 0;
}
