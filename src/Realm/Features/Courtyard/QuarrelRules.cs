using Realm.Features.Consorts;

namespace Realm.Features.Courtyard;

/// <summary>What two consorts bring back from an activity for the player to judge.</summary>
static class QuarrelRules
{
    const long QuarrelChance = Chance.Always / 3;
    /// <summary>Skill experience for the one who was right, or shared by both; each of them also grows closer.</summary>
    const long Experience = 60, Intimacy = 1;

    /// <summary>Null if they got along. Quarrels of the activity's own kind are the likelier ones.</summary>
    public static Common_ConsortEventDialog? Stir(this Player player, ConsortYardActivityRefObj activity, long first, long second)
    {
        var file = player.Get<YardFile>();
        var things = player.Tables.consortYardThingsRefCore;
        var row = things.getRef(file.BrewingQuarrel)
            ?? (player.Dice.Hits(QuarrelChance) ? player.Dice.Pick(things.refList, one => one.type == activity.type ? 4 : 1) : null);
        file.BrewingQuarrel = 0;
        if (row == null)
            return null;
        file.Quarrels.Add(new(++file.LastQuarrel, row.id, first, second));
        return file.Quarrels[^1];
    }

    /// <summary>The first answer sides with the first consort, the second with the other, and any further one with both.</summary>
    [Handles]
    internal static void Judge(GC2GS_050_015_ReqDrawDialogReward request, Player player)
    {
        var quarrels = player.Get<YardFile>().Quarrels;
        var quarrel = quarrels.Find(one => one.id == request.id) ?? throw new Refusal(Refusal.Senseless);
        List<long> pleased = player.Tables.consortYardThingsRefCore.Row(quarrel.thingsId)
            .option_txt_dlg_respond_id_list.IndexOf(request.respondId) switch
        {
            < 0 => throw new Refusal(Refusal.Senseless),
            0 => [quarrel.firstConsortId],
            1 => [quarrel.secondConsortId],
            _ => [quarrel.firstConsortId, quarrel.secondConsortId],
        };
        var share = Experience / pleased.Count;
        quarrels.Remove(quarrel);
        pleased.ForEach(id => player.Grow(player.Consort(id), intimacy: Intimacy, experience: share));
        player.Push(new GS2GC_050_015_RetDrawDialogReward(
            0,
            [
                .. pleased.SelectMany(id =>
                    (Common_ItemInfoOfObj[])[Gain(id, EConsortRes.EXPERIENCE, share), Gain(id, EConsortRes.INTIMACY, Intimacy)]),
            ]));
        // After the answer: it closes the window that shows the rewards.
        player.Push(new GS2GC_050_055_OnRemoveDialogId(quarrel.id));

        Common_ItemInfoOfObj Gain(long consort, EConsortRes what, long count) => new(
            consort,
            (int)EItemType.CONSORT_RES,
            [new(player.Tables.consortResRefCore.refList.Find(row => row.type == what)?.id ?? 0, count)]);
    }

    [Command("lets the next activity that they collect end in this quarrel, as 1")]
    internal static void Quarrel(Player player, long row) =>
        player.Get<YardFile>().BrewingQuarrel = player.Tables.consortYardThingsRefCore.Row(row).id;
}
