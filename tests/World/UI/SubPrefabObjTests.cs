/*
 * Loads small objects from a packed test bundle under one parent and checks how they are shown,
 * hidden and discarded, and how a load fails. Wait drives each returned task to its end; a call
 * whose task is dropped runs on through the frames that follow.
 */
using System.Text;
using Engine;

namespace Tests;

public sealed class SubPrefabObjTests : ResourceTest
{
    readonly SceneObject _parent;

    public SubPrefabObjTests()
    {
        _parent = new SceneObject("parent");
        Pack(Path.Combine(Packaged, "game"), ("props.qpk", static bundle =>
        {
            // The lamp has the component that a load requires and a place of its own, which
            // loading resets to zero. The bare one lacks the component and serves as a failing
            // case.
            bundle.Add("lamp", "object", Encoding.UTF8.GetBytes("<lantern at='1 2 3'><KVBasicSubPrefabMono/></lantern>"));
            bundle.Add("bare", "object", Encoding.UTF8.GetBytes("<lantern/>"));
        }));
    }

    KVSubPrefabBasicObj Make(string name, string bundle = "props.qpk") => new(bundle, name, _parent.Transform, Start());

    [Fact]
    public void It_comes_hidden_outlasts_a_hiding_that_is_taken_back_and_goes_with_its_last_user()
    {
        var lamp = Make("lamp");
        Wait(lamp.load());
        Assert.Equal((false, default), (lamp.isShow, lamp.go!.Transform.LocalPosition));
        // Gives hiding a length of half a second, so the show after 10 frames comes while it is
        // still under way. The 60 frames then go past the clip's end, where the old hiding must no
        // longer take effect.
        lamp.go.Add<ClipPlayer>().Clips.Add(new Clip { Name = "hide", Length = 0.5f });
        Wait(lamp.show());
        _ = lamp.hide();
        Frames(10);
        _ = lamp.show();
        Frames(60);
        Assert.True(lamp.isShow);
        Wait(lamp.hide());
        Assert.False(lamp.isShow);
        lamp.discard();
        Assert.Empty(_parent.Transform.Children);
    }

    [Theory]
    [InlineData("props.qpk", "bare", "don't have Mono")]
    [InlineData("props.qpk", "none", "load Go: none error!")]
    [InlineData("none.qpk", "lamp", "res file load fail!")]
    public void A_load_that_fails_ends_without_an_object(string bundle, string name, string fault)
    {
        var prop = Make(name, bundle);
        Assert.Contains(Logged(() => Wait(prop.load())), line => line.Contains(fault));
        // Showing after a failed load must end as well, or Wait would never return.
        Wait(prop.show());
        Assert.Empty(_parent.Transform.Children);
    }
}
