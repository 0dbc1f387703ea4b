namespace Client.Core;

/// <summary>A texture that stays for its next use: among those that nobody shows the one last asked for longest.</summary>
public sealed class TextureMemoryAllocate : BaseMemoryAllocate
{
    readonly Texture _texture;

    public TextureMemoryAllocate(Texture texture)
    {
        _texture = texture;
        texture.Retain();
    }

    public override float useMemory => _texture.Width * _texture.Height * 0.000001f;

    internal int UsedCount { get; set; }
    internal long LastUsedTime { get; set; }

    protected override int keepLayer => 1;
    protected override long keepOrderInLayer => LastUsedTime;
    protected override bool _getInUse() => UsedCount > 0;

    public override void discardCache()
    {
        SpriteAllocateManager.instance.Forget(_texture);
        _texture.Release();
    }

    public override string ToString() => $"{base.ToString()}-------{_texture.Name}";
}
