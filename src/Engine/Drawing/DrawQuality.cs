namespace Engine;

/// <summary>What is spared on a weak machine.</summary>
/// <param name="MipLimit">How many of the finest levels of the textures on meshes are left aside; 1 draws them at half their size.</param>
/// <param name="IsAnisotropic">Textures that are seen from the side stay sharp.</param>
/// <param name="MostParticles">Of one emitter at a time.</param>
public sealed record DrawQuality(int MipLimit = 0, bool IsAnisotropic = false, int MostParticles = int.MaxValue)
{
    static readonly Static<DrawQuality> s_current = new(static () => new());

    public static DrawQuality Current
    {
        get => s_current.Value;
        set => s_current.Use(value);
    }
}
