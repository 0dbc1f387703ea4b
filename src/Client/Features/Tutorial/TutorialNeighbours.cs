using Client.Features.Tutorial;

// What other parts of the game ask of the tutorial.
namespace Client.Player
{
    partial class ZRPlayer
    {
        bool IPlayerState.IsTutorialDone(long id) => tutorialComp.isTutorialDone(id);
    }
}

namespace Client.Features.City
{
    partial class GGUIWndMain
    {
        static partial void AskTutorial(ref bool allForceDone) => allForceDone = PlayerTutorialComponent.instance.allForceDone;
    }
}

namespace Client.Features.Tribes
{
    partial class ChapterTribeEnterDealer
    {
        static partial void AreForcedTutorialsDone(ref bool isDone) => isDone = PlayerTutorialComponent.instance.allForceDone;
    }
}

namespace Client.Features.Commands
{
    partial class ClientCheats
    {
        static partial void FindTutorial(ref ITutorialCheats? tutorial) => tutorial = PlayerTutorialComponent.instance;
    }
}
