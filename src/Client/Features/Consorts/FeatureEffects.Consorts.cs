/*
 * Carries out the consort effects of FeatureEffects by passing each to a window, a queue node or
 * the effect centre.
 */
using Client.Features.Consorts;

namespace Client.UI;

partial class FeatureEffects
{
    static partial void PlayDate(long consort, long intimacy, long experience) =>
        GGUIWndConsortInfo.instance.ConsortInvitation_ClientShow(consort, intimacy, experience);
    /// <summary>
    /// An id of 0 means the consort now chosen in the preview list; if there is none, 0 itself is
    /// passed on.
    /// </summary>
    static partial void OpenConsort(long consort) =>
        GUIAddSceneConsortInfo.Open(consort != 0 ? consort : GGUIWndConsortPreviewList.instance.GetCurConsortInfo()?.id ?? 0);
    static partial void Marry(long consort) => new GQueueConsortMarry(consort).Open();

    static partial void TouchConsort(long consort, EConsortPlayerEffectType reaction) =>
        ConsortPlayerEffectCenter.instance.PlayerEffect(
            consort != 0 ? consort : GGUIWndConsortInfo.instance.getCurConsortInfo()?.id ?? 0,
            reaction);
}
