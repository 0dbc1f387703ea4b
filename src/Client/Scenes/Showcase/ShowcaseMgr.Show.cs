using System.Numerics;

namespace Client.Scenes;

/// <summary>How a stage is filled: the set first, then its figures, its props and the camera side by side.</summary>
public sealed partial class ShowcaseMgr
{
    Show? _show;

    /// <summary>Shows this instead of whatever the stage shows. A missing list is an empty one.</summary>
    /// <param name="templateDealer">The dealers are told of each thing once it stands.</param>
    /// <param name="onAllDone">
    /// Always comes, once. With false if anything is missing, which is logged, or if the stage was hidden or told to show
    /// something else before.
    /// </param>
    public async void putCameraAt(
        _IShowcaseCameraController? cameraController, GActorIndex? template,
        IReadOnlyList<GActorIndex?>? actorIndexList = null, IReadOnlyList<CommonAssetPathInfo?>? propIndexList = null, int cameraIndex = 0,
        Action<SceneObject>? templateDealer = null, Action<SceneObject, GActorIndex>? actorDealer = null,
        Action<SceneObject>? propDealer = null, Action<Camera>? cameraDealer = null, Action<bool>? onAllDone = null)
    {
        Trace($"putCameraAt {template}, {actorIndexList.ToStringList()}, {propIndexList.ToStringList()}");
        // The lists are keys from now on, whatever the caller does with his.
        GActorIndex?[] actors = [.. actorIndexList ?? []];
        CommonAssetPathInfo?[] props = [.. propIndexList ?? []];
        var last = _show;
        var show = new Show(onAllDone);
        _show = show;
        inUse = true;
        _camera = cameraController;
        EndMoves();
        last?.End(false);

        var root = await GTDAddSceneShowcase.instance.GetRoot(_rootIndex);
        Trace("_showTDScene done");
        if (_show != show)
            return;
        if (root != null && !template.isValid())
            Log.Error($"设置template时，_templateIndex为空 {template}");
        if (root == null || !template.isValid())
            Fail(show);
        else
            _sets.load(template, Fill);

        void Fill()
        {
            if (_show != show)
                return;
            if (templateMono is not { } set)
            {
                Fail(show);
                return;
            }
            set.Transform.SetParent(root, keepWorld: false);
            set.Transform.LocalPosition = Vector3.Zero;
            set.Object.Active = true;
            // The last show may have ended in a close-up.
            set.templateAnimation?.Restore();
            Trace("_setTemplate done");
            Log.Guard(nameof(templateDealer), () => templateDealer?.Invoke(set.Object));
            show.SetStands.Fire();
            Load(show, _actors, actors, "_setActorList done", (place, index, actor) =>
            {
                PutActor(set, place, index, actor);
                actorDealer?.Invoke(actor, index);
            });
            Load(show, _props, props, "_putPropList done", (place, path, prop) =>
            {
                if (!Put(prop, $"Showcase_Prop_{path}", set.propPlaceholders, place))
                    Log.Error($"尝试放置超过Prop坑位的Prop： {path}");
                propDealer?.Invoke(prop);
            });
            PutCamera(show, set, cameraIndex, cameraDealer);
        }
    }

    static string NameOf(GActorIndex actor) => $"Showcase_Actor_{actor}";

    /// <summary>Ends a show that can't be had, and takes down what stands, which could be taken for it.</summary>
    void Fail(Show show)
    {
        _actors.hideAll();
        _props.hideAll();
        _sets.hideAll();
        show.End(false);
    }

    void Load<T>(Show show, ShowcaseListLoadMgr<T> lists, T?[] names, string trace, Action<int, T, SceneObject> put) where T : class
    {
        // Any callback before this may have hidden the stage.
        if (_show != show)
            return;
        lists.OnLoad = null;
        var items = lists.safelyGet(names);
        // The same ones again are put up anew: the set may be another.
        if (items.isLoaded)
            lists.hideAll();
        lists.OnLoad = (place, name, copy) =>
        {
            if (_show == show)
                put(place, name, copy);
        };
        _sets.nowLoadObj?.addChild(items);
        items.Repeat();
        lists.load(names, () =>
        {
            Trace(trace);
            show.Step(items.IsComplete);
        });
    }

    static void PutActor(ShowcaseTemplateMono set, int place, GActorIndex index, SceneObject actor)
    {
        if (!Put(actor, NameOf(index), set.actorPlaceholders, place))
            Log.Error($"尝试放置超过角色坑位的角色： {index}");
        var start = set.isRollFrame ? Random.Shared.Next(100) / 100f : 0;
        if (set.actorLoadStartAnimatorName != "")
            actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play(set.actorLoadStartAnimatorName, start);
    }

    /// <summary>Puts the copy at its place. It keeps its own scale, to which that of the place is added.</summary>
    static bool Put(SceneObject copy, string name, List<Transform> places, int place)
    {
        if (place >= places.Count)
            return false;
        copy.Transform.SetParent(places[place], keepWorld: false);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.LocalRotation = Quaternion.Identity;
        copy.Name = name;
        copy.Active = true;
        return true;
    }

    void PutCamera(Show show, ShowcaseTemplateMono set, int index, Action<Camera>? cameraDealer)
    {
        if (_show != show)
            return;
        var camera = useCamera;
        if (camera != null)
        {
            _cameraPosIndex = index;
            set.putCameraAt(_camera!, index);
            _camera!.enableShowcaseCamera();
            Trace("_putCameraAt done");
        }
        show.Step(true);
        if (camera != null)
            cameraDealer?.Invoke(camera);
    }

    /// <summary>One request to show something.</summary>
    sealed class Show(Action<bool>? onAllDone)
    {
        /// <summary>Figures, props and camera.</summary>
        int _stepsLeft = 3;
        bool _isComplete = true;

        public StateEvent SetStands { get; } = new();
        public bool IsEnded { get; private set; }

        public void Step(bool isComplete)
        {
            _isComplete &= isComplete;
            if (--_stepsLeft == 0)
                End(_isComplete);
        }

        public void End(bool isComplete)
        {
            var done = onAllDone;
            onAllDone = null;
            IsEnded = true;
            Log.Guard(nameof(onAllDone), () => done?.Invoke(isComplete));
        }
    }
}
