namespace Client.Core;

/// <summary>A slot of a timing wheel: tasks that fall due at one of the ticks that pass here, in the order they came.</summary>
sealed class KVMonoTaskTimingNode
{
    readonly List<(long Tick, _IKVBaseMonoTask Task)> _tasks = [];

    public void addTimingTask(long tick, _IKVBaseMonoTask task) => _tasks.Add((tick, task));

    /// <summary>Hands over what is due now; the tasks of later rounds stay.</summary>
    public void popTimingTasks(long tick, List<_IKVBaseMonoTask> due)
    {
        var kept = 0;
        for (var i = 0; i < _tasks.Count; i++)
            if (_tasks[i].Tick <= tick)
                due.Add(_tasks[i].Task);
            else
                _tasks[kept++] = _tasks[i];
        _tasks.RemoveRange(kept, _tasks.Count - kept);
    }
}
