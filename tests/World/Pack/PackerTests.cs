/*
 * Runs the Packer on content with mistakes and compares what it writes to the error stream. The
 * test writes its files through Write, and Faults then packs the whole tree and returns the lines
 * told. The second run works on the same tree with a broken theme on top.
 */
using Engine;
using Pack;

namespace Tests;

public sealed class PackerTests : WorldTest
{
    [Fact]
    public void What_an_author_forgets_or_misspells_is_told_with_its_file_and_line()
    {
        var tree = new WorkTree(Path.Combine(Folders.Data, "tree"));
        Write("theme.xml", "<theme/>");
        Write("scenes/gscene_200/gscene_200_1.xml", """
            <scene>
              <model mesh="town/house"/>
              <model mesh="town/inn" times="2x2" step="9 0 9"/>
              <model mesh="town/well" scale="0,4"/>
            </scene>
            """);
        (string Layer, string? Fault)[] landscapes =
        [
            ("<stones path='way' line='9' size='3' colors='#FFFFFF'/>", null),
            ("<stones path='way' line='9' colors='#FFFFFF'/>", "<stones> has no 'size'"),
            ("<water path='wya' line='9' colors='#FFFFFF'/>", "there is no curve 'wya'"),
            ("<stars count='5' sede='8' color='#FFFFFF'/>", "<stars> knows no 'sede'"),
            ("<area path='way' line='9' colors='#FFFFFF #000000'><lake/></area>", "a landscape has no 'lake'"),
        ];
        foreach (var (number, (layer, _)) in landscapes.Index())
            Write(
                $"pictures/landscapes/land_{number}.xml",
                $"<landscape w='40' h='40' metre='10'>\n<curve name='way' through='-1 -1 1 1'/>\n{layer}\n</landscape>");
        Assert.Equal(
            [
                .. landscapes.Index().Where(static one => one.Item.Fault != null)
                    .Select(static one => $"content/pictures/landscapes/land_{one.Index}.xml(3): error: {one.Item.Fault}"),
                "content/scenes/gscene_200/gscene_200_1.xml(4): error: '0,4' is no number",
            ],
            Faults());

        // Every picture needs the theme, but one line is wrong.
        Write("theme.xml", "<theme>\n<spaces><space name='gap' value='1,5'/></spaces></theme>");
        // This asks that the theme's fault is told exactly once, not once for each of the five
        // pictures; other lines may stand beside it.
        Assert.Single(Faults(), "content/theme.xml(2): error: '1,5' is no number");

        // The error stream belongs to the whole process, so it is put back before the assertion,
        // which may throw. The exit code must be 1 on each run.
        string[] Faults()
        {
            var (told, screen) = (new StringWriter(), Console.Error);
            Console.SetError(told);
            var code = Packer.Run(tree);
            Console.SetError(screen);
            Assert.Equal(1, code);
            return told.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        }

        void Write(string path, string text) => SafeFile.Write(Path.Combine(tree.Content, path), text);
    }
}
