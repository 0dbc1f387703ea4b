/*
 * Tests how a list of recommendations is marked and sorted: dealers with fixed answers are added
 * together with their data, refresh is called, and the order of the children and their "!" objects
 * is read back.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class AdviceTests : UITest
{
    sealed class Advice(bool helps) : GGUIRecommendJumpDealer
    {
        public override bool isCanRecommond() => helps;
        protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend) { }
    }

    /// <param name="given">Name, weight and place of each; those in lower case don't help.</param>
    /// <param name="shown">From the top; the best have a "!".</param>
    [Theory]
    [InlineData("A59 B91 C93", "C! B! A")]
    [InlineData("a91 B20 C12", "B! C a")]
    [InlineData("a11 b11 c12 d11", "c a b d")]
    public void The_best_of_what_helps_is_marked_and_comes_first(string given, string shown)
    {
        var list = new GGUIRecommendJumpListDealer();
        var column = Box("column", null, 10, 10);
        foreach (var word in given.Split(' '))
        {
            var data = Box(word[..1], column, 10, 10).Add<GGUIRecommendJumpData>();
            data.transRoot = data.Transform;
            data.recommondWeight = word[1] - '0';
            data.sortWeight = word[2] - '0';
            data.listRecommendShow.Add(Box("!", data.Object, 10, 10));
            list.addJumpDealer(new Advice(char.IsUpper(word[0])), data);
            // A dealer without data must neither fail nor disturb the order.
            list.addJumpDealer(new Advice(false), null);
        }

        list.refresh();

        Assert.Equal(
            shown,
            string.Join(' ', column.Transform.Children.Select(static one => one.Object.Name + (one.Children[0].Object.Active ? "!" : ""))));
    }
}
