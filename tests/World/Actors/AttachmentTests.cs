/*
 * Tests what hangs on a creature: props at a bone, parts merged into one mesh and armour that
 * takes the pose of the body, and besides them models merged below a parent. The constructor
 * builds a root with a figure that has no mesh, a body with the rig below it, and a small creature
 * that owns the two managers. Tests attach a Thing through additionObjMgr and get it at once,
 * while following, merging and timing out need Frames before they can be checked.
 */
using System.Numerics;
using Client.Actors;
using Client.Core;
using Engine;

namespace Tests;

public sealed class AttachmentTests : WorldTest
{
    readonly Creature _creature;
    readonly Figure _body;

    public AttachmentTests()
    {
        new SceneObject("pump").Add<KVMonoTaskMono>();
        var root = new SceneObject("creature");
        root.Add<Figure>();
        _body = AddFigure(new SceneObject("body", root));
        // Added last, since OnCreate runs within Add and resets the bones, for which the body has
        // to be there.
        _creature = root.Add<Creature>();
    }

    sealed class Creature : Behaviour, ICreature
    {
        public Vector3 scaleSize { get; set; } = Vector3.One;
        public KVCreatureAdditionObjMgr additionObjMgr { get; private set; } = null!;
        public KVCreatureBoneMgr? Bones { get; private set; }
        public Figure Whole => Object.Get<Figure>()!;

        public KVCreatureBoneMgr? getBoneMgr() => Bones;

        protected override void OnCreate()
        {
            additionObjMgr = new KVCreatureAdditionObjMgr(this);
            Bones = new KVCreatureBoneMgr(this);
            Bones.resetBones();
        }
    }

    sealed class Owner(ICreature creature) : KVCreatureAdditionObjContainer(creature);

    /// <summary>An object with a figure below it.</summary>
    sealed class Thing : Template
    {
        public override SceneObject Make(SceneObject? parent)
        {
            var made = new SceneObject("thing", parent) { Active = false };
            // Uneven, so that a test can tell this scale from that of the creature.
            made.Transform.LocalScale = new Vector3(1, 1, 3);
            AddFigure(new SceneObject("figure", made));
            return made;
        }
    }

    static Figure AddFigure(SceneObject target)
    {
        var figure = target.Add<Figure>();
        figure.Rig = Bundle.Find<Rig>("models/people.qpk", "rig")!;
        // Three vertices for each figure, so a vertex count divided by three tells how many were
        // merged.
        figure.Mesh = new Mesh([default, default, default], [0, 1, 2], 3);
        return figure;
    }

    /// <summary>
    /// The kind of position is left at its default, which the first test relies on for what stays
    /// in the world.
    /// </summary>
    static T Info<T>(T info, string name = "thing", string bone = "hand_r") where T : _AKVSOBasicAdditionObjInfo
    {
        info.objName = name;
        info.additionLifeType = AdditionLifeType.CHILD;
        info.additionTimeType = AdditionTimeType.INFINATE;
        info.parentObjInfo = new KVSOCreatureBoneObjInfo { boneObjName = bone };
        return info;
    }

    static KVSOAdditionObjInfo Prop() => Info(new KVSOAdditionObjInfo { additionObj = new Thing() });
    static KVSOAdditionMeshObjInfo Part() => Info(new KVSOAdditionMeshObjInfo { additionObj = new Thing() });

    [Fact]
    public void What_is_in_the_hand_follows_it_and_what_is_in_the_world_stays()
    {
        _creature.scaleSize = new Vector3(2);
        var held = Prop();
        var left = Prop();
        held.additionPositionType = AdditionPositionType.PARENT;
        held.relatePos = new Vector3(0, 1, 0);
        var sword = _creature.additionObjMgr.addAdditionObj(held)!.go!;
        var dust = _creature.additionObjMgr.addAdditionObj(left)!.go!;
        var hand = _creature.Bones!.getBone("hand_r")!;
        // The 2 of the creature times the template's (1, 1, 3) gives (2, 2, 6).
        Assert.Equal((new Vector3(2, 2, 6), hand.Position), (dust.Transform.WorldScale, dust.Transform.Position));
        // The offset of 1 isn't scaled with the creature, so the distance is 1 and not 2.
        Assert.Equal(1, Vector3.Distance(sword.Transform.Position, hand.Position), 1e-3f);
        var first = sword.Transform.Position;
        var start = dust.Transform.Position;
        _creature.Transform.Position += new Vector3(5, 0, 0);
        // The skeleton goes on moving while the mesh of the parts is shown in its place.
        _body.Object.Active = false;
        Frames();
        Assert.Equal(first.X + 5, sword.Transform.Position.X, 1e-3f);
        Assert.Equal(start, dust.Transform.Position);
    }

    [Theory]
    [InlineData(AdditionLifeType.CHILD, AdditionTimeType.INFINATE, true)]
    [InlineData(AdditionLifeType.CHILD, AdditionTimeType.TIMER, false)]
    [InlineData(AdditionLifeType.INSTANCE, AdditionTimeType.INFINATE, false)]
    public void Time_ends_what_has_a_time(AdditionLifeType life, AdditionTimeType time, bool stays)
    {
        var info = Prop();
        info.additionLifeType = life;
        info.additionTimeType = time;
        info.playTime = 3;
        var thing = _creature.additionObjMgr.addAdditionObj(info)!.go!;
        // Two frames of 1.4 seconds make 2.8, less than the playTime of 3; the third makes 4.2. An
        // INSTANCE ends by playTime even when its time is INFINATE, a CHILD doesn't.
        Frames(2, seconds: 1.4);
        Assert.True(thing.Exists());
        Frames(1, seconds: 1.4);
        Assert.Equal(stays, thing.Exists());
        Assert.Equal(stays ? 1 : 0, _creature.additionObjMgr.additionObjList.Count);
    }

