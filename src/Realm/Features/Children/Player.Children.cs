using Realm.Features.Children;

namespace Realm.Core;

partial class Player
{
    /// <summary>No value of a child has a name yet, so all are counted.</summary>
    long IPlayerState.Children(EChildValueType type, PTBLongRange range) => this.Children().Count;
}
