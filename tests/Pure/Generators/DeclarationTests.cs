namespace Tests;

/// <summary>What the compiler says to faulty declarations, and what it does again after an edit.</summary>
public sealed class DeclarationTests
{
    [Theory]
    [InlineData("GAME001", "[Table(\"a\")] public partial class Row { [Key] public long id; } [Table(\"a\")] public partial class Other { [Key] public long id; }")]
    [InlineData("GAME010", "[Table(\"a\")] public partial class Row { public long id; }")]
    [InlineData("GAME011", "[Table(\"a\")] public partial class Row { [Key] public string id = \"\"; }")]
    [InlineData("GAME012", "[Table(\"a\")] public partial class Row { [Key] public long id; public Uri at = new(\"\"); }")]
    [InlineData("GAME013", "[Table(\"a\")] public partial class Row { [Key] public long id; [Ref(\"b\")] public long b; }")]
    [InlineData("GAME001", "[Protocol.Message(7, 1)] partial class GS2GC_007_001_A; [Protocol.Message(7, 1)] partial class GS2GC_007_001_B;")]
    [InlineData("GAME030", "[Protocol.Message(7, 1)] partial class GS2GC_007_001_A(DateTime at);")]
    [InlineData("GAME020", "[Binding(\"a\", \"b\")] public class Part { }")]
    public void A_mistake_is_named_where_it_stands(string rule, string declaration)
    {
        var errors = new Generated("using Engine; namespace Tables; " + declaration).Errors;
        Assert.StartsWith(rule + ": ", errors[0]);
        Assert.All(errors, error => Assert.StartsWith("GAME", error));
    }

    [Fact]
    public void An_edit_writes_one_output_anew()
    {
        var generated = new Generated("""
            namespace Tables;
            [Table("a", Map = "a")] public sealed partial class ARow { [Key] public long id; public int b; }
            [Table("b", Map = "b")] public sealed partial class BRow { [Key] public long id; public int b; }
            [Protocol.Message(7, 1)] partial class GS2GC_007_001_A(string name, List<Common_B> bs);
            [Protocol.Message(7, 2)] partial class GS2GC_007_002_B(Common_B b);
            [Protocol.Record] partial class Common_B(int b);
            """);
        Assert.Equal([], generated.Errors);

        generated.Edit("public int b; }\n[Table(\"b\"", "public int c;\npublic float d; }\n[Table(\"b\"");
        Assert.Equal([], generated.Errors);
        Assert.Equal(["ARow.g.cs"], generated.Rewritten);

        generated.Edit("string name", "string name, [Protocol.Secret] string key");
        Assert.Equal([], generated.Errors);
        Assert.Equal(["GS2GC_007_001_A.g.cs"], generated.Rewritten);
    }
}
