using Client.Features.Profile;

namespace Client.UI;

partial class Others
{
    static partial void OpenPlayer(long cid, int serverId, string chatContent) =>
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodePlayerDetail(cid, serverId, chatContent));
}
