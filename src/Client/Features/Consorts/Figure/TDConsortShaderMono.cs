namespace Client.Features.Consorts;

/// <summary>Lets a clip fade a consort's figure.</summary>
[TemplateComponent]
public sealed class TDConsortShaderMono : Behaviour, IUpdate
{
    [Field] public Renderer? shaderA, shaderD;
    [Field] public float Alpha = 1;

    float _written = 1;

    /// <summary>Takes over the colours of another figure's two renderers.</summary>
    public void setShade(Renderer likeA, Renderer likeD)
    {
        foreach (var (own, like) in new[] { (shaderA, likeA), (shaderD, likeD) })
            if (own != null)
            {
                own.Flash = like.Flash;
                own.Dye = like.Dye;
                own.SecondDye = like.SecondDye;
            }
    }

    public void Update()
    {
        if (Alpha != _written && shaderA != null)
            shaderA.Tint = shaderA.Tint with { A = _written = Alpha };
    }
}
