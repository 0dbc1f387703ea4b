/*
 * Hunts the boss and raises pets through the client's own components, against the server. Shoot
 * goes through Heard, which listens first, then sends, then waits for the first result, so each
 * shot is checked by its answer. Commands move the clock through the hunt, which lasts an hour.
 */
using Client.Features.Hunting;
using Protocol;
using Realm.Shared;

namespace Tests;

public sealed class HuntingChaseTests : HuntingTest
{
    /// <summary>
    /// Without a round the current one is sent; -1 is also what KeyPointAt returns when no key
    /// point is met.
    /// </summary>
    GS2GC_024_005_RetHuntBoss Shoot(List<long> party, int keyPoint = -1, long? round = null) =>
        Heard(Chase.OnHuntingBossResult, () => Chase.reqHuntBoss(round ?? Chase.Round, Chase.CurHuntingBossInfo!.BossId, party, keyPoint));

    [Fact]
    public void A_party_that_cannot_ride_is_refused()
    {
        Command("beast 20");
        Assert.Equal(0, Shoot([Heroes[0]]).errCode);
        foreach (var (party, code) in (List<(List<long>, int)>)
            [([], 9005), ([Heroes[1], Heroes[1]], 9005), ([999], 9022), ([Heroes[0]], 14203), (Heroes, 14202)])
            Assert.Equal(code, Shoot(party).errCode);
        // A refusal must not use a hero up: Heroes[1] was in a refused party and still counts as
        // rested here, so the wrong round, and later the closed hunt, is the cause.
        Assert.Equal(14201, Shoot([Heroes[1]], round: 19).errCode);
        Command("time +1h");
        Assert.Equal(14200, Shoot([Heroes[1]]).errCode);
    }

    [Fact]
    public void Wounds_stay_and_a_hero_rides_three_times_a_period()
    {
        Command("beast 20");
        var hero = Me.heroComp.heroes[0];
        var cups = There.Has(EItemType.BAG_ITEM, 6004);
        for (var ride = 1; ride <= 3; ride++)
        {
            Assert.Equal(3000, Shoot([hero.id], keyPoint: 0).catchPlusPer);
            Assert.Equal(ride * hero.power, Chase.CurHuntingBossInfo!.TotalBlood - Chase.CurHuntingBossInfo.CurBlood);
            Chase.reqRecoverHeroHuntBoss(hero.id);
            Wait(0.3);
        }
        // Three recoveries are asked for but only two cups go: after the third ride there is no
        // further one to recover for.
        Assert.Equal(cups - 2, There.Has(EItemType.BAG_ITEM, 6004));
        Assert.Equal(EHuntingHeroState.ALREADY_ATTACK, Chase.Party.Told.Single().HeroHuntingState);

        Command("time +2h");
        Assert.Equal(1, Chase.Round);
        Assert.All(Chase.Party.Everybody, static one => Assert.True(one.CanAttack));
    }

    [Theory]
    [InlineData(3.5f, 0), InlineData(0.4f, 1), InlineData(1.7f, 2), InlineData(0.9f, -1)]
    public void The_moment_of_the_beat_names_the_key_point(float loops, int keyPoint) =>
        Assert.Equal(keyPoint, Chase.CurHuntingBossInfo!.KeyPointAt(loops));

    [Fact]
    public void After_the_close_the_times_are_asked_for_once()
    {
        var asked = 0;
        var scope = new Scope();
        var hours = new OpeningHours(scope, () => asked++, default, default, default);
        hours.Set(100, 300);
        hours.Watch(scope);
        Wait(2);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void Who_is_elsewhere_hears_that_the_hunt_is_over()
    {
        // About three seconds of the hour remain, so the hunt is still open at first, and the
        // five-second wait runs past its close.
        Command("time +59.95m");
        Assert.True(Chase.Hours.IsOpen);
        Wait(5);
        Assert.False(Chase.Hours.IsOpen);
    }

    [Fact]
    public void Cards_raise_a_pet_and_a_name_costs_crystals()
    {
        Command("cards 2 RARE5 2");
        Command("cards 2 RARE1 1");
        Command("give CURRENCY 1 100");
        var kennel = Me.huntingPetComp;
        var crystals = There.Has(ECurrency.CRYSTAL);
        // Only two such cards are held, so asking for three must take none, or the next request
        // would fall short. The name with a leading space costs nothing either, as 50 crystals go
        // in all.
        kennel.reqConsumePetCard(2, EHuntingPetRareEnum.RARE5, 3);
        kennel.reqConsumePetCard(2, EHuntingPetRareEnum.RARE5, 2);
        kennel.reqChgPetName(2, " Rex");
        kennel.reqChgPetName(2, "Rex");
        Wait(0.5);
        var pet = kennel.getPetById(2)!;
        Assert.Equal((13, 4222, "Rex"), (pet.Level, pet.ActorId, pet.Name));
        Assert.Equal(EHuntingPetRareEnum.RARE1, pet.PetCardInfoList.Single().PetRare);
        Assert.Equal(crystals - 50, There.Has(ECurrency.CRYSTAL));
    }
}
