/*
 * Checks that a window and the script registered for its tag are joined whichever comes first,
 * with the script's hooks writing into Calls.
 */
using Engine;

namespace Tests;

public sealed class MonoSkinTests : PumpTest
{
    sealed class Script(List<string> calls) : _AMonoSkin
    {
        protected override void onInit() => calls.Add("init");
        protected override void onDiscard() => calls.Add("discard");
    }

    static SceneObject Open()
    {
        var window = WindowTemplate.Find("gui/gallery.qpk", "sample_yard").Make(UIRoot.Current.Object);
        window.Active = true;
        return window;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Skin_and_script_find_each_other_and_a_refused_double_takes_nothing_along(bool isScriptFirst)
    {
        var script = new Script(Calls);
        script.regInitDelegate(Call("told"));
        var window = isScriptFirst ? null : Open();
        MonoSkinMgr.instance.initLogicScript("yard", script);
        window ??= Open();
        // A second window with the same tag is refused with an error. Destroying it must not
        // discard the script, which the next assertions find still tied to the first window.
        Assert.Equal(["Error: 【MonoSkinMgr】重复MonoSkin的Tag：yard"], Logged(static () => Open().Destroy()));
        Frames();
        Assert.Equal(["init", "told"], Calls);
        Assert.Same(window, script.mono!.Object);
        window.Destroy();
        Frames();
        // The script is not started again for a window opened after its own has gone, so the list
        // ends with "discard".
        Open();
        Assert.Equal(["init", "told", "discard"], Calls);
    }
}
