/*
 * Sends training requests to the server and reads back codes, occupied slots and messages. The
 * first slot opens with the level, further ones are bought, and time commands bring a training to
 * its end. The last test only reads and writes a stored group.
 */
using Client.Features.Heroes;
using Protocol;
using Realm.Shared;

namespace Tests.Features.Heroes;

public sealed class TrainingTests : RuleTest
{
    const long Luo = 101, Shen = 102, Gu = 103, Stranger = 116;

    int Train(int slot, long hero) => Ask<GS2GC_013_002_RetSingleTrain>(new GC2GS_013_002_ReqSingleTrain(slot, hero)).errCode;
    int Buy() => Ask<GS2GC_013_006_RetBuySlot>(new GC2GS_013_006_ReqBuySlot()).errCode;
    GS2GC_013_004_RetSingleFinish Finish(int slot) => Ask<GS2GC_013_004_RetSingleFinish>(new GC2GS_013_004_ReqSingleFinish(slot));
    IEnumerable<long> Trainees() =>
        Ask<GS2GC_013_001_RetTainList>(new GC2GS_013_001_ReqTainList()).slots.Select(static slot => slot.heroId);

    [Fact]
    public void A_slot_takes_one_idle_hero_of_the_player()
    {
        Enter();
        Assert.NotEqual(0, Train(1, Luo));
        Realm.Obey(["param", "LEVEL", "9"]);
        Buy();

        Assert.Equal(0, Train(1, Luo));
        // In turn: the slot is taken, the hero is training, the hero is not owned, the slot is not
        // bought, the training still runs, the slot is empty.
        Assert.All([Train(1, Shen), Train(2, Luo), Train(2, Stranger), Train(3, Shen), Finish(1).errCode, Finish(2).errCode], static code =>
            Assert.NotEqual(0, code));
        // Luo is busy and one slot is free, so Gu takes it and Shen is left out.
        Ask<GS2GC_013_003_RetMultiTrain>(new GC2GS_013_003_ReqMultiTrain([Luo, Gu, Shen]));

        Assert.Equal([Luo, Gu], Trainees());
    }

    [Fact]
    public void The_gains_come_once_and_before_the_slot_empties()
    {
        Enter();
        Realm.Obey(["param", "LEVEL", "9"]);
        Train(1, Luo);
        Realm.Obey(["time", "+5m"]);
        // This request lets messages due from the five minutes arrive before Heard is cleared, so
        // that only those of Finish are compared.
        Trainees();
        Heard.Clear();

        Assert.Equal(Luo, Finish(1).results.Single().heroId);

        Assert.Equal([(7, 54), (7, 57), (13, 51), (13, 4)], Heard.Select(static one => ((int)one.getMainOrder(), (int)one.getSubOrder())));
        Assert.NotEqual(0, Finish(1).errCode);
    }

    [Fact]
    public void Each_slot_has_its_price_and_there_are_ten()
    {
        var player = Enter();
        Realm.Obey(["give", "CURRENCY", "1", "20000"]);
        var before = player.Has(ECurrency.CRYSTAL);

        Assert.Equal(9, Enumerable.Range(0, 12).Count(_ => Buy() == 0));
        // At least 10,100 crystals are left, so the last three purchases fail for want of slots,
        // not of money.
        Assert.Equal(9900, before - player.Has(ECurrency.CRYSTAL));
    }

    [Theory]
    [InlineData("02000000 0500000000000000 0700000000000000", new long[] { 5, 7 })]
    [InlineData("FFFFFF7F 0500000000000000 0700", new long[] { 5 })]
    [InlineData("FFFFFFFF 0500000000000000", new long[0])]
    public void A_stored_group_holds_only_what_is_there(string stored, long[] heroes)
    {
        var group = new ClientData_TrainGroup();

        // Reading twice into one object shows that fromBytes replaces the list instead of adding
        // to it.
        group.fromBytes(Convert.FromHexString(stored.Replace(" ", "")));
        group.fromBytes(group.toBytes());

        Assert.Equal(heroes, group.HeroList);
    }
}
