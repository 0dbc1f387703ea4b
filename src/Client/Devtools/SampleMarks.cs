/*
 * Drives the range tags found below one scene object, together with the area meshes, path, guides
 * and skill prompt shown around them. OnStart prepares meshes and path and then makes a panel of
 * sliders and toggles; Update does nothing until that panel exists. From then on each frame hands
 * the pointer's place on the ground and the panel's values to the tags through Aim, while Show
 * runs when a three-second turn ends or the skill toggle changes.
 */
using System.Numerics;
using Client.Rules;

namespace Client.Devtools;

[Binding(Bundle, Template)]
public sealed class SampleMarksPanel : _A_GGUI_BasicUIWndMono
{
    public const string Bundle = "gui/gallery.qpk", Template = "sample_marks";

    public Slider sldAngle, sldWidth, sldLimit;
    public Label txtAngle, txtWidth, txtLimit;
    public Toggle tglFollow, tglSkill;
}

/// <summary>
/// Every kind of range aims at the pointer. Below them the allowed areas, the guides and a skill's prompt change by turns.
/// </summary>
[TemplateComponent]
public sealed class SampleMarks : Behaviour, IUpdate
{
    const float TurnSeconds = 3, NearestPoint = 0.8f, RoundShare = 0.45f;

    public PTBPathRenderer path = null!;
    public PTBTeamSkillPromptMono prompt = null!;
    public Texture? areaPicture;

    readonly Vector3[] _steps = [new(-8, 0.1f, -7.6f), new(-3, 0.1f, -6.6f), new(2.5f, 0.1f, -7.8f), new(7.5f, 0.1f, -6.8f)];
    List<_APTBBasicRangeTagMono> _tags = [];
    SampleMarksPanel? _panel;
    /// <summary>
    /// Keeps its last value while the pointer is over the UI or the camera gives no point on the
    /// ground, so the tags hold their aim.
    /// </summary>
    Vector3 _aim = new(0, 0, 24);
    /// <summary>
    /// Matches no turn that Update works out, so the first frame with a panel calls Show.
    /// </summary>
    int _turn = -1;

    public void Update()
    {
        if (_panel is not { } panel)
            return;
        if (!UIRoot.Current.Events.IsOverUI() && World.Current.Input.Pointer.Position != default)
            _aim = Camera.Main?.ScreenRay(World.Current.Input.Pointer.Position).AtHeight(0) ?? _aim;
        panel.txtAngle.Text = $"{panel.sldAngle.Value:0}°";
        panel.txtWidth.Text = $"{panel.sldWidth.Value:0.0}";
        panel.txtLimit.Text = $"{panel.sldLimit.Value:0.0}";
        foreach (var tag in _tags)
            Aim(tag, panel);
        if ((int)(Time.Now / TurnSeconds) is var turn && turn != _turn)
        {
            _turn = turn;
            Show(turn);
        }
    }

    protected override void OnStart()
    {
        _tags = Object.GetInChildren<_APTBBasicRangeTagMono>();
        // Puts each model's own transform into its mesh, leaving it in world space; done a second
        // time, it would move the mesh twice.
        foreach (var model in Object.GetInChildren<PTBAreaMeshMono>().SelectMany(static area => area.areaMesh))
            model.Mesh = model.Mesh?.Moved(model.Transform.LocalToWorld);
        var areas = PTBAreaMeshMgr.instance;
        areas.initMat(new(new Color(0.3f, 1, 0.55f), areaPicture), new(new Color(1, 0.3f, 0.25f), areaPicture));
        areas.init();
        areas.showCanMesh();
        areas.showCannotMesh();
        path.setMapId(1);
        // Starts at 1 because a segment needs the step before it: four steps give three segments,
        // each with a circle at its end.
        for (var i = 1; i < _steps.Length; i++)
            path.AddCircle(path.AddSegment(_steps[i - 1], _steps[i]), _steps[i], 0.8f);
        BindingTypes.Current.Add<SampleMarksPanel>(SampleMarksPanel.Bundle, SampleMarksPanel.Template);
        var window = WindowTemplate.Find(SampleMarksPanel.Bundle, SampleMarksPanel.Template).Make(UIRoot.Current.Object);
        window.Active = true;
        _panel = window.Get<SampleMarksPanel>()!;
        _panel.tglSkill.Changed += _ => Show(_turn);
    }

    protected override void OnDestroy()
    {
        // The panel was made under the UI root, not under this object, so it has to be destroyed
        // separately.
        if (_panel.Exists())
            _panel.Object.Destroy();
        PTBAreaMeshMgr.instance.discard();
    }

    void Aim(_APTBBasicRangeTagMono tag, SampleMarksPanel panel)
    {
        var way = (_aim - tag.Transform.Position) with { Y = 0 };
        var size = panel.sldWidth.Value;
        var isPoint = tag is PTBPointIndicatorMono or PTBPointMeshIndicatorMono;
        if (tag is not PTBPointIndicatorMono)
            tag.setForward(way);
        tag.setLimitMode(panel.tglFollow.IsOn);
        tag.setMaxWidth(panel.sldLimit.Value);
        tag.setAngle(panel.sldAngle.Value);
        tag.setWidth(isPoint ? size * RoundShare : size);
        tag.setLength(size);
        // A point stays within 1.5 units of its tag: a way of 24 is scaled by 0.0625, a way of 1
        // is kept. The floor of 0.01 avoids dividing by zero when the aim is on the tag.
        tag.setTargetRelativePos(isPoint ? way * MathF.Min(1, 1.5f / MathF.Max(way.Length(), 0.01f)) : way, NearestPoint);
    }

    void Show(int turn)
    {
        PTBAreaMeshMgr.instance.rebuildMesh(IsAllowed);
        if (_panel!.tglSkill.IsOn)
            PTBAreaAssistOpMgr.instance.refreshSkillAllAssistObj(IsAllowed);
        else
            PTBAreaAssistOpMgr.instance.refreshAllAssistObj(IsAllowed);
        PTBBattleSegmentGuideMgr.instance.refreshAllAreaGuideShow(turn % 3);
        prompt.init(_steps[1 + turn % 3], new GSpriteIndex { mainId = 20, subId = 101 + turn % 3 });

        // Bars every third area, and another third each turn: turn 0 bars 3 and 6, turn 1 bars 2
        // and 5, turn 2 bars 1 and 4.
        bool IsAllowed(int area) => (area + turn) % 3 != 0;
    }
}
