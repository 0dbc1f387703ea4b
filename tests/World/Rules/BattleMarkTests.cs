/*
 * Checks the marks a battle draws on the ground: sector meshes cut to an angle, the pool that
 * hands them out, guides shown for a time, and areas merged into larger meshes. Sector builds the
 * square that the sector tests cut, and MeshOf gets back the mesh now shown, so that they can
 * judge its corners.
 */
using System.Numerics;
using Client.Rules;

namespace Tests;

public sealed class BattleMarkTests : PumpTest
{
    /// <summary>
    /// Built inactive and switched on last, when its mesh and meshIndicator are in place.
    /// </summary>
    static PTBSectorMeshIndicatorMono Sector()
    {
        var root = new SceneObject("sector") { Active = false };
        var model = new SceneObject("mesh", root).Add<Model>();
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        // A picture that is wider than high shows whether the two are mixed up.
        model.Mesh = new Mesh([.. corners.Select(static one => new MeshVertex
        {
            Position = new Vector3(one.X * 2 - 1, 0, one.Y * 2 - 1), Uv = MeshVertex.PackUv(one * new Vector2(1, 0.5f)),
        })], [0, 1, 2, 0, 2, 3], 6);
        var sector = root.Add<PTBSectorMeshIndicatorMono>();
        sector.meshIndicator = model.Transform;
        root.Active = true;
        return sector;
    }

    static Mesh MeshOf(_APTBBasicRangeTagMono tag) => tag.Object.GetInChildren<Model>(includeInactive: true)[0].Mesh!;

    /// <summary>
    /// The angle is held within 0 to 360 and opens evenly to both sides of +z; x and z give its
    /// first edge. 90 starts at the corner (-1, 1) and has the centre and two corners. 360 has the
    /// centre, four corners, and start and end both at (0, -1), which makes 7.
    /// </summary>
    [Theory]
    [InlineData(-5, 3, 0, 1)]
    [InlineData(90, 3, -1, 1)]
    [InlineData(180, 5, -1, 0)]
    [InlineData(270, 5, -1, -1)]
    [InlineData(400, 7, 0, -1)]
    public void A_sector_is_cut_from_its_square_without_stretching_the_picture(float angle, int count, float x, float z)
    {
        var sector = Sector();
        sector.setAngle(angle);
        var vertices = MeshOf(sector).Vertices.ToArray();
        Assert.Equal(count, vertices.Length);
        Assert.True(Vector3.Distance(new(x, 0, z), vertices[1].Position) < 0.001f);
        // The picture must lie as on the whole square: (-1, 0, 1) still has (0, 0.5). The
        // tolerance leaves room for packing.
        Assert.All(vertices, static one =>
            Assert.True(Vector2.Distance(new((one.Position.X + 1) / 2, (one.Position.Z + 1) / 4), MeshVertex.UnpackUv(one.Uv)) < 0.002f));
    }

    [Fact]
    public void Sectors_of_one_pool_keep_their_own_angles_and_come_back_unlimited()
    {
        var pool = new PTBRangeTagCache(EPTBEffectRangeType.LIMIT_SECTOR);
        var template = Sector();
        // The template is already cut to 30 degrees, yet a popped item opened to 360 must be 2
        // deep, which needs the whole square and not the template's cut.
        template.setAngle(30);
        pool.init(template);
        var first = pool.popItem()!;
        var second = pool.popItem()!;
        first.Object.Active = second.Object.Active = true;
        first.setAngle(90);
        second.setAngle(360);
        Assert.Equal(
            (3, 7, 2f),
            (MeshOf(first).VertexCount, MeshOf(second).VertexCount, MeshOf(second).Bounds.Max.Z - MeshOf(second).Bounds.Min.Z));

        var mesh = first.Transform.Children[0];
        first.setLimitMode(true);
        first.setMaxWidth(3);
        first.setTargetRelativePos(new Vector3(0, 0, 5), 0);
        Assert.Equal(3, mesh.LocalScale.X);
        pool.pushBackCacheItem(first);
        Assert.Equal((false, "range_tag_cache-LIMIT_SECTOR"), (first.Object.Active, first.Object.Parent!.Name));
        // A width limit of 3 left over from the last use would show here as less than 5.
        first.setWidth(5);
        first.setTargetRelativePos(Vector3.UnitZ, 0);
        Assert.Equal(5, mesh.LocalScale.X);
    }

    [Fact]
    public void A_timed_guide_outlasts_its_segment_and_is_ended_only_by_its_own_time()
    {
        var guide = new SceneObject("guide").Add<PTBBattleSegmentGuideMono>();
        guide.guideGO = new SceneObject("arrow");
        var arrow = guide.guideGO;
        var guides = PTBBattleSegmentGuideMgr.instance;
        guides.continuousDisplay(0, 1);
        guide.hideGuideShow();
        // The first display would be over after 60 frames. The second replaces it, so the arrow is
        // still there after 120 and gone after 210, past its 180.
        guides.continuousDisplay(0, 3);
        guides.refreshAllAreaGuideShow(7);
        Frames(120);
        Assert.True(arrow.Active);
        Frames(90);
        Assert.False(arrow.Active);
    }

    [Fact]
    public void Areas_with_more_corners_than_a_mesh_can_have_are_shown_whole()
    {
        var area = new SceneObject("area") { Active = false }.Add<PTBAreaMeshMono>();
        for (var i = 0; i < 3; i++)
        {
            var ground = new SceneObject($"{i}").Add<Model>();
            ground.Mesh = new Mesh(new MeshVertex[30_000], [0, 1, 2], 3);
            area.areaMesh.Add(ground);
        }
        var areas = PTBAreaMeshMgr.instance;
        areas.init();
        areas.regAreaMesh(area);
        for (var again = 0; again < 2; again++)
        {
            areas.rebuildMesh(static _ => true);
            areas.showCanMesh();
            Frames();
            var shown = World.Roots.Single(static one => one is { Name: "area_mesh", Active: true }).GetInChildren<Model>();
            // Two areas fit into one mesh, and the third would make 90,000 corners, so it gets its
            // own. The second round must give the same, with nothing left of the first.
            Assert.Equal([60_000, 30_000], shown.Select(static model => model.Mesh!.VertexCount));
        }
    }
}
