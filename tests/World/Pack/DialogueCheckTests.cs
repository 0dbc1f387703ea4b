/*
 * Checks one dialogue line for each case and expects its fault, and no other, at the line where it
 * was written. The tree is never packed: the test makes an empty packed folder itself.
 */
using Engine;
using Pack;
using Pack.Checks;

namespace Tests;

public sealed class DialogueCheckTests : WorldTest
{
    [Theory]
    [InlineData("SYS\t\tnext=9\tHm\t唔", "there is no line 9")]
    [InlineData("SYS\t\tnext=1\tHm\t唔", "the line follows itself without end")]
    [InlineData("NPC\tHERO:7\t\tHm\t唔", "there is no figure of HERO 7")]
    [InlineData("SYS\t\t\t<shout:1>Hm\t唔", "C_DLG_SHOUT:1 error!")]
    [InlineData("SYS\t\t\t<pause:1>Hm\t唔", "the languages have different effects")]
    [InlineData("SYS\t\t\t{who}\t唔", "nothing fills {who}")]
    [InlineData("SYS\t\t\tHm", "'#2_dlg_1' has no text in column zh")]
    [InlineData("ANSWER\t\tstep=4\tHm\t唔", "there is no step for END_OPEN_STAGE_THING_STEP:4")]
    public void What_is_wrong_with_a_line_is_told_at_its_place(string line, string fault)
    {
        var tree = new WorkTree(Path.Combine(Folders.Data, "tree"));
        SafeFile.Write(Path.Combine(tree.Content, "dialogues/talk.tsv"), $"id\twho\tstage\tmore\ten\tzh\n1\t{line}");
        Directory.CreateDirectory(tree.Packed);
        var output = new StringWriter();
        ContentCheck.Run(tree, [], output);
        Assert.Equal(
            [$"content/dialogues/talk.tsv:2: {fault}"],
            output.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)[..^1]);
    }
}
