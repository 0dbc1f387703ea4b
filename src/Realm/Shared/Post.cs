namespace Realm.Shared;

/// <summary>A mail as it is kept.</summary>
public sealed class Letter
{
    public long Id, CreatedMs, EndMs;

    /// <summary>Of the table of mails; 0 for one with a title and a text of its own.</summary>
    public long Row;

    public string Title = "", Text = "";

    /// <summary>For the places in the row's texts; keys are translated.</summary>
    public List<string> Words = [];

    public List<Common_ItemInfo> Attached = [];
    public bool IsRead;

    /// <summary>0 until what is attached has been taken.</summary>
    public long TakenMs;

    public bool HoldsGift() => Attached.Count > 0 && TakenMs == 0;

    public Common_MailBriefInfo ToBrief(RealmClock clock) =>
        new(Id, Row, Title, CreatedMs, IsRead, Attached.Count == 0 ? -1 : TakenMs, EndMs - clock.NowMs, Words);
}

/// <summary>Mail from any rule to any player, also one who is away.</summary>
public static class Post
{
    /// <summary>Of a mail whose row tells none.</summary>
    const long LifeMs = 30 * Period.Day;

    sealed class MailFile
    {
        public List<Letter> Letters = [];
        public long LastId, LoginMs;

        /// <summary>Its gift could be lost to an absence, so it ends a week after the next login at the earliest.</summary>
        public bool Waits(Letter letter, long now) =>
            letter.HoldsGift() && (letter.CreatedMs >= LoginMs || now >= LoginMs + Period.Week);
    }

    /// <summary>Sends a mail of the table.</summary>
    public static void Mail(
        this Player player, [Ref("mail")] long rowId, IEnumerable<string>? words = null, IEnumerable<CommonCostItem>? attached = null)
    {
        var row = player.Tables.mailRefCore.getRef(rowId) ?? throw new ArgumentException($"there is no mail {rowId}");
        Send(
            player,
            new Letter { Row = rowId, Words = [.. words ?? []] },
            attached,
            row.expired_secs > 0 ? row.expired_secs * Period.Second : LifeMs);
    }

    /// <summary>Sends what somebody has written.</summary>
    public static void Mail(this Player player, string title, string text, IEnumerable<CommonCostItem>? attached = null) =>
        Send(player, new Letter { Title = title, Text = text }, attached, LifeMs);

    /// <summary>The player's mails that haven't ended, the oldest first. Changes to them are saved.</summary>
    public static List<Letter> Mails(this Player player)
    {
        var (file, now) = (player.Get<MailFile>(), player.Clock.NowMs);
        file.Letters.RemoveAll(letter => letter.EndMs <= now && !file.Waits(letter, now));
        return file.Letters;
    }

    [On] internal static void KeepGifts(Player player, PlayerReturns news) => player.KeepGifts();

    /// <summary>For a player who is back.</summary>
    internal static void KeepGifts(this Player player)
    {
        var (file, now) = (player.Get<MailFile>(), player.Clock.NowMs);
        foreach (var letter in file.Letters.Where(letter => file.Waits(letter, now)))
            letter.EndMs = Math.Max(letter.EndMs, now + Period.Week);
        file.LoginMs = now;
    }

    static void Send(Player player, Letter letter, IEnumerable<CommonCostItem>? attached, long lifeMs)
    {
        var now = player.Clock.NowMs;
        letter.Id = ++player.Get<MailFile>().LastId;
        letter.CreatedMs = now;
        letter.EndMs = now + lifeMs;
        // A reward is drawn now, since the mail shows what it holds.
        foreach (var (item, count) in (attached ?? []).SelectMany(Open).Named())
            letter.Attached.Count(item.itemType, item.itemId, count);
        player.Mails().Add(letter);
        player.Push(new GS2GC_010_050_OnMailAdd(letter.ToBrief(player.Clock)));

        IEnumerable<CommonCostItem> Open(CommonCostItem one) =>
            one.item is { } item && Belonging.Of(item.itemType) is Rewards kind
                ? kind.Becomes(player, item.itemId, one.count).SelectMany(Open)
                : [one];
    }
}
