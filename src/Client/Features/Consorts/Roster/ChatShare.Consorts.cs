/*
 * Adds a share of each of the player's consorts to chat's list.
 */
using Client.Features.Consorts;

namespace Client.Features.Chat;

partial class ChatShare
{
    static partial void ListConsorts(List<ConsortShare> consorts) => consorts.AddRange(PlayerConsortComponent.instance.consorts.Select(static one => one.ToShare()));
}
