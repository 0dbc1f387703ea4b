using Protocol;

namespace Tests;

public sealed class RegistryTests
{
    [Fact]
    public void A_number_taken_twice_names_both()
    {
        var registry = new Registry();
        registry.Add(7, "first");
        registry.Add(3, "second");
        Assert.Equal(["second", "first"], registry.All<string>());
        var fault = Assert.Throws<InvalidOperationException>(() => registry.Add(7, "third"));
        Assert.Contains("first", fault.Message);
        Assert.Contains("third", fault.Message);
    }

    [Fact]
    public void What_comes_later_comes_with_the_first_question()
    {
        var registry = new Registry();
        registry.Later<string>(static all => all.Add(2, "second"));
        registry.Later<string>(static all => all.Add(1, "first"));
        registry.Later<Registry>(static _ => Assert.Fail("nobody asked for these"));
        Assert.Equal("second", registry.Find<string>(2));
        Assert.Equal(["first", "second"], registry.All<string>());
    }

    [Fact]
    public void An_attribute_of_ones_own_registers_classes_by_number()
    {
        var registry = new Registry();
        Registration.Register(registry);
        Assert.Equal("bell", registry.Find<Maker<Sound>>(7)!.Make().Name);
    }
}

public abstract class Sound
{
    public abstract string Name { get; }
}

[Numbered<Sound>]
sealed class SoundAttribute(int number) : Attribute
{
    public int Number => number;
}

[Sound(7)]
sealed class Bell : Sound
{
    public override string Name => "bell";
}
