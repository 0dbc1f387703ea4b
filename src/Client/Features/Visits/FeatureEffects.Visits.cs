/*
 * Opens the page of a met consort with what PlayerVisitComponent holds about them.
 */
using Client.Features.Visits;

namespace Client.UI;

partial class FeatureEffects
{
    static partial void OpenMetConsort(long consort) =>
        GUIAddSceneVisitMetConsortInfo.Open(PlayerVisitComponent.instance.getVisitMetConsort(consort));
}
