namespace Realm.Features.Mail;

static class MailRules
{
    [Handles]
    internal static GS2GC_002_010_RetMailBaseList Mails(GC2GS_002_010_ReqMailBaseList request, Player player) =>
        new(player.Mails().ConvertAll(mail => mail.ToBrief(player.Clock)));
}
