namespace Client.App;

/// <summary>The pages of sprites. They stay, also when none of their sprites is in use, until the memory is needed.</summary>
public sealed class SpriteAllocateManager : PTBSingleton<SpriteAllocateManager>
{
    readonly Dictionary<Texture, SpriteMemoryAllocate> _pages = [];

    /// <summary>A sprite of the page has been loaded.</summary>
    public void addUseCount(Texture? page)
    {
        if (page == null)
            return;
        if (!_pages.TryGetValue(page, out var known))
        {
            _pages[page] = known = new SpriteMemoryAllocate(page);
            QXMemoryMgr.instance.regCacheController(EMemoryResType.SPRITE, page.Name, known);
        }
        known.UsedCount++;
    }

    /// <summary>A sprite of the page has been freed.</summary>
    public void reduceUseCount(Texture? page)
    {
        if (page != null && _pages.GetValueOrDefault(page) is { UsedCount: > 0 } known)
            known.UsedCount--;
        else if (page != null)
            Log.Error($"the use count of {page.Name} has gone negative");
    }

    internal void Forget(Texture page) => _pages.Remove(page);
}

/// <summary>A page of sprites.</summary>
public sealed class SpriteMemoryAllocate : BaseMemoryAllocate
{
    readonly Texture _page;

    public SpriteMemoryAllocate(Texture page)
    {
        _page = page;
        page.Retain();
    }

    public override float useMemory => TextureMemoryAllocate.SizeOf(_page);

    internal int UsedCount { get; set; }

    protected override int keepLayer => 1;
    protected override bool _getInUse() => UsedCount > 0;

    public override void discardCache()
    {
        SpriteAllocateManager.instance.Forget(_page);
        _page.Release();
    }

    public override string ToString() => $"{base.ToString()}-------{_page.Name}";
}
