/*
 * Gives followRectTrans the size of targetObj plus additionSize, once at creation and then in each
 * late update while is_need_update_per_frame is set; if either rectangle is missing, nothing is
 * resized.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Keeps a rectangle as large as another one, and something more.</summary>
[TemplateComponent]
public sealed class PTBRectTransformSizeFixMono : Behaviour, ILateUpdate
{
    public UIRect? followRectTrans, targetObj;
    public Vector2 additionSize;
    public bool is_need_update_per_frame = true;

    public override int Order => FrameOrder.Layout + 1;

    public void LateUpdate()
    {
        if (is_need_update_per_frame)
            Fit();
    }

    protected override void OnCreate() => Fit();

    void Fit()
    {
        if (followRectTrans.Exists() && targetObj.Exists())
            followRectTrans.SetSize(targetObj.Size + additionSize);
    }
}
