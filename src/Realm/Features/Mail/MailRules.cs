/*
 * Lists, shows and empties a player's letters, and writes to the player when a character is made
 * or certain levels are reached. Requests that name a letter go through Find, which refuses with
 * Gone if the player has none with that id. Reading and taking are marked on the letter itself,
 * while CongratulationFile remembers how far the congratulations have come.
 */
namespace Realm.Features.Mail;

/// <summary>Reading mail and taking what it holds. Any rule sends one through <see cref="Post"/>.</summary>
static class MailRules
{
    [Reason] const int Gone = 12910, NothingAttached = 12911;
    [Ref("mail")] const long Welcome = 1;
    [Ref("reward")] const long TravellingMoney = 2901;

    /// <summary>Who writes when the player reaches a level. The mail's reward has its id.</summary>
    static readonly (int Level, long Mail)[] s_congratulations = [(5, 2903), (10, 2904), (25, 2905), (50, 2906)];

    sealed class CongratulationFile
    {
        /// <summary>
        /// The highest level seen so far, 0 at first. Levels up to it get no further mail.
        /// </summary>
        public long Level;
    }

    [On]
    internal static void Greet(Player player, CharacterMade news) =>
        player.Mail(Welcome, attached: [new(EItemType.REWARD, TravellingMoney, 1)]);

    [On]
    internal static void Congratulate(Player player, ParamChanged change)
    {
        if (change.Param != EPlayerParam.LEVEL)
            return;
        var file = player.Get<CongratulationFile>();
        // Covers each step passed, not just the last: a jump from 4 to 12 sends the mails for 5
        // and 10, and the next change starts after 12.
        foreach (var (level, mail) in s_congratulations.Where(one => one.Level > file.Level && one.Level <= change.Value))
            player.Mail(mail, [player.Name, player.Tables.playerLevelMap.Row(level).name], [new(EItemType.REWARD, mail, 1)]);
        // The maximum keeps the mark when a level falls, so climbing back doesn't pay twice.
        file.Level = Math.Max(file.Level, change.Value);
    }

    [Handles]
    internal static GS2GC_002_010_RetMailBaseList Mails(GC2GS_002_010_ReqMailBaseList request, Player player) =>
        new(player.Mails().ConvertAll(mail => mail.ToBrief(player.Clock)));

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // Comes before the list is built, so the client is shown the letters as this call leaves
        // them.
        player.KeepGifts();
        player.Push(Mails(new(), player));
    }

    [Handles]
    internal static GS2GC_010_001_RetMailBrief Brief(GC2GS_010_001_ReqMailBrief request, Player player) =>
        new(0, Find(player, request.id).ToBrief(player.Clock));

    [Handles]
    internal static GS2GC_010_002_RetMailDetail Read(GC2GS_010_002_ReqMailDetail request, Player player)
    {
        var mail = Find(player, request.id);
        // Only marks the letter read. What is attached stays until Take.
        mail.IsRead = true;
        return new(0, mail.Id, mail.Text, mail.Words, mail.Attached);
    }

    [Handles]
    internal static GS2GC_010_003_RetGainAttach Take(GC2GS_010_003_ReqGainAttach request, Player player)
    {
        var mail = Find(player, request.id);
        Refusal.Unless(mail.HoldsGift(), NothingAttached);
        // Taking counts as reading, so a gift taken without opening the letter doesn't leave it
        // unread.
        mail.IsRead = true;
        mail.TakenMs = player.Clock.NowMs;
        // Attached items are in the client's form, with the type as a plain number, and are turned
        // into the form that Reward accepts.
        player.Reward(
            EGameEvent.GAIN_MAIL_REWARD,
            mail.Attached.Select(static item => new CommonCostItem((EItemType)item.itemType, item.subId, item.count)));
        return new(0, mail.Id, mail.TakenMs);
    }

    [Handles]
    internal static void Refresh(GC2GS_010_004_ReqRefresh request, Player player)
    {
        // Answers with one push for each letter newer than the client's highest id, and with
        // nothing when there is none.
        foreach (var mail in player.Mails().Where(mail => mail.Id > request.curMaxMailId))
            player.Push(new GS2GC_010_050_OnMailAdd(mail.ToBrief(player.Clock)));
    }

    static Letter Find(Player player, long id) => player.Mails().Find(mail => mail.Id == id) ?? throw new Refusal(Gone);
}
