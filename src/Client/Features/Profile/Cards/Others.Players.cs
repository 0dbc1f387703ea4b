/*
 * Opens a player's profile from the ids and chat text given.
 */
using Client.Features.Profile;

namespace Client.UI;

partial class Others
{
    static partial void OpenPlayer(long cid, int serverId, string chatContent) =>
        new GQueueMainNodePlayerDetail(cid, serverId, chatContent).Open();
}
