namespace Client.Core;

/// <summary>What to do for one value of an enumeration.</summary>
public abstract class EnumOperation<T> where T : struct, Enum
{
    public abstract void deal(object? args);
}

/// <summary>Finds the operation of a value; a value without one does nothing.</summary>
public sealed class EnumOperationDealer<T> where T : struct, Enum
{
    readonly Dictionary<T, EnumOperation<T>> _operations = [];

    public void clear() => _operations.Clear();

    public void addOperation(T value, EnumOperation<T> operation) => _operations[value] = operation;

    public void doOperation(T value, object? args) => _operations.GetValueOrDefault(value)?.deal(args);
}
