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
    [InlineData("GAME040", "static class A { [Handles] static void on(GC2GS_004_003_ReqCheckName m) { } }")]
    [InlineData("GAME041", "class A { [Handles] void on(GS2GC_004_003_RetCheckName m) { } }")]
    [InlineData("GAME050", "[Window] partial class W { }")]
    [InlineData("GAME051", "class M : _A_GGUI_BasicUIWndMono { } [Window(EKVUIWndLayer.TOP)] partial class W : _A_GGUI_Wnd<M> { }")]
    [InlineData("GAME052", "class M : _A_GGUI_BasicUIWndMono { } class W(M m) : _A_GGUI_SubWnd<M>(m) { [Click] void btnGo() { } }")]
    [InlineData("GAME053", "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } [Window] partial class W : _A_GGUI_SubWnd<M> { [Click] void btnGoo() { } }")]
    [InlineData("GAME054", "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } [Window] partial class W : _A_GGUI_SubWnd<M> { [Click] void btnGo(int i) { } }")]
    [InlineData("GAME055", "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } [Window] partial class W : _A_GGUI_SubWnd<M> { [Part] W btnGo; }")]
    [InlineData("GAME060", "class A { [Node(\"N\")] public void open() { } }")]
    [InlineData("GAME070", "[Page(EMainUIView.BAG)] partial class P { }")]
    [InlineData("GAME071", "[Page(EMainUIView.BAG, typeof(string))] partial class P : _A_AdditionMainUIScene { }")]
    public void A_mistake_is_named_where_it_stands(string rule, string declaration)
    {
        var errors = new Generated("using Client.UI; using Engine; using Protocol; namespace Tables; " + declaration).Errors;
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
