namespace Client.Core;

/// <summary>A scene within a container, which shows one after another.</summary>
public abstract class _AKVBasicSubContainerScene(int sceneTypeId) : _AKVBasicAdditionScene(sceneTypeId)
{
    /// <summary>Whether it is left as soon as another takes its place. Otherwise the container keeps it, hidden.</summary>
    public abstract bool needDiscardOnSwitch { get; }

    public virtual void hideScene() => _dealHideScene(null);

    /// <param name="done">Called once it is out of sight.</param>
    public virtual void hideScene(Action? done) => _dealHideScene(done);

    /// <summary>Called when it is ready and now the main scene of its container.</summary>
    public abstract void initShow();

    /// <summary>Called when another is about to take its place.</summary>
    public abstract void onSwitchHideScene();

    protected abstract void _dealQuitScene();
    protected abstract void _dealHideScene(Action? done);
}

/// <summary>Scenes within a scene: a main one that is switched, and others beside it.</summary>
sealed class SubScenes<T>(Action<T> onSwitch, Action<T> onSwitchDone) where T : _AKVBasicSubContainerScene
{
    readonly List<T> _kept = [];
    T? _shown, _passing;

    public void ShowMain(T? scene, Action? done)
    {
        // It may have been left since it was shown.
        if (scene == null || scene == _shown && scene.isEntered)
        {
            done?.Invoke();
            return;
        }
        onSwitch(scene);
        HideAll(() =>
        {
            QuitPassing();
            if (scene.needDiscardOnSwitch)
            {
                _passing = scene;
                scene.enterScene();
            }
            else
                Keep(scene);
            scene.regInitDelegate(() =>
            {
                _shown = scene;
                scene.initShow();
                done?.Invoke();
                onSwitchDone(scene);
            });
        });
    }

    public void ShowBeside(T? scene, Action? done)
    {
        if (scene == null)
        {
            done?.Invoke();
            return;
        }
        Keep(scene);
        scene.regInitDelegate(done);
    }

    /// <param name="done">Called once, after the last of them is out of sight.</param>
    public void HideAll(Action done)
    {
        _shown?.onSwitchHideScene();
        QuitPassing();
        var left = _kept.Count + 1;
        foreach (var scene in _kept.ToArray())
            scene.hideScene(Count);
        Count();

        void Count()
        {
            if (--left == 0)
                done();
        }
    }

    public void Quit()
    {
        T[] all = [.. _kept];
        _kept.Clear();
        foreach (var scene in all)
            scene.quitScene();
        QuitPassing();
    }

    void Keep(T scene)
    {
        if (_kept.Contains(scene))
            return;
        _kept.Add(scene);
        scene.enterScene();
    }

    void QuitPassing()
    {
        var passing = _passing;
        _passing = null;
        passing?.quitScene();
    }
}
