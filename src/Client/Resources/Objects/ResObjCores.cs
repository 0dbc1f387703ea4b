namespace Client.Resources;

/// <summary>The sprites of the game. Their pages stay until the memory is needed for others.</summary>
public sealed class GSpriteResObjCore() : AssetResObjCore<Sprite, GSpriteIndex>(static () => GameResCore.instance)
{
    public static GSpriteResObjCore instance => PTBSingleton<GSpriteResObjCore>.instance;

    protected override void _onInitObj(Asset obj) => SpriteAllocateManager.instance.addUseCount((obj as Sprite)?.Texture);
    protected override void _onDiscard(Asset obj) => SpriteAllocateManager.instance.reduceUseCount((obj as Sprite)?.Texture);
}

/// <summary>The sprites that show before the game's bundles are there.</summary>
public sealed class PSpriteResObjCore() : AssetResObjCore<Sprite, PSpriteIndex>(static () => PlatResCore.instance)
{
    public static PSpriteResObjCore instance => PTBSingleton<PSpriteResObjCore>.instance;
}

/// <summary>The game's textures. They stay until the memory is needed for others.</summary>
public sealed class GTextureResObjCore() : AssetResObjCore<Texture, GTextureIndex>(static () => GameResCore.instance)
{
    public static GTextureResObjCore instance => PTBSingleton<GTextureResObjCore>.instance;

    protected override void _onInitObj(Asset obj) => SpriteAllocateManager.instance.addUseCount(obj as Texture, EMemoryResType.TEXTURE);
    protected override void _onDiscard(Asset obj) => SpriteAllocateManager.instance.reduceUseCount(obj as Texture);
}

/// <summary>The textures that differ between regions.</summary>
public sealed class ATextureResObjCore() : AssetResObjCore<Texture, GTextureIndex>(static () => AreaResCore.instance)
{
    public static ATextureResObjCore instance => PTBSingleton<ATextureResObjCore>.instance;
}

/// <summary>Figures, and other things of the 3D world.</summary>
public sealed class GActorPrefabResObjCore() : TemplateResObjCore<GActorIndex>(static () => GameResCore.instance)
{
    public static GActorPrefabResObjCore instance => PTBSingleton<GActorPrefabResObjCore>.instance;
}
