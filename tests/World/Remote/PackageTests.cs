/*
 * Covers what guards code that comes from outside: the gate that admits signed packages, the
 * limits on Lua scripts and the patching of methods. A package passes through Admit and is then
 * recorded by Accept, or by Begin and Survived around a start. That record outlives the gate
 * object, so the tests make new gates to play the next run of the game.
 */
using System.Security.Cryptography;

namespace Tests.Remote;

/// <summary>What may run, and how far it reaches.</summary>
public sealed class PackageTests : WorldTest
{
    static readonly byte[] s_code = "return 1"u8.ToArray();
    /// <summary>
    /// The sequence in this seal is the measure for the others: the tests use 4 as an older package
    /// and 6 as a newer one.
    /// </summary>
    static readonly Seal s_seal = new(PackageKind.Module, "a.dll", "5", 5);

    readonly ECDsa _key = Seal.NewKey();

    /// <summary>
    /// The platform gets the public half of a key made for this test, so what _key signs is
    /// accepted.
    /// </summary>
    public PackageTests() => LoginSetting.instance.Find(EQXPlatType.SELF)!.packageKey = Seal.PublicHalf(_key);

    /// <summary>
    /// Kind and name are fixed here: they are the place that the package is wanted for, and a seal
    /// made out for another must be refused.
    /// </summary>
    static Package Admit(byte[] seal, byte[]? content = null, PackageGate? gate = null) =>
        (gate ?? PackageGate.instance).Admit(PackageKind.Module, "a.dll", content ?? s_code, seal);

    [Theory]
    [InlineData("no key", "no publisher's key")]
    [InlineData("another key", "isn't signed with")]
    [InlineData("a changed byte", "isn't the file")]
    [InlineData("a changed seal", "isn't signed with")]
    [InlineData("noise", "can't be read")]
    [InlineData("another kind", "signed as the Table")]
    [InlineData("another name", "signed as the Module b.dll")]
    [InlineData("a newer client", "made for the clients")]
    [InlineData("an older one", "a newer one has run")]
    public void Only_the_very_file_that_was_signed_for_this_place_passes(string fault, string refusal)
    {
        // Accepting the good package first records its sequence, which the case of an older one
        // needs.
        PackageGate.instance.Accept(Admit(s_seal.Sign(s_code, _key)));
        // The key is taken away only now, because the package above couldn't have been admitted
        // without it.
        if (fault == "no key")
            LoginSetting.instance.Find(EQXPlatType.SELF)!.packageKey = "";
        var seal = (fault switch
        {
            "another kind" => s_seal with { Kind = PackageKind.Table },
            "another name" => s_seal with { Name = "b.dll" },
            "a newer client" => s_seal with { MinClient = 99_000_000 },
            "an older one" => s_seal with { Sequence = 4 },
            _ => s_seal,
        }).Sign(s_code, fault == "another key" ? Seal.NewKey() : _key);
        // Raises a 5 near the beginning of the seal to a 6 after signing. The seal can still be
        // read, but its signature no longer fits.
        if (fault == "a changed seal")
            seal[Array.LastIndexOf(seal, (byte)'5', 50)]++;

        // A new gate knows only what the last one has stored.
        var refused = Assert.Throws<InvalidDataException>(() => Admit(
            fault == "noise" ? "x\n?"u8.ToArray() : seal,
            fault == "a changed byte" ? "return 2"u8.ToArray() : null,
            new PackageGate()));

        Assert.Contains(refusal, refused.Message);
    }

    [Fact]
    public void What_ended_a_start_is_skipped_until_a_newer_one_comes()
    {
        var seal = s_seal.Sign(s_code, _key);
        var lucky = new PackageGate();
        lucky.Begin(Admit(seal, gate: lucky));
        // A start that is reported as survived leaves no mark, so the same package is admitted
        // again below.
        lucky.Survived();
        var killed = new PackageGate();
        // Survived is never called on this gate, which is how a start that killed the game looks
        // to the next run.
        killed.Begin(Admit(seal, gate: killed));

        Assert.Contains("ended the last start", Assert.Throws<InvalidDataException>(() => Admit(seal)).Message);
        // Passes if it doesn't throw: the mark holds for the package that ended the start, not for
        // a later sequence.
        Admit((s_seal with { Sequence = 6 }).Sign(s_code, _key));
    }

