using Lua;
using Lua.Standard;

namespace Client.Remote;

/// <summary>
/// One world of Lua. Its scripts reach no files and no objects of the game, and one that runs too long or takes too much
/// memory is broken off.
/// </summary>
public sealed class KVLuaInstance(string tag, KVLuaManager luaMgr)
{
    const int MostSteps = 2_000_000, MostBytes = 32 << 20, MostDepth = 190;

    /// <summary>So seldom that it costs little, so often that a text which doubles itself doesn't get far.</summary>
    const int StepsPerCheck = 4;

    /// <summary>What reads files or code, catches the break, or does unbounded work in a single step.</summary>
    static readonly string[] s_closed =
    [
        "dofile", "loadfile", "load", "print", "pcall", "xpcall", "collectgarbage",
        "string.dump", "string.rep", "string.find", "string.match", "string.gmatch", "string.gsub", "table.concat", "table.unpack",
    ];

    // As an object, so that the library is loaded only for the first script.
    object? _state;
    bool _isDiscarded;

    public string tag { get; } = tag;

    LuaState State => (LuaState)(_state ??= Open());

    public object?[]? doLua(string generalLua) => doLua(generalLua, "chunk", null);

    /// <param name="env">Null for the global one.</param>
    /// <returns>What the script returns: texts, numbers, truths and tables. Its faults reach the caller.</returns>
    public object?[]? doLua(string generalLua, string chunkName, ScriptTable? env)
    {
        if (_isDiscarded)
        {
            KVLog.Error("Do Lua When Instance is discarded!");
            return null;
        }
        // A thread of its own leaves nothing behind when it is broken off, and lets a script open a window with a script.
        using var thread = State.CreateThread();
        var steps = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        thread.MaxCallDepth = MostDepth;
        var watch = new LuaFunction((call, _) =>
        {
            steps += StepsPerCheck;
            if (steps > MostSteps)
                throw new InvalidOperationException($"{chunkName} runs too long");
            if (GC.GetAllocatedBytesForCurrentThread() - before > MostBytes)
                throw new InvalidOperationException($"{chunkName} takes too much memory");
            return new(call.Return());
        });
        thread.SetHook(watch, "", StepsPerCheck);
        // Nothing that a script can call waits, so it has ended by now.
        return Array.ConvertAll(
            thread.ExecuteAsync(thread.Load(generalLua, chunkName, env?.Values)).AsTask().GetAwaiter().GetResult(),
            ScriptTable.Read);
    }

    /// <summary>What a script writes stays in this table; what it doesn't find there it reads from the global one.</summary>
    public ScriptTable createEnvTable() => new(new LuaTable { Metatable = new LuaTable { ["__index"] = State.Environment } });

    /// <summary>Lets go of the values that the last calls have left.</summary>
    public void tick()
    {
        if (_state != null)
            ClearStack();
    }

    public void discard()
    {
        _isDiscarded = true;
        (_state as IDisposable)?.Dispose();
        _state = null;
    }

    void ClearStack() => State.Stack.Clear();

    LuaState Open()
    {
        var state = LuaState.Create();
        state.OpenBasicLibrary();
        state.OpenStringLibrary();
        state.OpenTableLibrary();
        state.OpenMathLibrary();
        foreach (var name in s_closed)
            if (name.Split('.') is [var library, var function])
                state.Environment[library].Read<LuaTable>()[function] = LuaValue.Nil;
            else
                state.Environment[name] = LuaValue.Nil;
        luaMgr.BeginTicks();
        return state;
    }
}
