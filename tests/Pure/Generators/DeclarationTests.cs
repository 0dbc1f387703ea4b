namespace Tests;

/// <summary>What the compiler says to faulty declarations, and what it does again after an edit.</summary>
public sealed class DeclarationTests
{
    [Theory]
    [InlineData(
        "GAME001",
        "[Table(\"a\")] public partial class Row { [Key] public long id; } "
            + "[Table(\"a\")] public partial class Other { [Key] public long id; }")]
    [InlineData("GAME002", "class A { [Handles] void on(GS2GC_004_003_RetCheckName m) { } }")]
    [InlineData("GAME010", "[Table(\"a\")] public partial class Row { public long id; }")]
    [InlineData("GAME011", "[Table(\"a\")] public partial class Row { [Key] public string id = \"\"; }")]
    [InlineData("GAME012", "[Table(\"a\")] public partial class Row { [Key] public long id; public Uri at = new(\"\"); }")]
    [InlineData("GAME013", "[Table(\"a\")] public partial class Row { [Key] public long id; [Ref(\"b\")] public long b; }")]
    [InlineData(
        "GAME001",
        "[Protocol.Message(7, 1)] partial class GS2GC_007_001_A; [Protocol.Message(7, 1)] partial class GS2GC_007_001_B;")]
    [InlineData("GAME030", "[Protocol.Message(7, 1)] partial class GS2GC_007_001_A(DateTime at);")]
    [InlineData("GAME020", "[Binding(\"a\", \"b\")] public class Part { }")]
    [InlineData("GAME040", "static class A { [Handles] internal static void on(GC2GS_004_003_ReqCheckName m) { } }")]
    [InlineData("GAME041", "class A { [Handles] internal void on(GS2GC_004_003_RetCheckName m) { } }")]
    [InlineData("GAME050", "[Window] partial class W { }")]
    [InlineData("GAME051", "class M : _A_GGUI_BasicUIWndMono { } [Window(EKVUIWndLayer.TOP)] partial class W : _A_GGUI_Wnd<M> { }")]
    [InlineData("GAME052", "class M : _A_GGUI_BasicUIWndMono { } class W(M m) : _A_GGUI_SubWnd<M>(m) { [Click] void btnGo() { } }")]
    [InlineData(
        "GAME053",
        "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } "
            + "[Window] partial class W : _A_GGUI_SubWnd<M> { [Click] void btnGoo() { } }")]
    [InlineData(
        "GAME054",
        "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } "
            + "[Window] partial class W : _A_GGUI_SubWnd<M> { [Click] void btnGo(int i) { } }")]
    [InlineData(
        "GAME055",
        "class M : _A_GGUI_BasicUIWndMono { public Button btnGo; } [Window] partial class W : _A_GGUI_SubWnd<M> { [Part] W btnGo; }")]
    [InlineData(
        "GAME056",
        "[Window] partial class W : _A_GGUI_SubWnd<GGUIMonoRule> "
            + "{ [Listen(WinMsgType.CUSTOM_RELOAD)] void on(long id) => WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD, 5); }")]
    [InlineData("GAME060", "class A { [Node(\"N\")] public void open() { } }")]
    [InlineData("GAME061", "class A { [Sample] internal static string text(int i) => \"\"; }")]
    [InlineData("GAME070", "[Page(EMainUIView.BAG)] partial class P { }")]
    [InlineData("GAME071", "[Page(EMainUIView.BAG, typeof(string))] partial class P : _A_AdditionMainUIScene { }")]
    [InlineData("GAME080", "[PlayerComponent(EPlayerCompType.HERO, \"heroComp\")] partial class C { }")]
    [InlineData(
        "GAME081",
        "[PlayerComponent(EPlayerCompType.HERO, \"heroComp\", Ask = typeof(string))] partial class C : _AZRBasicPlayerComponent { }")]
    [InlineData(
        "GAME082",
        "[PlayerComponent(EPlayerCompType.HERO, \"a\", EPlayerCompType.BAG)] partial class C : _AZRBasicPlayerComponent { } "
            + "[PlayerComponent(EPlayerCompType.BAG, \"b\", EPlayerCompType.HERO)] partial class D : _AZRBasicPlayerComponent { }")]
    [InlineData("GAME090", "class A { [Condition] internal static bool CS_W(long min) => true; }")]
    [InlineData("GAME091", "class A { [Variable] internal static int CS_V(long min) => 1; }")]
    [InlineData("GAME092", "class A { [Effect] internal static void C_DLG_SHAKE(Uri at) { } }")]
    [InlineData("GAME095", "class C { } [Numbered<C>] class CAttribute(int n) : Attribute { public int N => n; } [C(5)] class D { }")]
    public void A_mistake_is_named_where_it_stands(string rule, string declaration)
    {
        var errors = new Generated(
            "using Client.Core; using Client.Player; using Client.UI; using Engine; using Protocol; namespace Tables; " + declaration
        ).Errors;
        Assert.StartsWith(rule + ": ", errors[0]);
        Assert.All(errors, error => Assert.StartsWith("GAME", error));
    }

