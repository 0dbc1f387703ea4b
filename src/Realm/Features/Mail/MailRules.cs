namespace Realm.Features.Mail;

static class MailRules
{
    internal sealed class MailFile
    {
        public List<Common_MailBriefInfo> Mails = [];
    }

    [Handles]
    internal static GS2GC_002_010_RetMailBaseList Mails(GC2GS_002_010_ReqMailBaseList request, Player player) =>
        new(player.Get<MailFile>().Mails);
}
