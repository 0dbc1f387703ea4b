namespace Client.Features.Draw;

/// <summary>What the objects of the draw's scene offer while they exist. Of two for one place the first stays.</summary>
/// <param name="doubled">What the log calls the second.</param>
public abstract class AltarRegistry<TKey, T>(string doubled = "同样位置的脚本") where TKey : notnull where T : class
{
    readonly Dictionary<TKey, T> _all = [];

    public bool containPosType(TKey key) => _all.ContainsKey(key);

    protected T? Find(TKey key) => _all.GetValueOrDefault(key);

    protected void Register(TKey key, T one)
    {
        if (!_all.TryAdd(key, one))
            Log.Error($"【{GetType().Name}】抽卡场景内多绑定了{doubled}，请检查");
    }

    protected bool Unregister(TKey key, T one) => Find(key) == one && _all.Remove(key);
}
