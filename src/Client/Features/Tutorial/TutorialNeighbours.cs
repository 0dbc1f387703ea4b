/*
 * Answers IPlayerState's question about a tutorial from tutorialComp.
 */
using Client.Features.Tutorial;

namespace Client.Player;

partial class ZRPlayer
{
    bool IPlayerState.IsTutorialDone(long id) => tutorialComp.isTutorialDone(id);
}