    [Theory]
    [InlineData("while true do end")]
    [InlineData("table.sort({3, 2, 1}, function() while true do end end)")]
    [InlineData("local s = 'x' while true do s = s .. s end")]
    [InlineData("local function f() return 1 + f() end f()")]
    [InlineData("local function f() table.sort({1, 2}, f) end f()")]
    [InlineData("return ('x'):rep(1e9)")]
    [InlineData("io.open('x')")]
    [InlineData("dofile('x')")]
    [InlineData("require('os')")]
    [InlineData("end")]
    public void A_script_that_goes_too_far_is_broken_off_and_the_next_one_runs(string script)
    {
        var scripts = GameLuaMgr.instance;
        // The cases cover endless loops, also within a callback of sort, growing memory, endless
        // recursion, files and modules, and a syntax error. Each must end in an exception instead
        // of hanging or killing the game.
        Assert.ThrowsAny<Exception>(() => scripts.execGeneralLua(script));
        Frames();
        scripts.execGeneralLua("own = 1", "first", scripts.createGenearlLuaTable());
        // The null shows that "own", set by the first script, stayed in that script's table and
        // didn't leak into the second.
        Assert.Equal(
            [3.0, "A", null],
            scripts.execGeneralLua("return 1 + 2, string.upper('a'), own", "second", scripts.createGenearlLuaTable())!);
    }

    [Fact]
    public void A_patch_reaches_callers_that_have_taken_its_method_in()
    {
        Func<DayOfWeek, int, bool> caller = ZRGCommon.IsDayOfWeek;
        // 100,000 calls with pauses between the rounds give the runtime time to recompile the
        // caller and build HasBit into it. A patch that merely redirected HasBit itself would then
        // go unnoticed by the caller.
        for (var round = 0; round < 10; round++, Thread.Sleep(40))
            for (var i = 0; i < 10_000; i++)
                Assert.False(caller(DayOfWeek.Monday, 0));

        MethodPatches.Install(typeof(Always));
        Assert.True(caller(DayOfWeek.Monday, 0));
        // A reset takes the patches back, so they don't reach into other tests.
        Statics.Reset();
        Assert.False(caller(DayOfWeek.Monday, 0));
    }

    [Theory]
    [InlineData(typeof(OfTheGate))]
    [InlineData(typeof(OfTheSettings))]
    [InlineData(typeof(OfTheLogin))]
    [InlineData(typeof(OfAMessage))]
    [InlineData(typeof(Misfit))]
    public void A_patch_is_installed_whole_or_not_at_all(Type faulty)
    {
        // Always is fine by itself and stands first, so a half-done installation would show in the
        // result of IsDayOfWeek.
        Assert.ThrowsAny<Exception>(() => MethodPatches.Install(typeof(Always), faulty));
        Assert.False(ZRGCommon.IsDayOfWeek(DayOfWeek.Monday, 0));
    }

    static class Always
    {
        [Patches(typeof(ZRGCommon), "HasBit")]
        public static bool HasBit(out bool __result)
        {
            // The result is set to true and the method returns false, so callers get this result
            // instead of the method's own.
            __result = true;
            return !__result;
        }
    }

    /// <summary>
    /// The gate, a setting, a step of the login and a message are places that no patch may touch,
    /// although the patch methods themselves are well formed.
    /// </summary>
    static class OfTheGate { [Patches(typeof(PackageGate), nameof(PackageGate.Accept))] public static bool Skip() => false; }
    static class OfTheSettings { [Patches(typeof(GameSetting), nameof(GameSetting.setDub))] public static bool Skip() => false; }
    static class OfTheLogin { [Patches(typeof(QXGame), nameof(QXGame.aftInitHotfixData))] public static bool Skip() => false; }
    static class OfAMessage { [Patches(typeof(Common_RefPatchTable), nameof(ToString))] public static bool Skip() => false; }
    /// <summary>
    /// Here it is the signature that can't be matched, not the place that is forbidden.
    /// </summary>
    static class Misfit { [Patches(typeof(ZRGCommon), nameof(ZRGCommon.IsQuality))]
    public static bool Skip(string unknown) => unknown == ""; }
}
