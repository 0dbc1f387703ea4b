using Client.Features.Children;

namespace Client.Player
{
    partial class ZRPlayer
    {
        /// <summary>No value of a child has a name yet, so each is 0.</summary>
        long IPlayerState.Children(EChildValueType type, PTBLongRange range) => childComp.countChild(_ => range.inRange(0));
    }
}

namespace Client.Features.Consorts
{
    partial class ConsortNeighbours
    {
        static partial void CheckChildLimit(ref bool isFull) => isFull = PlayerChildComponent.instance.childLimitCheck();
        static partial void ListChildren(ConsortInfo consort, List<_IConsortChildShowable> children) => children.AddRange(PlayerChildComponent.instance.getConsortChildList(consort.id));
        static partial void OpenBirth(List<long> childIds, Action? closed) => ZRGUIQueueMgr.instance.AddNode(new GQueueChildBirth(childIds, closed));
    }
}

namespace Client.Features.Chat
{
    partial class ChatShare
    {
        static partial void ListChildren(List<UnmarriedShare> children) => PlayerChildComponent.instance.dealAllChildLisySync(child => children.Add(child.ToShare()));
    }

    partial class ChildShare
    {
        static partial void AskForName(long childId)
        {
            if (PlayerChildComponent.instance.getChildInfo(childId) is { } child)
                ZRGUIQueueMgr.instance.AddNode(new GQueueChildInitName(child));
        }
    }
}

namespace Client.UI
{
    partial class SpecialEffects
    {
        static partial void C_TRAIN_CHILD() => GGUIWndChildList.instance.playerEfect_C_TRAIN_CHILD();
    }
}
