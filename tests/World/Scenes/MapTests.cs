/*
 * Loads a small packed scene and checks two managers that find its components by key.
 * PTBAreaAssistOpMgr shows or hides marks by area id, and AnimatorControllerGroupMgr passes a
 * speed on to the animators of a named group. Both must let go of components whose objects are
 * gone.
 */
using Client.Actors;
using Client.App;
using Client.Scenes;
using Engine;

namespace Tests;

public sealed class MapTests : PlaceTest
{
    /// <summary>
    /// Mark and cross share area 3 but stand for opposite answers: mark shows when the area is
    /// allowed, cross when it is not. In the group, "GATE" fits the control name "Gate" in spite of
    /// its case, while "gate" does not fit "well", so that entry drives nothing.
    /// </summary>
    const string Map = """
        <scene>
          <node name="mark"><PTBMapAreaTagMono areaId="3" isAreaEnableTag="true" onSkillViewDisable="flag"/><node name="flag"/></node>
          <node name="cross"><PTBMapAreaTagMono areaId="3"/></node>
          <node name="gate"><Animator/><AnimatorControlMono><dataList controlName="Gate" animator="gate"/></AnimatorControlMono></node>
          <node name="well"><Animator/><AnimatorControlMono><dataList controlName="well" animator="well"/></AnimatorControlMono></node>
          <node name="group">
            <AnimatorControlGroupMono controlGroupName="all">
              <regItemList controlMono="gate" siftName="GATE"/><regItemList controlMono="well" siftName="gate"/>
            </AnimatorControlGroupMono>
          </node>
        </scene>
        """;

    readonly KVSceneInfo _scene;

    public MapTests()
    {
        // The bundle has to be written before the scene manager is asked to load from it.
        PackScenes(Packaged, Map);
        _scene = Wait(KVSceneMgr.instance.loadAddScene("scenes/gscene_9.qpk", "gscene_9_1"));
    }

    SceneObject Root(string name) => _scene.sceneObj!.Roots.First(root => root.Name == name);

    /// <summary>
    /// Looks at roots and their direct children only, each root before its children, so the
    /// expected text has a fixed order.
    /// </summary>
    string Seen() => string.Join(
        ' ',
        _scene.sceneObj!.Roots.SelectMany(static root => root.Transform.Children.Select(static child => child.Object).Prepend(root))
            .Where(static node => node is { ActiveInHierarchy: true, Name: "mark" or "cross" or "flag" })
            .Select(static node => node.Name));

    [Fact]
    public void Marks_tell_which_areas_may_be_used()
    {
        var areas = PTBAreaAssistOpMgr.instance;
        areas.refreshAllAssistObj(static area => area == 3);
        Assert.Equal("mark flag", Seen());
        areas.refreshSkillAllAssistObj(static area => area == 3);
        Assert.Equal("mark", Seen());
        // Without a predicate no area counts as allowed, so the cross takes the place of the mark.
        areas.refreshAllAssistObjWithoutNotChgState(null);
        Assert.Equal("cross", Seen());
        areas.hideAll();
        // After hideAll this refresh brings nothing back, even with each area allowed.
        areas.refreshAllAssistObjWithoutNotChgState(static _ => true);
        Assert.Equal("", Seen());
        _scene.discard();
        // The marks died with the scene; a manager still holding them would touch destroyed
        // objects here.
        areas.refreshAllAssistObj(null);
    }

    [Fact]
    public void Animators_are_driven_by_their_names_and_groups()
    {
        var gate = Root("gate").Get<Animator>()!;
        var well = Root("well").Get<Animator>()!;
        var groups = AnimatorControllerGroupMgr.instance;
        groups.setSpeed("all", 2);
        AnimatorControllerMgr.instance.setSpeed("well", 3);
        Assert.Equal((2, 3), (gate.Speed, well.Speed));

        var group = Root("group").Get<AnimatorControlGroupMono>()!;
        // Added by hand without a name to sift by, the well now follows the group until its item
        // is removed.
        var item = group.addGroupItem(Root("well").Get<AnimatorControlMono>());
        groups.setSpeed("all", 4);
        group.removeGroupItem(item);
        groups.setSpeed("all", 5);
        Assert.Equal((5, 4), (gate.Speed, well.Speed));

        Root("group").Destroy();
        // Lets the destruction take effect before the group is addressed again.
        Frames();
        groups.setSpeed("all", 6);
        Assert.Equal(5, gate.Speed);
    }
}
