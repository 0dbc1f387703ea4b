using Client.Features.Consorts;

namespace Client.Features.Bag;

partial class GGUIWndBagNormalPage
{
    partial void AddConsortBar() => AddUseBar<GGUIWndConsortBagItemUse>(EBagItemClickShow.USE_FOR_CONSORT, EBagItemClickShow.USE_FOR_CONSORT_ONE);

    [Listen(WinMsgType.ON_CONSORT_EXP_CHANGE)]
    static void TellConsortExp(ConsortInfo consort, long old, bool isSilent)
    {
        if (!isSilent)
            ConsortGains.Tell("#1_consort_exp_add", consort.ConsortExp - old);
    }

    [Listen(WinMsgType.ON_CONSORT_INTIMACY_CHANGE)]
    static void TellConsortIntimacy(ConsortInfo consort, long old, bool isSilent)
    {
        if (!isSilent)
            ConsortGains.Tell("#1_consort_intimacy_add", consort.Intimacy - old);
    }
}
