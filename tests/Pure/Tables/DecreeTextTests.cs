namespace Tables;

public sealed class DecreeTextTests
{
    [Theory]
    [InlineData("civilian:2;army:-1", "CIVILIAN:2 ARMY:-1", 0)]
    [InlineData("ARMY:1：NOBLE:-2;", "ARMY:1 NOBLE:-2", 0)]
    [InlineData("CIVILIAN：2", "NONE:0 NONE:0", 2)]
    [InlineData("NOBLE:x", "NOBLE:0", 1)]
    [InlineData("", "", 0)]
    public void What_a_decree_moves_is_read_as_far_as_it_goes(string text, string read, int faults)
    {
        var reported = new List<string>();
        using (Faults.Collect(reported.Add))
            Assert.Equal(read, string.Join(' ', AffairDecreeRefObj.readFromStr(text)));
        Assert.Equal(faults, reported.Count);
    }
}
