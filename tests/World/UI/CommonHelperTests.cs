/*
 * Checks UI helpers that leave a value alone when it is already right or close enough, and a long
 * grid that is scrolled far down.
 */
using System.Numerics;
using Client.Devtools;
using Client.UI;
using Engine;

namespace Tests;

public sealed class CommonHelperTests : UITest
{
    /// <summary>
    /// "05" already reads as 5 and keeps its zero, while "abc" is no number and is replaced. A
    /// missing label gives false instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("05", "05")]
    [InlineData("abc", "5")]
    public void A_number_is_written_unless_the_text_says_it_already(string before, string after)
    {
        var label = new SceneObject("label", Root.Object).Add<Label>();
        label.Text = before;
        Assert.True(KVCNVCommon.setLabelTxt(label, 5));
        Assert.Equal(after, label.Text);
        Assert.False(KVCNVCommon.setLabelTxt(null as Label, 5));
    }

    [Fact]
    public void What_is_nearly_right_stays()
    {
        var box = Box("box", null, 10, 10);
        box.Rect.AnchoredPosition = new Vector2(10.4f, 10.4f);
        // A gap of 0.4 on both axes is left alone. With 11 as the target, Y is off by 0.6, and
        // both axes are then set.
        KVCNVCommon.setUIPos(box, 10, 10);
        Assert.Equal(10.4f, box.Rect.AnchoredPosition.X);
        KVCNVCommon.setUIPos(box, 10, 11);
        Assert.Equal(new Vector2(10, 11), box.Rect.AnchoredPosition);
        box.Transform.LocalScale = new Vector3(0.995f, 2, 2);
        // An X of 0.995 is close enough to 1, and the Y of 2 does not count here; the overload
        // that takes a vector looks at Y as well.
        KVCNVCommon.setUIObjScale(box, 1);
        Assert.Equal(2, box.Transform.LocalScale.Y);
        KVCNVCommon.setUIObjScale(box.Rect, Vector2.One);
        Assert.Equal(Vector3.One, box.Transform.LocalScale);
    }

    [Fact]
    public void A_list_of_ten_thousand_shows_the_numbers_in_sight()
    {
        var view = Box("view", null, 300, 300);
        var mono = view.Add<KVTestGridMono>();
        var cell = Box("cell", view, 100, 100).Add<KVTestItemMono>();
        cell.width = 100;
        cell.height = 100;
        cell.testTxt = new SceneObject("text", cell.Object).Add<Label>();
        mono.gridAreaMaskObj = view.Rect;
        mono.gridAreaUIObj = Box("content", view, 0, 0).Rect;
        mono.itemTemplate = cell;
        mono.perLineItemCount = 3;
        mono.gridAreaUIObj.Anchor(new(0, 1), new(0, 1), default, default);
        mono.scrollRect = view.Add<ScrollView>();
        cell.Object.Active = false;
        var grid = new KVTestGrid(mono);
        grid.setItemCount(10000);
        grid.showWnd();
        Frames(2);
        // Scrolls past 3000 lines of 100 units with three cells each, so the line at the top
        // starts with cell 9000 and 9004 stands in the next one.
        mono.gridAreaUIObj.AnchoredPosition = new(0, 100 * 3000);
        Frames(2);
        Assert.Equal("9004", grid.getItemWnd(9004)!.wnd.testTxt.Text);
    }
}
