namespace Client.Actors;

/// <summary>Is stepped in each frame for as long as it has work.</summary>
public interface _IKVFrameChecker
{
    void update(_AKVBasicCreatureControl creature);
    bool checkerEnable();
}

/// <summary>The same in the late phase.</summary>
public interface _IKVFrameLateChecker
{
    void lateUpdate(_AKVBasicCreatureControl creature);
    bool laterCheckerEnable();
}

/// <summary>Steps what has work on one creature. Those that come meanwhile are stepped in the same pass.</summary>
public sealed class KVCreatureFrameCheckerMgr(_AKVBasicCreatureControl creatureControl)
{
    readonly List<_IKVFrameChecker> _checkers = [];
    readonly List<_IKVFrameLateChecker> _lateCheckers = [];

    public void regChecker(_IKVFrameChecker checker) => _checkers.Add(checker);
    public void regLaterChecker(_IKVFrameLateChecker checker) => _lateCheckers.Add(checker);
    public void unregLaterChecker(_IKVFrameLateChecker checker) => _lateCheckers.Remove(checker);

    public void dealCheck() => Walk(_checkers, static (checker, creature) =>
    {
        checker.update(creature);
        return checker.checkerEnable();
    });

    public void dealLaterCheck() => Walk(_lateCheckers, static (checker, creature) =>
    {
        checker.lateUpdate(creature);
        return checker.laterCheckerEnable();
    });

    public void discard()
    {
        _checkers.Clear();
        _lateCheckers.Clear();
    }

    /// <summary>To be called when a checker has got work; it may be stepped already.</summary>
    internal void Wake(_IKVFrameChecker checker)
    {
        if (!_checkers.Contains(checker))
            regChecker(checker);
    }

    /// <summary>Runs the step once, in the late phase.</summary>
    internal void Later(Action step) => regLaterChecker(new LateStep(step));

    void Walk<T>(List<T> checkers, Func<T, _AKVBasicCreatureControl, bool> step) where T : class
    {
        for (var i = 0; i < checkers.Count;)
        {
            var checker = checkers[i];
            if (step(checker, creatureControl))
                i++;
            else if (i < checkers.Count && checkers[i] == checker)
                checkers.RemoveAt(i);
        }
    }

    sealed class LateStep(Action step) : _IKVFrameLateChecker
    {
        public void lateUpdate(_AKVBasicCreatureControl creature) => step();
        public bool laterCheckerEnable() => false;
    }
}