    [Theory]
    [InlineData("[Window] partial class W : _A_GGUI_SubWnd<GGUIMonoRule> { [Listen(WinMsgType.TYPO)] void on() { } }")]
    [InlineData("[Window] partial class W : _A_GGUI_SubWnd<GGUIMonoRule> { [Listen(WinMsgType.TYPO)] void on(long id) { } }")]
    [InlineData(
        "[Binding(\"a\", \"b\")] class M : _A_GGUI_BasicUIWndMono { } "
            + "[Window(EKVUIWndLayer.TYPO)] partial class W : _A_GGUI_Wnd<M> { [Node(\"N\")] public void open() { } }")]
    [InlineData("[Page(EMainUIView.TYPO)] partial class P : _A_AdditionMainUIScene { object o = P.instance; }")]
    [InlineData(
        "[View(ETDSceneType.TYPO)] partial class V : _A_AdditionMainTDScene { object o = V.instance; "
            + "public override bool checkNeedReload() => false; "
            + "public override System.Threading.Tasks.Task<bool> checkSceneAndEnter() => null!; }")]
    [InlineData("class A { [JumpTarget(EMainNodeEffectOp.TYPO)] internal static void go() { } }")]
    [InlineData(
        "[PlayerComponent(EPlayerCompType.TYPO, \"heroComp\")] partial class C : _AZRBasicPlayerComponent { object o = C.instance; }")]
    [InlineData(
        "[PlayerComponent(EPlayerCompType.HERO, \"heroComp\")] partial class C : _AZRBasicPlayerComponent "
            + "{ [Badge(1, WinMsgType.TYPO)] internal int count => 1; }")]
    [InlineData("[Table(\"a\")] public partial class Row { [Key] public long id; [Below(Limits.TYPO)] public long b; } class Limits;")]
    public void A_misspelt_name_is_the_only_error(string declaration)
    {
        var errors = new Generated(
            "using Client.Core; using Client.Player; using Client.Scenes; using Client.UI; using Engine; using Protocol; namespace Tables; "
                + declaration).Errors;
        Assert.StartsWith("CS0117: ", Assert.Single(errors));
    }

    [Fact]
    public void An_edit_writes_one_output_anew()
    {
        var generated = new Generated("""
            using Client.Core; using Client.Player; using Client.UI; using Engine; using Protocol;
            namespace Tables;
            [Table("a")] public sealed partial class ARow { [Key] public long id; public int b; }
            [Table("b")] public sealed partial class BRow { [Key] public long id; public int b; }
            public sealed class Mono : _A_GGUI_BasicUIWndMono { public Button btnGo, btnStay; public List<Button> btnRow; }
            [Window] public sealed partial class First : _A_GGUI_SubWnd<Mono> { [Click] void btnGo() { } }
            [Window] public sealed partial class Second : _A_GGUI_SubWnd<Mono> { [Click("btnStay")] void stay() { } }
            [Window] public sealed partial class Third : _A_GGUI_SubWnd<Mono> { [Click] void btnRow(int at) { } }
            static class Kinds
            {
                [Handles] internal static void on(GS2GC_004_003_RetCheckName m) => Log.Info("checked");
                [Condition] internal static bool CS_V(long min) => min > 5;
                [Condition] internal static bool CS_PARAM(long min) => min > 6;
            }
            """);
        Assert.Equal([], generated.Errors);

        Edit("b; }\n[Table(\"b\"", "c;\npublic float d; }\n[Table(\"b\"", "Tables.ARow.g.cs");
        Edit("(\"btnStay\")", "(\"btnGo\")", "Tables.Second.g.cs");
        Edit("[Click] void btnRow", "[Click(Toggles = true)] void btnRow", "Tables.Third.g.cs");
        Edit("CS_PARAM(long min)", "CS_PARAM(long min, long max = 5)", "Registration.Conditions.g.cs");
        Edit("min > 5", "min > 7");
        Edit("\"checked\"", "\"read\"");

        void Edit(string old, string now, params string[] rewritten)
        {
            generated.Edit(old, now);
            Assert.Equal([], generated.Errors);
            Assert.Equal(rewritten, generated.Rewritten);
        }
    }

    [Theory]
    [InlineData("Refuse(Known); Refuse(isFull ? Known : 1 + code); Refuse(code);")]
    [InlineData("Refuse(Other);", "Other")]
    [InlineData("Refuse(isFull ? Known : Other);", "Other")]
    [InlineData("Refuse(14901);", "14901")]
    [InlineData("Write(Letter);")]
    [InlineData("Write(Prize);", "Prize")]
    public void A_rule_names_only_declared_reasons_and_rows(string body, string? wrong = null)
    {
        var errors = new Generated($$"""
            namespace Realm.Core;
            sealed class ReasonAttribute : Attribute;
            static class Rules
            {
                [Tables.Ref("mail")] const int Letter = 5;
                [Tables.Ref("reward")] const int Prize = 5;
                static void Write([Tables.Ref("mail")] int code) { }
                [Reason] const int Known = 14901;
                const int Other = 14902;
                static void Refuse([Reason] int code) { }
                static void Check(bool isFull, int code) { {{body}} }
            }
            """).Errors;
        if (wrong == null)
            Assert.Empty(errors);
        else
            Assert.Matches($"^GAME045: 'code' needs .* {wrong} isn't$", Assert.Single(errors));
    }

    [Fact]
    public void An_upgrade_and_a_renaming_never_share_a_number()
    {
        var errors = new Generated("""
            namespace Realm
            {
                class LocalRealm;
                namespace Core { class UpgradeAttribute(int n) : Attribute; record Upgrade(string Name, Action<LocalRealm> Run); }
                namespace Storage { class FormerlyAttribute(int n, string name) : Attribute; }
                static class Rules
                {
                    [Core.Upgrade(7)] internal static void Mend(LocalRealm realm) { }
                    [Storage.Formerly(7, "Old")] internal static int New { get; }
                }
            }
            """).Errors;
        Assert.StartsWith("GAME001: the upgrade 7", Assert.Single(errors));
    }
}
