using System.Numerics;

namespace Client.UI;

/// <summary>An effect around a picture that its caller chooses, such as the icon of an item.</summary>
[TemplateComponent]
public class UIImageSfxMono : UISfxMono
{
    [Field] public Image? imgSprite;
}

/// <summary>One with a part that flies somewhere within the effect's own time.</summary>
[TemplateComponent]
public sealed class UIMoveImageSfxMono : UIImageSfxMono
{
    [Field] public Curve curveMove = Curve.Linear;
    [Field] public Transform? transMoveRoot;
}

public class BaseUIImageSfxObj<T> : BaseUISfxObj<T> where T : UIImageSfxMono
{
    GuiWndSprite? _picture;

    public void setShowData(int mainId, int subId)
    {
        if (isMonoExist)
            _picture?.setTexture(mainId, subId);
    }

    public void setShowData(GSpriteIndex? spriteIndex)
    {
        if (spriteIndex?.enable() == true)
            setShowData(spriteIndex.mainId, spriteIndex.subId);
    }

    protected override void _onInit() => _picture = sfxMono?.imgSprite?.Object.AddMissingComponent<GuiWndSprite>();
    protected override void _onDiscard() => _picture?.discard();
}

public sealed class UIImageSfxObj : BaseUIImageSfxObj<UIImageSfxMono>;

public sealed class UIMoveImageSfxObj : BaseUIImageSfxObj<UIMoveImageSfxMono>
{
    Tween? _flight;
    Vector3 _home;

    public void moveToLocalPos(Vector3 localPos) => Fly(Tween.MoveLocal, localPos);
    public void moveToWorldPos(Vector3 worldPos) => Fly(Tween.Move, worldPos);

    protected override void _onInit()
    {
        base._onInit();
        _home = sfxMono?.transMoveRoot?.LocalPosition ?? default;
    }

    /// <summary>The next one starts from the beginning, not from where this one has got to.</summary>
    protected override void _onDiscard()
    {
        base._onDiscard();
        _flight?.Kill();
        sfxMono?.transMoveRoot?.LocalPosition = _home;
    }

    void Fly(Func<Transform, Vector3, float, Tween> move, Vector3 to)
    {
        if (sfxMono is not { transMoveRoot: { } part } mono)
            return;
        _flight?.Kill();
        _flight = move(part, to, mono.duration / 1000f).With(mono.curveMove);
    }
}
