/*
 * Marks a consort as unheard while any stage story with a nonzero Id is unfinished.
 */
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

partial class ConsortNeighbours
{
    static partial void CheckStories(long consortId, ref bool isUnheard) =>
        isUnheard = PlayerStageDialogueComponent.instance.getConsorotStageInfos(consortId).Exists(static stage => stage is { Id: not 0, isEnd: false });
}
