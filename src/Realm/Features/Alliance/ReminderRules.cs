namespace Realm.Features.Alliance;

/// <summary>What a player is still to be told: the latest of each kind, until they have read it.</summary>
static class ReminderRules
{
    sealed class ReminderFile
    {
        public GS2GC_023_021_RetAllRemindMsg All = new();
        public long LastId;
    }

    public static GS2GC_023_021_RetAllRemindMsg Reminders(this Player player) => player.Get<ReminderFile>().All;

    /// <param name="write">Gets the reminders, and an id for the new one.</param>
    public static void Remind(this Player player, Action<GS2GC_023_021_RetAllRemindMsg, long> write) =>
        write(player.Reminders(), ++player.Get<ReminderFile>().LastId);

    /// <summary>Those of an alliance that the player has left mean nothing in the next.</summary>
    public static void ForgetReminders(this Player player) =>
        player.Get<ReminderFile>().All = new()
        {
            dissolveMsg = player.Reminders().dissolveMsg,
            byKickedMsg = player.Reminders().byKickedMsg,
        };

    [Handles]
    internal static GS2GC_023_021_RetAllRemindMsg All(GC2GS_023_021_ReqAllRemindMsg request, Player player) => player.Reminders();

    /// <summary>Only a new password puts out the reminder of it.</summary>
    [Handles]
    internal static GS2GC_023_023_RetSetReadRemindMsg Read(GC2GS_023_023_ReqSetReadRemindMsg request, Player player)
    {
        var all = player.Reminders();
        player.Get<ReminderFile>().All = new(
            0,
            Unread(all.passedMsg, all.passedMsg.msgId),
            Unread(all.dissolveMsg, all.dissolveMsg.msgId),
            Unread(all.byKickedMsg, all.byKickedMsg.msgId),
            Unread(all.transferMsg, all.transferMsg.msgId),
            Unread(all.allianceUpLevelMsg, all.allianceUpLevelMsg.msgId),
            Unread(all.positionUpdateMsg, all.positionUpdateMsg.msgId),
            Unread(all.refusedMsg, all.refusedMsg.msgId),
            Unread(all.announceMsg, all.announceMsg.msgId),
            all.passwordMsg,
            Unread(all.flameMsg, all.flameMsg.msgId),
            Unread(all.lastWeekFlameMsg, all.lastWeekFlameMsg.msgId));
        return new(0);

        T Unread<T>(T reminder, long id) where T : new() => id == request.id ? new() : reminder;
    }
}
