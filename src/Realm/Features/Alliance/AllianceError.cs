/*
 * Numbers the reasons for refusing an alliance request; Refusal.Unless takes one along with the
 * condition that must hold.
 */
namespace Realm.Features.Alliance;

static class AllianceError
{
    /// <summary>
    /// The attribute covers every constant of its declaration, so one added after a comma needs
    /// none of its own.
    /// </summary>
    [Reason] public const int NotMember = 13601,
        AlreadyMember = 13602,
        MustWait = 13603,
        Unknown = 13604,
        Full = 13605,
        AlreadyApplied = 13606,
        NoneFree = 13607;
    [Reason] public const int NoRight = 13610,
        NoSuchMember = 13611,
        NoApplication = 13612,
        NoSeat = 13613,
        TooLittleDevotion = 13614,
        NoHeir = 13615,
        TransferWaits = 13616;
    [Reason] public const int NameUnfit = 13620,
        NameTaken = 13621,
        TextUnfit = 13622,
        PasswordUnfit = 13623,
        WrongPassword = 13624,
        NoPassword = 13625,
        NoMessagesLeft = 13626;
    [Reason] public const int Devoted = 13630, FlameHighest = 13631, NothingToDraw = 13632, BoxClosed = 13633;
}
