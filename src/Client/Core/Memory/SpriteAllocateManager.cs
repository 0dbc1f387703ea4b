namespace Client.Core;

/// <summary>The pages of sprites, and whole textures. They stay, also when nothing of them is in use, until the memory is needed.</summary>
public sealed class SpriteAllocateManager : PTBSingleton<SpriteAllocateManager>
{
    readonly Dictionary<Texture, TextureMemoryAllocate> _pages = [];

    /// <summary>A sprite of the page has been loaded, or the texture itself.</summary>
    public void addUseCount(Texture? page, EMemoryResType type = EMemoryResType.SPRITE)
    {
        if (page == null)
            return;
        if (!_pages.TryGetValue(page, out var known))
        {
            _pages[page] = known = new TextureMemoryAllocate(page);
            QXMemoryMgr.instance.regCacheController(type, page.Name, known);
        }
        known.UsedCount++;
        known.LastUsedTime = Time.UtcMs;
    }

    /// <summary>A sprite of the page has been freed, or nobody shows the texture any longer.</summary>
    public void reduceUseCount(Texture? page)
    {
        // At the end of the game windows may go after this has.
        if (page == null || !_pages.TryGetValue(page, out var known))
            return;
        if (known.UsedCount > 0)
            known.UsedCount--;
        else
            Log.Error($"the use count of {page.Name} has gone negative");
    }

    internal void Forget(Texture page) => _pages.Remove(page);
}
