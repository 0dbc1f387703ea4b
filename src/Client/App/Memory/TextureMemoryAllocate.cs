namespace Client.App;

/// <summary>A texture that a cache keeps for its next use.</summary>
/// <param name="lastUsedTime">When it was last asked for, in milliseconds.</param>
/// <param name="release">Frees it.</param>
public sealed class TextureMemoryAllocate(Texture texture, Func<bool> isUsed, Func<long> lastUsedTime, Action release) : BaseMemoryAllocate
{
    public override float useMemory => SizeOf(texture);
    public override bool isGone => texture.Handle == 0;

    protected override int keepLayer => 1;
    protected override long keepOrderInLayer => lastUsedTime();
    protected override bool _getInUse() => isUsed();

    public override void discardCache() => release();

    public override string ToString() => $"{base.ToString()}-------{texture.Name}";

    internal static float SizeOf(Texture texture) => texture.Width * texture.Height * 0.000001f;
}
