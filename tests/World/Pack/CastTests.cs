/*
 * Packs a small table of people with the real packer and looks at the figures or faults that come
 * out; two further tests examine figures from the game's own package. Pack writes a tree with a
 * theme and a table, runs the packer and returns the tree with all that it wrote to the error
 * output. PackagedFiles.Use then has to point to the packed result before Figurine.Find can see
 * it.
 */
using Pack;

namespace Tests;

public sealed class CastTests : WorldTest
{
    /// <summary>
    /// The heading and lin take up the first two lines, so the line under test is the third, as the
    /// expected faults say.
    /// </summary>
    const string Head = "name\tportrait\tlike\tbody\that\tcolors\trank\nlin\t\t\twoman\tpins\tjade pine #FFEEDD\t3\n";

    static (WorkTree Tree, string Faults) Pack(string lines)
    {
        var root = Path.Combine(Folders.Data, "tree");
        SafeFile.Write(
            Path.Combine(root, "content/theme.xml"),
            "<theme><looks><look name='plate' size='20 20'><fill color='#804020'/></look></looks></theme>");
        SafeFile.Write(Path.Combine(root, "content/people/all.tsv"), Head + lines);
        var tree = new WorkTree(root);
        var errors = Console.Error;
        var faults = new StringWriter();
        // The error output belongs to the whole process, so it is put back in the finally block
        // even if the packer throws.
        Console.SetError(faults);
        try
        {
            Packer.Run(tree);
        }
        finally
        {
            Console.SetError(errors);
        }
        return (tree, faults.ToString());
    }

    [Fact]
    public void A_line_gives_figure_and_portrait_and_takes_what_it_leaves_empty_from_another()
    {
        // An empty field is taken from the person named under like, so twin equals lin to the
        // byte. A dash instead empties the field: bare loses the hat and with it some vertices.
        var (tree, faults) = Pack("twin\t\tlin\nbare\t\tlin\t\t-\nchild\t77:1\tlin\tgirl\n");
        Assert.Equal("", faults);
        PackagedFiles.Use(tree.Packed);
        var lin = Figurine.Find("lin")!;
        Assert.NotNull(lin.Mesh.Paintwork);
        // The mesh for the distance has at most a third of the indices but keeps the height within
        // two percent, so that the change between them doesn't show as a jump in size.
        Assert.InRange(lin.FarMesh.IndexCount, 1, lin.Mesh.IndexCount / 3);
        Assert.InRange(lin.FarMesh.Bounds.Size.Y / lin.Mesh.Bounds.Size.Y, 0.98f, 1.02f);
        Assert.Equal(lin.Mesh.ToBytes(), Figurine.Find("twin")!.Mesh.ToBytes());
        Assert.True(Figurine.Find("bare")!.Mesh.VertexCount < lin.Mesh.VertexCount);
        // A child's bones are as small as its mesh.
        var child = Figurine.Find("child")!;
        Assert.InRange(child.Mesh.Bounds.Max.Y, 1, 1.35f);
        Assert.InRange(child.Rig.Bones[child.Rig.IndexOfBone("head")].Place.Y, 0.7f, 0.85f);
        // The portrait 77:1 in the table becomes the sprite 77_1.
        Assert.NotNull(Pictures.Find<Sprite>("77_1"));
    }

    /// <summary>
    /// Each line breaks one rule of the table. Faults go to the error output with file and line, so
    /// nothing is thrown here.
    /// </summary>
    [Theory]
    [InlineData("x\t\tlin\t\tbowler", "hat knows no 'bowler', only coronet")]
    [InlineData("x\t\tlin\tman girl", "body can't be man and girl at once")]
    [InlineData("x\t\tlin\t\t\tjade", "colors are three")]
    [InlineData("x\t\tlin\t\t\t\t6", "rank is a number")]
    [InlineData("x\t77\tlin", "a portrait is written")]
    [InlineData("x\t\tnobody", "no line above is 'nobody'")]
    [InlineData("../x\t\tlin", "a name has")]
    [InlineData("lin\t\tlin", "lin is already in")]
    public void A_wrong_line_is_told_with_its_place(string line, string fault) =>
        Assert.Contains("people/all.tsv(3): error: " + fault, Pack(line).Faults);

    [Fact]
    public void A_person_has_the_crowds_moves_and_bones_and_an_idle_of_their_own()
    {
        var crowd = Bundle.Find<Rig>("models/people.qpk", "rig")!;
        var one = Figurine.Find("tie_zhu")!.Rig;
        var other = Figurine.Find("girl")!.Rig;
        // If the person lacks a move, the right side is null, which equals neither true nor false,
        // so the missing move fails the test too.
        Assert.All(crowd.Clips, clip => Assert.Equal(clip.Clip.Loops, one.Find(clip.Clip.Name)?.Clip.Loops));
        Assert.All(crowd.Bones, bone => Assert.NotEqual(-1, one.IndexOfBone(bone.Name)));
        Assert.NotEqual(one.Find("idle")!.FrameCount, other.Find("idle")!.FrameCount);
    }

    [Fact]
    public void A_move_chooses_the_face_unless_the_figure_does_and_the_eyes_blink()
    {
        var figure = new SceneObject("person").Add<Figure>();
        figure.Person = Figurine.Find("luo_heng");
        // No expression has been set yet, so the move decides: an attack looks stern.
        figure.Show("attack", 0.1f);
        Assert.Equal(Expression.Stern, figure.Face.Expression);

        figure.Movement = "talk";
        // From here on the figure's own expression wins, while the talking still moves the mouth.
        figure.Expression = Expression.Sad;
        var faces = new List<FaceCue>();
        // 200 steps of 0.05 seconds make ten seconds. In that time the eyes are shut in 3 to 20
        // steps, and the mouth is open in 40 to 120, a fifth to three fifths of them.
        for (var frame = 0; frame < 200; frame++)
        {
            World.Current.Step(0.05);
            faces.Add(figure.Face);
        }
        Assert.All(faces, face => Assert.Equal(Expression.Sad, face.Expression));
        Assert.InRange(faces.Count(face => face.AreEyesShut), 3, 20);
        Assert.InRange(faces.Count(face => face.IsMouthOpen), 40, 120);
    }
}
