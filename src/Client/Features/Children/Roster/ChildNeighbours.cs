using Client.Features.Children;

namespace Client.Player
{
    partial class ZRPlayer
    {
        /// <summary>No value of a child has a name yet, so all are counted.</summary>
        long IPlayerState.Children(EChildValueType type, PTBLongRange range) => childComp.countChild();
    }
}

namespace Client.UI
{
    partial class SpecialEffects
    {
        static partial void C_TRAIN_CHILD() => GGUIWndChildList.instance.playerEfect_C_TRAIN_CHILD();
    }
}
