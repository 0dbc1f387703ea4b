using System.Numerics;

namespace Engine;

/// <summary>One property of one object as clips see it: numbers that are gathered, mixed and written.</summary>
abstract class ClipSlot(Entity owner)
{
    Vector4 _sum, _offset, _base, _written;
    Vector4? _first;
    float _weight;
    bool _isTouched, _wasWritten;

    public bool IsAlive => owner.Exists();

    public void Add(Vector4 value, float weight, bool isOffset)
    {
        _isTouched = true;
        if (isOffset)
        {
            _offset += value * weight;
            return;
        }
        _sum += value * weight;
        _weight += weight;
    }

    /// <summary>Writes what was added since the last time.</summary>
    public void Write()
    {
        if (!_isTouched || !IsAlive)
            return;
        // What anyone else has written since the last time is where the property rests now.
        var found = Get();
        _first ??= found;
        if (!_wasWritten || found != _written)
            _base = found;
        // A clip that fades in or out, and alone moves this, is mixed with what is there.
        if (_weight > 0)
            _base = _sum + _base * Math.Max(0, 1 - _weight);
        var value = _base + _offset;
        _sum = default;
        _offset = default;
        _weight = 0;
        _isTouched = false;
        _wasWritten = true;
        Set(value);
        _written = Get();
    }

    /// <summary>Writes what was there before any clip moved it.</summary>
    public void Restore()
    {
        if (_first is { } first && IsAlive)
            Set(first);
    }

    protected abstract Vector4 Get();
    protected abstract void Set(Vector4 value);

    /// <summary>Null if there is no such member, or none that numbers can express.</summary>
    public static ClipSlot? Make(SceneObject target, string member)
    {
        if (member == nameof(SceneObject.Active))
            return new Of<bool>(target, () => target.Active, active => target.Active = active, Flag, IsSet);
        var dot = member.IndexOf('.');
        if (dot < 0 || FindComponent(target, member.AsSpan(0, dot)) is not { } component)
            return null;
        var name = member[(dot + 1)..];
        return FieldPlan.Of(component.GetType()).Find(name) is { } field ? Make(component, field) : null;
    }

    static ClipSlot? Make(Component owner, PlannedField field)
    {
        var type = field.Type;
        if (type == typeof(float))
            return Typed<float>(v => new(v, 0, 0, 0), v => v.X);
        if (type == typeof(Vector2))
            return Typed<Vector2>(v => new(v, 0, 0), v => new(v.X, v.Y));
        if (type == typeof(Vector3))
            return Typed<Vector3>(v => new(v, 0), v => new(v.X, v.Y, v.Z));
        if (type == typeof(Vector4))
            return Typed<Vector4>(v => v, v => v);
        if (type == typeof(Color))
            return Typed<Color>(v => new(v.R, v.G, v.B, v.A), v => new(v.X, v.Y, v.Z, v.W));
        if (type == typeof(bool))
            return Typed<bool>(Flag, IsSet);
        if (type == typeof(int))
            return Typed<int>(v => new(v, 0, 0, 0), v => (int)MathF.Round(v.X));
        return type == typeof(double) ? Typed<double>(v => new((float)v, 0, 0, 0), v => v.X) : null;

        // Typed accessors, so that a clip that plays for ever makes no garbage.
        ClipSlot Typed<T>(Func<T, Vector4> read, Func<Vector4, T> write) =>
            owner.GetType().GetProperty(field.Name, typeof(T)) is { GetMethod: { } getter, SetMethod: { } setter }
                ? new Of<T>(owner, getter.CreateDelegate<Func<T>>(owner), setter.CreateDelegate<Action<T>>(owner), read, write)
                : new Of<T>(owner, () => (T)field.Get(owner)!, value => field.Set(owner, value), read, write);
    }

    static Component? FindComponent(SceneObject target, ReadOnlySpan<char> type)
    {
        if (Is(target.Transform, type))
            return target.Transform;
        foreach (var behaviour in target.Behaviours)
            if (Is(behaviour, type))
                return behaviour;
        return null;

        static bool Is(Component component, ReadOnlySpan<char> name)
        {
            for (var type = component.GetType(); type != null; type = type.BaseType)
                if (name.SequenceEqual(type.Name))
                    return true;
            return false;
        }
    }

    static Vector4 Flag(bool value) => new(value ? 1 : 0, 0, 0, 0);
    static bool IsSet(Vector4 value) => value.X >= 0.5f;

    sealed class Of<T>(Entity owner, Func<T> get, Action<T> set, Func<T, Vector4> read, Func<Vector4, T> write) : ClipSlot(owner)
    {
        protected override Vector4 Get() => read(get());
        protected override void Set(Vector4 value) => set(write(value));
    }
}
