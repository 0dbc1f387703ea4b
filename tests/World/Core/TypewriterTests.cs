/*
 * Checks the task that reveals a text bit by bit, rests after certain marks and reports its end
 * once. `Type` sets the marks with their rests in milliseconds, starts the task on the pump and
 * lets it write into `_shown`.
 */
using Client.Core;

namespace Tests;

public sealed class TypewriterTests : PumpTest
{
    string _shown = "";

    MonoTaskShowStopTextContent Type(string text, float speed = 20)
    {
        CoreReaders.instance.TalkPauses = static () => [("，", 500), ("……", 1000)];
        var typewriter = new MonoTaskShowStopTextContent(null, 1, text, speed, shown => _shown = shown, static () => 1, Call("done"));
        KVMonoTaskMgr.instance.addMonoTask(typewriter);
        return typewriter;
    }

    /// <summary>
    /// At 20 characters a second each takes 3 frames, so the comma stands after about 9. Its rest
    /// of 500 ms lasts 30 more, to about frame 39.
    /// </summary>
    [Fact]
    public void It_rests_after_a_mark()
    {
        Type("你好，世界");
        Frames(30);
        Assert.Equal("你好，", _shown);
        Frames(8);
        Assert.Equal("你好，", _shown);
        Frames(20);
        Assert.Equal("你好，世界", _shown);
        Assert.Equal(["done"], Calls);
    }

    /// <summary>
    /// The texts end in or near a mark or hold a surrogate pair, and the speeds don't fit whole
    /// frames.
    /// </summary>
    [Theory]
    [InlineData("走吧……”", 15)]
    [InlineData("走吧，”", 10_000)]
    [InlineData("go 😀, now", 37)]
    public void All_of_the_text_is_shown_and_done_comes_once(string text, float speed)
    {
        Type(text, speed);
        SecondsUntil("done");
        Frames(120);
        Assert.Equal(text, _shown);
        Assert.Equal(["done"], Calls);
    }

    [Fact]
    public void A_pause_takes_its_time_and_nothing_else()
    {
        var typewriter = Type("你好，世界");
        Frames(12);
        // During the rest, within one frame, and twice.
        typewriter.setPause();
        typewriter.setStart();
        typewriter.setPause();
        Frames(120);
        Assert.Equal("你好，", _shown);
        typewriter.setStart();
        typewriter.setStart();
        // About 0.45 s of the rest and two characters of 0.05 s each remain.
        Assert.InRange(SecondsUntil("done"), 0.5, 0.8);
        Frames(60);
        Assert.Equal(["done"], Calls);
    }
}
