/*
 * Checks the services around the game: the hardware rating, the frame rate and its meter, the
 * function switches and the removal of saved files. Several of them are singletons, so a test
 * first brings them into a known state, as with setHighFrameClose, or hands them their whole
 * input, as with Init. Time passes only through Frames, which is why the expected states are
 * counted in frames.
 */
using System.Numerics;
using Client.App;
using Client.Net;
using Client.Remote;
using Client.Scenes;
using Engine;

namespace Tests.App;

/// <summary>What surrounds the game on its machine: quality, frame rate, switches and saved files.</summary>
public sealed class ShellTests : PumpTest
{
    /// <summary>
    /// The machine that scores 100 for both GPU and CPU. The rated machine below repeats these
    /// values except for the four that the rows vary.
    /// </summary>
    static readonly SimpleHardwareInfo s_reference = new()
    {
        deviceType = DeviceKind.Desktop,
        gpuMemory = 2048,
        gpuShaderLevel = 45,
        maxTextureSize = 16384,
        systemMemory = 8096,
        processorCount = 4,
        processorFrequency = 4000,
        gpuMultiThread = true,
        supportsComputeShaders = true,
        supportsImageEffects = true,
        supportsShadows = true,
    };

    /// <summary>
    /// A handheld gets 70 for both scores. Half the graphics memory without shadows leaves 5 for
    /// the GPU, and 2 cores of 4 leave 50 for the CPU, but 3 of 4 still give 100. A graphics memory
    /// of -1 costs nothing.
    /// </summary>
    [Theory]
    [InlineData(DeviceKind.Desktop, 2048, 4, true, 100, 100)]
    [InlineData(DeviceKind.Handheld, 2048, 4, true, 70, 70)]
    [InlineData(DeviceKind.Desktop, 1024, 4, false, 5, 100)]
    [InlineData(DeviceKind.Desktop, 2048, 2, true, 100, 50)]
    [InlineData(DeviceKind.Desktop, 2048, 3, true, 100, 100)]
    [InlineData(DeviceKind.Desktop, -1, 4, true, 100, 100)]
    public void A_machine_is_rated_against_the_reference(DeviceKind kind, int gpuMemory, int cores, bool hasShadows, float gpu, float cpu)
    {
        var machine = new SimpleHardwareInfo
        {
            deviceType = kind,
            gpuMemory = gpuMemory,
            gpuShaderLevel = 45,
            maxTextureSize = 16384,
            systemMemory = 8096,
            processorCount = cores,
            processorFrequency = 4000,
            gpuMultiThread = true,
            supportsComputeShaders = true,
            supportsImageEffects = true,
            supportsShadows = hasShadows,
        };
        HardwareScore.Instance.CalculateHardwareScore(machine, s_reference, new HardwareComparisonWeights());
        Assert.Equal((gpu, cpu), (HardwareScore.Instance.userGPUScore, HardwareScore.Instance.userCPUScore), new Near());
    }

    [Fact]
    public void Frames_come_faster_until_a_thrown_object_rests_unless_somebody_else_asked_since()
    {
        var rate = QXFrameRateController.instance;
        var thrown = new SceneObject("thrown").Transform;
        rate.setHighFrameClose();
        rate.setHighFrameOpenAndMonitGo(thrown);
        for (var i = 0; i < 5; i++)
        {
            // Moving before each frame keeps the object from counting as at rest, so the rate
            // stays at 60.
            thrown.Position += Vector3.UnitX;
            Frames();
            Assert.Equal((true, 60), (rate.isHighFrame, World.FrameRate));
        }
        // Two frames without a move are enough to fall back to 30.
        Frames(2);
        Assert.Equal((false, 30), (rate.isHighFrame, World.FrameRate));

        rate.setHighFrameOpenAndMonitGo(thrown);
        // This later request replaces the watch on the object, so five frames at rest no longer
        // lower the rate.
        rate.setHighFrameOpen();
        Frames(5);
        Assert.True(rate.isHighFrame);
    }

    [Fact]
    public void The_frame_rate_is_measured_while_it_is_shown()
    {
        new SceneObject("meter").Add<PTBShowFpsMono>();
        Frames(10);
        Assert.Equal(60, ZRFpsAndPingMgr.instance.fpsValue, 1f);
    }

    [Theory]
    [InlineData(0, "0.6.52.0", "", true, true)]
    [InlineData(0, "", "0.6.50.0", true, true)]
    [InlineData(0, "0.6.52.0", "", false, false)]
    [InlineData(0, "0.6.52", "", true, false)]
    [InlineData(1, "", "", false, true)]
    [InlineData(2, "", "", false, false)]
    public void A_closed_function_is_barred_and_a_hidden_one_vanishes(
        int state, string least, string most, bool checksVersion, bool isBarred)
    {
        var barrier = new SceneObject("barrier");
        var way = new SceneObject("way");
        var blocker = new SceneObject("blocker").Add<GGTDCustomMonoFunctionSwitchSystem>();
        var show = new SceneObject("show").Add<GGuiCustomMonoFunctionSwitchShow>();
        blocker.id = "arena";
        blocker.btnGo = barrier;
        blocker.versionCheck = checksVersion;
        show.id = "arena";
        show.GoList = [way];
        Frames();
        FunctionSwitchMgr.instance.Init([
            new ClientFunctionSwitchConfig
            {
                id = "arena",
                is_open = state,
                min_version = least,
                max_version = most,
            },
        ]);
        // Init has to reach both components by itself, as no frame runs between it and this check.
        Assert.Equal((isBarred, state != 2), (barrier.Active, way.Active));
        // An empty list withdraws the switch, which lowers the barrier and shows the way again.
        FunctionSwitchMgr.instance.Init([]);
        Assert.Equal((false, true), (barrier.Active, way.Active));
    }

    [Fact]
    public void Forgetting_the_players_keeps_the_bundles_and_stores_nothing_anew()
    {
        // The first two belong to players and must go. The bundle has a similar name but stays, as
        // does the realm's database.
        foreach (var name in (string[])["7_private_chat", "12_told_level", "private_chat.qpk", "realm.db"])
            SafeFile.Write(Path.Combine(Folders.Data, name), "");
        GameSetting.instance.areaId = 3;
        SavedFiles._clean();
        // A change after the cleaning must not bring the settings file back, so the folder is
        // listed after it.
        GameSetting.instance.areaId = 4;
        Assert.Equal(["private_chat.qpk", "realm.db"], Directory.GetFiles(Folders.Data).Select(Path.GetFileName).Order());
        Assert.True(World.IsEnding);
    }

    sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) =>
            Math.Abs(a.Item1 - b.Item1) < 0.01f && Math.Abs(a.Item2 - b.Item2) < 0.01f;
        /// <summary>
        /// Values within the tolerance count as equal and must share a hash code, which a constant
        /// ensures.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
