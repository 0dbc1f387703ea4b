using Lua;

namespace Client.Remote;

/// <summary>A table of Lua, through which a script is given its few functions.</summary>
public sealed class ScriptTable
{
    internal ScriptTable(LuaTable values) => Values = values;

    internal LuaTable Values { get; }

    public object? this[string name] => Read(Values[name]);

    /// <param name="function">Gets the arguments as texts.</param>
    public void Offer(string name, Action<string[]> function) => Values[name] = new LuaFunction(name, (call, _) =>
    {
        function(Array.ConvertAll(call.Arguments.ToArray(), static value => value.ToString()));
        return new(call.Return());
    });

    internal static object? Read(LuaValue value) => value.Type switch
    {
        LuaValueType.String => value.Read<string>(),
        LuaValueType.Number => value.Read<double>(),
        LuaValueType.Boolean => value.Read<bool>(),
        LuaValueType.Table => new ScriptTable(value.Read<LuaTable>()),
        _ => null,
    };
}
