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
}