    [Fact]
    public void Parts_become_one_mesh_once_a_frame_and_leave_it_again()
    {
        var timed = Part();
        timed.additionTimeType = AdditionTimeType.TIMER;
        timed.playTime = 5;
        var mgr = _creature.additionObjMgr;
        var hat = mgr.addAdditionObj(Part())!;
        mgr.addAdditionObj(Part());
        mgr.addAdditionObj(timed);
        // Merging waits for the frame, so three additions cost one merge.
        Assert.Null(_creature.Whole.Mesh);
        Frames();
        // Three parts of 3 vertices make 9: the body isn't part of the mesh and is hidden while
        // the merged figure is shown.
        Assert.Equal((9, true, false), (_creature.Whole.Mesh!.VertexCount, _creature.Object.Active, _body.Object.Active));
        var mesh = _creature.Whole.Mesh;
        hat.active = true;
        Frames();
        // Setting the value that the hat already has must not build the mesh again.
        Assert.Same(mesh, _creature.Whole.Mesh);
        hat.active = false;
        Frames();
        Assert.Equal(6, _creature.Whole.Mesh.VertexCount);
        // These 5 seconds and the frames before them exceed the playTime, so the timed part goes;
        // with the hat hidden, one part of 3 vertices remains.
        Frames(1, seconds: 5);
        Assert.Equal(3, _creature.Whole.Mesh.VertexCount);
        mgr.removeAllAdditionObj();
        Frames();
        // Without parts the figure is switched off, and the next part has to switch it on again.
        Assert.False(_creature.Whole.Enabled);
        mgr.addAdditionObj(Part());
        Frames();
        Assert.True(_creature.Whole.Enabled);
    }

    [Fact]
    public void Armour_stands_where_the_creature_stands()
    {
        // Away from the origin, where armour that isn't moved along would have another area.
        _creature.Transform.Position = new Vector3(7, 0, 0);
        var armour = _creature.additionObjMgr.addAdditionObj(Info(new KVSOAdditionLinkBonesObjInfo { additionObj = new Thing() }))!.go!;
        // Shown only after the armour was attached, so the pose has to be carried over during the
        // frame.
        _body.Show("attack", 0.3f);
        Frames();
        var figure = armour.GetInChildren<Figure>()[0];
        Assert.Equal((_body.Area, _body.Current), (figure.Area, figure.Current));
    }

    [Fact]
    public void An_action_takes_only_its_own_along()
    {
        var first = new Owner(_creature);
        var second = new Owner(_creature);
        first.addAdditionObj(Prop());
        first.addAdditionObj(Prop());
        var kept = second.addAdditionObj(Prop())!;
        // Prop makes a new info, so the two are found by content and not by reference, yet the
        // equal one of the second owner must stay.
        first.removeChildAdditionObj(Prop());
        Assert.Equal([kept], _creature.additionObjMgr.additionObjList);
        // It may have ended by itself before its action does.
        kept.discard();
        second.removeAllAdditionObj();
        Assert.Empty(_creature.additionObjMgr.additionObjList);
    }

    [Fact]
    public void Without_a_bone_or_a_template_nothing_is_attached()
    {
        var log = new List<string>();
        Log.Written += Note;
        Assert.Null(_creature.additionObjMgr.addAdditionObj(Info(new KVSOAdditionObjInfo { additionObj = new Thing() }, bone: "wing")));
        // The event is static, so the handler must be taken off; the attempts after this are
        // checked only for null.
        Log.Written -= Note;
        Assert.Equal(["Can not find bone: wing"], log);
        Assert.Null(_creature.additionObjMgr.addAdditionObj(Info(new KVSOAdditionObjInfo())));
        Assert.Null(_creature.additionObjMgr.addAdditionObj(null));

        void Note(LogLevel level, string text) => log.Add(text);
    }

    [Fact]
    public void Models_below_a_parent_of_the_same_number_become_one()
    {
        var parent = new SceneObject("parent").Add<KVCombineMeshParentMono>();
        parent.combineMeshID = 2;
        var children = new[] { 2, 1, 2 }.Select((id, at) =>
        {
            var child = new SceneObject($"{at}", parent.Object);
            child.Add<KVCombineMeshChildMono>().combineMeshID = id;
            child.Transform.Position = new Vector3(at, 0, 0);
            child.Add<Model>().Mesh = new Mesh([default, default, default], [0, 1, 2], 3);
            return child;
        }).ToArray();
        Frames();
        // The vertices lie at the origin of their child, so x shows the child's place: three at 0,
        // three at 2 and none from the child with number 1.
        Assert.Equal([0, 0, 0, 2, 2, 2], parent.Object.Get<Model>()!.Mesh!.Vertices.ToArray().Select(static vertex => vertex.Position.X));
        Assert.Equal([false, true, false], children.Select(static child => child.Active));
    }
}
