/*
 * Plays the world boss siege and the shared hunting boxes from the client against a running realm.
 * GM commands set up cards, the boss's life and the clock; the tests then send client requests and
 * compare the state that comes back. A siege test joins the fight and chooses a pet before it
 * attacks.
 */
using Client.Features.Chat;
using Client.Features.Hunting;
using Protocol;
using Realm;
using Realm.Features.Rankings;

namespace Tests;

public sealed class HuntingWorldBossTests : HuntingTest
{
    void JoinFight() => Heard(Siege.OnJoinWorldBossHunting, Siege.reqJoinWorldBossHunting);

    [Fact]
    public void An_attack_counts_once_with_its_pet_through_a_cut_and_a_restart()
    {
        Command("cards 5 RARE1 1");
        Command("wound 1000000000 600");
        JoinFight();
        Siege.reqChooseFightingPet(5);
        Heard(Siege.OnHuntingWorldBossResultSuc, () => Siege.reqAttackBoss(Heroes[..5]));
        // Read as soon as the result arrives, this life does not yet contain the blow, which is
        // why it can serve as the value before it.
        var life = Siege.WorldBossInfo!.hpCur;
        Wait(2);
        Realm.Cut();
        Wait(12);
        // Rounds down for each hero before adding, so the order matters: two heroes of power 102
        // deal 137 + 137 = 274, while rounding their total would give 275.
        var dealt = Me.heroComp.heroes.Take(5).Sum(static hero => hero.power * 135 / 100);
        Assert.Equal(life - dealt, Siege.WorldBossInfo.hpCur);

        var cid = Me.cid;
        Realm.Dispose();
        // The new realm opens the same folder, so the score can only come from what the first one
        // stored.
        Realm = new LocalRealm(Folder);
        Assert.Equal(dealt, Realm.Players.Find(cid)!.ToPerson().Score(ERankID.PLAYER_WORLD_BOSS));
    }

    [Fact]
    public void The_people_kill_it_late_and_their_pet_comes_next()
    {
        JoinFight();
        Command("time +16m");
        Assert.True(Siege.BossHp > 0);
        Command("time +3.5m");
        Assert.Equal(0, Siege.BossHp);
        var killer = Siege.WorldBossInfo!.killerName;
        Command("time +1m");
        Assert.Equal(killer, Siege.OwnerName);
        // The next boss has its life and its owner already while the siege is still closed.
        Assert.True(Siege.BossHp > 0 && !Siege.Hours.IsOpen);
    }

    [Fact]
    public void An_owner_cannot_send_the_boss_against_itself()
    {
        Command("cards 2 RARE1 1");
        Command("wound 1 60");
        JoinFight();
        Siege.reqChooseFightingPet(2);
        Assert.True(Heard(Siege.OnHuntingWorldBossResult, () => Siege.reqAttackBoss(Heroes[..2])).isKilled);
        Assert.Single(Siege.Party.Told);
        Command("time +1h");
        JoinFight();
        Siege.reqChooseFightingPet(2);
        Siege.setFightingPetId(2);
        Wait(0.3);
        Assert.Equal((2, "Lin", 0), (Siege.BossId, Siege.OwnerName, Siege.FightingPetId));
    }

    [Fact]
    public void A_shared_box_answers_in_all_five_ways()
    {
        Until(static () => Me.chatComp.getSessionInitState(EChatSessionType.US_SINGLE));
        Assert.True(Heard(Chase.OnHuntingBossResult, static () => Chase.reqHuntBoss(1, 1, Heroes[..5], -1)).win);
        Assert.Equal(EHuntingBoxType.FAIL_SELFBOX, Draw());
        for (var i = 0; i < 5; i++)
        {
            Command("box");
            Assert.Equal((EHuntingBoxType.NONE, EHuntingBoxType.ALREADY_OPEN), (Draw(), Draw()));
        }
        Command("box");
        // Five boxes have been opened, so the sixth is refused for the count; four minutes later
        // the same box answers FAIL_ALLOPEN.
        Assert.Equal(EHuntingBoxType.FAIL_NOTIMES, Draw());
        Command("time +4m");
        Assert.Equal(EHuntingBoxType.FAIL_ALLOPEN, Draw());

        EHuntingBoxType Draw()
        {
            Wait(0.3);
            // The highest id is the newest box, so two draws in a row without a new box hit the
            // same one.
            var box = Me.chatComp.getMsgList(EChatSessionType.US_SINGLE).Select(static line => line.content).OfType<HuntingBoxChatContent>()
                .Select(static content => content.boxInfo).MaxBy(static one => one.uniqueId)!;
            Heard(box.onBoxInfoUpdate, () => Me.chatComp.reqGainHuntingBox(box.uniqueId));
            return box.boxType;
        }
    }
}
