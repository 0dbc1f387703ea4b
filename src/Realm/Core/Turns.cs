using Microsoft.Data.Sqlite;

namespace Realm.Core;

/// <summary>
/// The realm works in turns: a request, a command, something that has come due. Each is all or nothing, and no message
/// leaves before its turn is saved. What is changed outside of any is a turn that ends as soon as the thread is free.
/// </summary>
public sealed class Turns
{
    readonly Store _store;
    List<Action> _held = [];
    bool _isRunning, _isLoose;

    internal Turns(Store store, MainThread main)
    {
        _store = store;
        store.Touched += () =>
        {
            if (_isRunning)
                return;
            _isLoose = true;
            main.Post(EndLoose);
        };
    }

    /// <summary>Does the work and saves it, or undoes it and drops its messages. Inside a turn it is a part of that.</summary>
    /// <param name="what">For the log.</param>
    /// <returns>Null, or why nothing has happened.</returns>
    public Refusal? Try(string what, Action work)
    {
        if (_isRunning)
        {
            work();
            return null;
        }
        EndLoose();
        var refusal = Run(what, work);
        var held = _held;
        _held = [];
        if (refusal == null)
            foreach (var action in held)
                Log.Guard(what, action);
        return refusal;
    }

    /// <summary>For all that can't be undone: it happens once the turn is saved, or never.</summary>
    public void WhenSaved(Action action)
    {
        if (_isRunning || _isLoose)
            _held.Add(action);
        else
            action();
    }

    internal void EndLoose()
    {
        if (!_isLoose)
            return;
        _isLoose = false;
        Try("a change outside of any turn", static () => { });
    }

    Refusal? Run(string what, Action work)
    {
        _isRunning = true;
        try
        {
            work();
            _store.Save();
            return null;
        }
        catch (Exception fault)
        {
            _store.Undo();
            if (fault is Refusal refusal)
                return refusal;
            Log.Error($"The realm: {what}", fault);
            return new Refusal(fault is SqliteException ? Refusal.Unsaved : Refusal.Fault, fault.Message);
        }
        finally
        {
            _isRunning = false;
        }
    }
}
