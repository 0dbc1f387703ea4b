/*
 * Builds a window from template text and reads its named properties back through the skin bound to
 * it. The binding type is added before the template is made, and the template's list of faults
 * must stay empty. The lookups then cover single and multiple objects, numbers and strings, both
 * present and absent.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class SkinTests : WorldTest
{
    [Fact]
    public void Scripts_find_what_a_template_has_named()
    {
        BindingTypes.Current.Add<GUIMonoSkin>("gui/test.qpk", "win_skin");
        var template = new WindowTemplate("gui/test.qpk", "win_skin", """
            <dialog needDeleteWhenQuitNode="true">
              <label name="first"/><label name="second"/>
              <entry of="singlePropList" propName="title" propVal="first"/>
              <entry of="singlePropList" propName="title" propVal="second"/>
              <entry of="multiplePropList" propName="lines" propVal="first second"/>
              <entry of="singleIntPropList" propName="columns" propVal="3"/>
              <entry of="singleStringPropList" propName="key" propVal="#1_ok"/>
            </dialog>
            """, "win_skin.xml");
        var skin = template.Make(UIRoot.Current.Object).Get<GUIMonoSkin>()!;
        Assert.Empty(template.Faults);
        Assert.Equal("first", skin.GetSingleProperty("title")!.Name);
        // The value "first second" is split into two object names, and the result is an array of
        // the type asked for, which is why the cast to Label[] works. Asking for sliders finds the
        // same objects but throws.
        Assert.Equal(
            ["first", "second"],
            ((Label[])skin.GetMultipleProperty("lines", typeof(Label))!).Select(static one => one.Object.Name));
        Assert.Throws<InvalidCastException>(() => skin.GetMultipleProperty("lines", typeof(Slider)));
        // Names are matched by case: "Columns" misses "columns" and gives -1. A missing string
        // gives null, a missing float NaN, which needs IsNaN as it equals nothing, itself
        // included.
        Assert.Equal(
            (3, -1, "#1_ok", null),
            (
                skin.GetSingleIntProperty("columns"),
                skin.GetSingleIntProperty("Columns"),
                skin.GetSingleStringProperty("key"),
                skin.GetSingleStringProperty("no")));
        Assert.True(skin.needDeleteWhenQuitNode && float.IsNaN(skin.GetSingleFloatProperty("no")));
    }
}
