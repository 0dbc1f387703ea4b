namespace Client.Core;

/// <summary>An event that each hears for as long as their scope lives.</summary>
public class Signal<T>
{
    Action<T>? _hearers;

    public bool IsHeard => _hearers != null;

    public void Hear(Scope scope, Action<T> hearer)
    {
        _hearers += hearer;
        scope.Token.Register(() => _hearers -= hearer);
    }

    public void Raise(T news) => _hearers?.Invoke(news);
}

/// <summary>A signal that carries no value.</summary>
public sealed class Signal : Signal<ValueTuple>
{
    public void Hear(Scope scope, Action hearer) => Hear(scope, _ => hearer());
    public void Raise() => Raise(default);
}
