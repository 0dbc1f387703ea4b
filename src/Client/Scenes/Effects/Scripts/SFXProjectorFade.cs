namespace Client.Scenes;

/// <summary>Fades what lies on the ground, such as the shadow of an enemy who dies.</summary>
[TemplateComponent]
public sealed class SFXProjectorFade : Behaviour
{
    Model? _model;
    float _alpha = 1;

    public float getAlpha() => _alpha;

    [Callable]
    public void setAlpha(float alpha)
    {
        _alpha = alpha;
        _model ??= Object.GetInChildren<Model>(includeInactive: true).FirstOrDefault();
        _model?.Tint = _model.Tint.WithAlpha(alpha);
    }

    protected override void OnDisable() => setAlpha(1);
}
