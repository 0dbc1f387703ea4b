/*
 * Tells of a consort's new experience or intimacy in a tip that begins with their name. The
 * message brings the old value and the consort already holds the new one, so 120 before and 150
 * now gives 30.
 */
using Client.Features.Consorts;

namespace Client.Features.Bag;

partial class GGUIWndBagNormalPage
{
    [Listen(WinMsgType.ON_CONSORT_EXP_CHANGE)]
    static void TellConsortExp(ConsortInfo consort, long old, bool isSilent) =>
        TellConsort(consort, "#1_consort_exp_add", consort.ConsortExp - old, isSilent);

    [Listen(WinMsgType.ON_CONSORT_INTIMACY_CHANGE)]
    static void TellConsortIntimacy(ConsortInfo consort, long old, bool isSilent) =>
        TellConsort(consort, "#1_consort_intimacy_add", consort.Intimacy - old, isSilent);

    static void TellConsort(ConsortInfo consort, string key, long gain, bool isSilent)
    {
        if (!isSilent)
            GUIAddSceneGainTips.instance.showTip($"{consort.getName()} {Text(key, gain)}");
    }
}
