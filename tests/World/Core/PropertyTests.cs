/*
 * Checks how property values are summed, per container and over the containers registered with a
 * manager. Modifiers are parsed from text and added with a factor. The manager takes up changes
 * when calculateChgProperties is called and then tells the new totals through propertyChgDelegate.
 */
using Client.Core;
using Protocol;
using Tables;

namespace Tests;

public sealed class PropertyTests
{
    const EPlayerPropertyType Gold = EPlayerPropertyType.LEVY_ADD_GOLD, Food = EPlayerPropertyType.LEVY_ADD_FOOD;

    static PlayerPropertyModifier Modifier(string text)
    {
        var modifier = new PlayerPropertyModifier();
        modifier.ParseFromString(text);
        return modifier;
    }

    [Fact]
    public void Totals_follow_their_containers_with_one_call_a_change()
    {
        var level = new PlayerPropertyContainer();
        var buffs = new PlayerPropertyContainer();
        var manager = new PlayerPropertyMgr();
        var told = new List<string>();
        manager.propertyChgDelegate = (type, total) => told.Add($"{type} {total}");
        level.setValue(Gold, 3);
        // The level container is registered twice but counted once, so gold is 3 and not 6. The
        // first sum is made without a call to the delegate.
        foreach (var container in (PlayerPropertyContainer[])[level, buffs, level])
            manager.regPropertyContainer(container);
        manager.initProperties();
        Assert.Equal((3, 0), (manager.getValue(Gold), told.Count));

        buffs.addModifier(Modifier("LEVY_ADD_GOLD:2;LEVY_ADD_GOLD:1;LEVY_ADD_FOOD:5"), 2);
        for (var i = 0; i < 10; i++)
            level.chgValue(Gold, 1);
        manager.calculateChgProperties();
        // Gold is 3 + 10 from the level and (2 + 1) * 2 from the buffs, which makes 19. Ten single
        // changes lead to one call.
        Assert.Equal(["LEVY_ADD_GOLD 19", "LEVY_ADD_FOOD 10"], told);

        level.addModifier(Modifier("LEVY_ADD_FOOD:5"));
        level.removeModifier(Modifier("LEVY_ADD_FOOD:5"));
        manager.calculateChgProperties();
        // Adding and removing the same modifier leaves the total at 10, and an unchanged total is
        // not told.
        Assert.Equal(2, told.Count);

        buffs.clear();
        manager.calculateChgProperties();
        Assert.Equal((13, 0), (manager.getValue(Gold), manager.getValue(Food)));
    }

    /// <summary>
    /// Percentages are in ten-thousandths, and the two are added before they are applied: 500 +
    /// 1000 is 15 percent, so 1200 becomes 1380. Applied one after the other they would give 1386.
    /// </summary>
    [Theory]
    [InlineData(100, 1000, 0, 111)]
    [InlineData(1000, 0, 1000, 1100)]
    [InlineData(1200, 500, 1000, 1380)]
    [InlineData(-1000, 0, 500, -1050)]
    public void Attributes_are_raised_by_percentages_and_rounded_up(long flat, long own, long all, long expected)
    {
        var hero = new BasicPropertyContainer();
        hero.setValue(EBasicAttr.STR, flat);
        hero.setValue(EBasicAttr.STR_PER, own);
        hero.setValue(EBasicAttr.S_I_P_C_PER, all);
        Assert.Equal(expected, hero.getValue(EBasicAttr.STR));
    }

    [Fact]
    public void Containers_add_what_they_hold()
    {
        var one = new BasicPropertyContainer();
        var sum = new BasicPropertyContainer();
        one.setValue((int)EBasicAttr.S_I_P_C, 10);
        one.setValue(99, 7);
        // Added three times and removed once, the container counts twice, which gives 80.
        sum.addContainer(one, 3);
        sum.removeContainer(one);
        // The 10 counts for four attributes, hence 40. The 7 stored under 99 does not enter the
        // sum, and reading index -1 gives 0.
        Assert.Equal((40, 80, 0), (one.calcAllPropertyValue(), sum.calcAllPropertyValue(), new HeroPropertyContainer().getValue(-1)));
        Assert.Equal("NONE:0\nBE_DEFEAT_TOWER_NUM:0\nBE_DEFEAT_BASE_NUM:0", $"{new PTBCampPropertyMgr()}");
    }
}
