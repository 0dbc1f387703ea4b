/*
 * Polls the bonus of buffID at each update and writes its remaining seconds only when that number
 * differs from the last one shown.
 */
namespace Client.UI;

/// <summary>Shows the seconds for which a bonus still works.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlayerBuffTimeWnd : Behaviour, IUpdate
{
    public Label? leftTimeText;
    public int buffID;

    ZRPlayerBuffInfo? _buff;
    int _shown;

    public void Update()
    {
        _buff ??= ZRPlayerBuffComponent.instance.lookup(buffID);
        if (_buff?.curLeftTimeS is not { } left)
            return;
        if (left != _shown)
        {
            _shown = left;
            KVCNVCommon.setLabelTxt(leftTimeText, left);
        }
        // Let go at zero, so that the next update looks buffID up again and can find a bonus that
        // has begun anew.
        if (left == 0)
            _buff = null;
    }
}
