/*
 * Holds the row of a map with its points, segments and areas, and the grid of heights that belongs
 * to a terrain. Segments name their two ends by point_id, which getPoint resolves to a ZRPointObj.
 * The heights lie in one flat list that the indexer reads singly and ToGrid unfolds into two
 * dimensions.
 */
namespace Tables;

[Table("map")]
public sealed partial class ZRMapRefObj
{
    [Key] public long mapId;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GTextureIndex minimap = new();
    public int terrain_id;
    public List<int> player_group_list = [];
    public readonly List<ZRSegmentObj> segmentList = [];
    public readonly List<ZRPointObj> pointList = [];
    public readonly List<ZRAreaObj> areaList = [];
    public List<ZRCityLevelPopulationStep> population_step_list = [];
    public List<ZRBattleSpecialNoticeInfo> special_notice_list = [];
    public KXMapPos Cam_Pos_a = new();
    public KXMapPos Cam_Pos_b = new();
    public float shadow_alpha;
    public float min_camera_size;
    public float max_camera_size;
    public int surrender_sec;
    public int surrender_cd_sec;
    public GTextureIndex sand_table_texture = new();
    public bool is_show_ground_path;

    /// <summary>
    /// Needs an exact level and doesn't fall back to a lower one: with steps for 1 and 5, level 3
    /// gives null.
    /// </summary>
    public ZRCityLevelPopulationStep? getPopulationStepInfo(int cityLvl) => population_step_list.Find(one => one.city_level == cityLvl);
    public ZRPointObj? getPoint(int pointId) => pointList.Find(one => one.point_id == pointId);
}

public sealed class ZRPointObj
{
    public int point_id;
    public KXMapPos pos = new();
    public int radius;

    public override string ToString() => $"{pos} : {radius}";
}

/// <summary>The way from a point to the next.</summary>
public sealed class ZRSegmentObj
{
    public int segment_id;
    public int groupId;
    public int point_id;
    public int next_point_id;
    public int research_distance;
    public int area_id;
    public bool is_research_enable;
    public int put_actor_segment_guide_id;
}

public sealed class ZRAreaObj
{
    public int area_id;
    public int groupId;
    public KXMapPos pos_a = new();
    public KXMapPos pos_b = new();
    public List<KXMapPos> point_list = [];
    public List<int> deploy_main_branch = [];
    public List<int> deploy_branch = [];
}

/// <summary>The heights of a map, stored in a bundle of its own.</summary>
public sealed class ZRGSOTerrain
{
    public int width;
    public int height;

    /// <summary>As many as the height for each x.</summary>
    public List<short> pointList = [];

    /// <summary>
    /// The file and the object in it carry the same number, so 12 gives "terrain/terrain_12.qpk"
    /// here and "terrain_12" from ObjectName.
    /// </summary>
    public static string AssetPath(int mapId) => $"terrain/terrain_{mapId}.qpk";
    public static string ObjectName(int mapId) => $"terrain_{mapId}";

    /// <summary>
    /// With a height of 4, x 2 and z 1 lie at index 9. z has to stay below height, since x 0 and z
    /// 4 would give index 4, which belongs to x 1 and z 0.
    /// </summary>
    public short this[int x, int z] => pointList[z + x * height];

    public short[,] ToGrid()
    {
        var grid = new short[width, height];
        // Undoes the indexer's sum: with a height of 4, index 9 goes to 9 / 4 = 2 and 9 % 4 = 1.
        // Cells beyond a short list stay 0, and a list longer than the grid throws.
        for (var i = 0; i < pointList.Count; i++)
            grid[i / height, i % height] = pointList[i];
        return grid;
    }
}
