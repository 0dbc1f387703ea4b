namespace Client.Scenes;

/// <summary>The figures, or the props, of one stage: one list of them stands at a time, until the next is complete.</summary>
/// <typeparam name="T">What names one.</typeparam>
abstract class ShowcaseListLoadMgr<T>() : QXReplaceLoadObjMgr<T?[], ShowcaseListLoadMgr<T>.Items>(new SameItems()) where T : class
{
    /// <summary>Told of each one as it comes: its place in the list, its name and its copy.</summary>
    public Action<int, T, SceneObject>? OnLoad { get; set; }

    public abstract GameObject_CacheMgrAutoLoad GoCacheMgr { get; }

    /// <summary>The text for one that can't be had, which its name follows, and that for one which somebody has destroyed.</summary>
    protected abstract (string Missing, string Destroyed) Errors { get; }

    public void hideAll() => discard();

    protected abstract void Pop(GameObject_CacheMgrAutoLoad pools, T? name, Action<string?, SceneObject?> done);

    protected override void _initLoadObj(Items next) => next.Owner = this;

    public override string ToString() => $"【{nowKey.ToStringList()}】:【{nowLoadObj}】";

    public sealed class Items : QXLoadObj<T?[]>, IShowCaseObj
    {
        readonly List<(int Place, string Pool, SceneObject Copy)> _held = [];
        GameObject_CacheMgrAutoLoad? _pools;

        public ShowcaseListLoadMgr<T> Owner { get; set; } = null!;

        /// <summary>None of them is missing.</summary>
        public bool IsComplete => _held.Count == key!.Count(static name => name != null);

        /// <summary>Tells again of those that have come, for a stage that asks for them once more while they load.</summary>
        public void Repeat()
        {
            foreach (var (place, _, copy) in _held.ToArray())
                Owner.OnLoad?.Invoke(place, key![place]!, copy);
        }

        public void recycle(Transform? set) => GiveBack(copy => copy.GetInParents<ShowcaseTemplateMono>()?.Transform == set);

        protected override void _loadOp()
        {
            var names = key!;
            var pools = Owner.GoCacheMgr;
            _pools = pools;
            var left = names.Length + 1;
            foreach (var (place, name) in names.Index())
                Owner.Pop(pools, name, (pool, copy) =>
                {
                    if (copy != null)
                        Take(place, pool!, copy);
                    else if (pool != null)
                        Log.Error(Owner.Errors.Missing + pool);
                    Count();
                });
            Count();

            void Count()
            {
                if (--left == 0)
                    _setLoadDone();
            }
        }

        protected override void _discard() => GiveBack(static _ => true);

        void Take(int place, string pool, SceneObject copy)
        {
            _held.Add((place, pool, copy));
            // The stage may have been hidden, or given another list, meanwhile.
            if (Owner.nowLoadObj == this)
                Log.Guard(pool, () => Owner.OnLoad?.Invoke(place, key![place]!, copy));
        }

        void GiveBack(Func<SceneObject, bool> which)
        {
            foreach (var item in _held.FindAll(item => which(item.Copy)))
            {
                _held.Remove(item);
                if (item.Copy.IsDestroyed)
                    Log.Error(Owner.Errors.Destroyed);
                _pools!.pushBackItem(item.Pool, item.Copy);
            }
        }

        public override string ToString() => $"{_held.Count}";
    }

    sealed class SameItems : IEqualityComparer<T?[]>
    {
        public bool Equals(T?[]? x, T?[]? y) => x is [] && y is [] || ShowcaseUtil.isIndexListEqual(x, y);
        public int GetHashCode(T?[] list) => list.Aggregate(19, static (hash, item) => hash * 31 + (item?.GetHashCode() ?? 0));
    }
}

/// <summary>All stages share their pools of figures.</summary>
sealed class ShowcaseActorListLoadMgr : ShowcaseListLoadMgr<GActorIndex>
{
    static readonly Static<ShowcasePools> s_pools = new(static () => new("Showcase_GO_Actor_CacheRoot", EMemoryResType.SHOW_CASE_ACTOR));

    public override GameObject_CacheMgrAutoLoad GoCacheMgr => s_pools.Value.Get();

    protected override (string, string) Errors => ("Showcase角色加载失败 key:", "在回收Actor时，发现Actor已经被其他人销毁了！");

    public static void DestroyPools() => s_pools.Value.Destroy();

    protected override void Pop(GameObject_CacheMgrAutoLoad pools, GActorIndex? name, Action<string?, SceneObject?> done) =>
        pools.popItem(name, done);
}

/// <summary>Each stage has its own pools of props.</summary>
sealed class ShowcasePropListLoadMgr : ShowcaseListLoadMgr<CommonAssetPathInfo>
{
    readonly ShowcasePools _pools = new("Showcase_GO_Prop_CacheRoot", EMemoryResType.SHOW_CASE_PROP);

    public override GameObject_CacheMgrAutoLoad GoCacheMgr => _pools.Get();

    protected override (string, string) Errors => ("Showcase场景物体加载失败 key：", "在回收Prop时，发现Prop已经被其他人销毁了！");

    public void DestroyPools() => _pools.Destroy();

    protected override void Pop(GameObject_CacheMgrAutoLoad pools, CommonAssetPathInfo? name, Action<string?, SceneObject?> done)
    {
        // Tables name props, and tables are patched from outside.
        if (name is { enable: true } && BundlePath.Check(name.assetPath) == null)
            done(name.makeIndexName(), null);
        else
            pools.popItem(name, done);
    }
}

/// <summary>Pools that are there from their first use, and again from the first after their end.</summary>
sealed class ShowcasePools(string rootName, EMemoryResType type)
{
    GameObject_CacheMgrAutoLoad? _pools;

    public GameObject_CacheMgrAutoLoad Get() => _pools ??= new GameObject_CacheMgrAutoLoad(rootName, type);

    /// <summary>The stages have been hidden before, perhaps while they were loading.</summary>
    public void Destroy()
    {
        _pools?.cancelAll();
        _pools?.discard();
        _pools = null;
    }
}
