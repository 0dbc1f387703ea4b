/*
 * Keeps a bar's current and maximum value and turns each change into a trail that drains. damage
 * and cure change curValue at once and go through Trail, which draws the new state and starts
 * Fade; setBloodData, showing and hiding go through Settle, which stops all motion. What is left
 * of a trail is stored in the binding, where Fade reads it back each frame. Call setBloodData
 * first: until then both values are 0, so a positive loss or gain is cut to 0.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Shows health, rage or a shield. What was just lost or gained stays for a moment as a trail.</summary>
[Window]
public sealed partial class GGUIWndCommonBlood : _A_GGUI_SubWnd<GGUIMonoCommonBlood>
{
    Scope? _shaking, _fading;

    public long curValue { get; private set; }
    public long maxValue { get; private set; }

    public UIRect? shakeRoot => wnd.transShakeRoot;
    public Vector2 shakeOriginPos { get; private set; }

    /// <summary>Shows the values at once, without any motion.</summary>
    public void setBloodData(long current, long max)
    {
        curValue = current;
        maxValue = max;
        Settle();
        _setTextShowData();
    }

    public void damage(long value, bool clearLastFade) => damage(value, wnd.defaultShakeLevel, clearLastFade);

    /// <param name="clearLastFade">The trail shows this loss alone.</param>
    public void damage(long value, int shakeLevel, bool clearLastFade)
    {
        wnd.animDamage?.Play(wnd.damageAnimName);
        if (shakeRoot != null && wnd.safeGetShakeData(shakeLevel) is { } shake)
            ShakeTask.Start(
                _shaking ??= scope.Inner(), shakeRoot, shakeOriginPos, shake.fShakeIntensity, shake.fShakeDuration, useUnscaledTime: true);
        // No more is lost than is there: a hit of 80 on 50 takes 50, and the trail is 50 long too.
        var lost = Math.Min(value, curValue);
        curValue -= lost;
        Trail(lost + (clearLastFade ? 0 : wnd.bloodFadeDamageShow), 0);
    }

    public void cure(long value, bool clearLastFade)
    {
        wnd.animCure?.Play(wnd.cureAnimName);
        var gained = Math.Min(value, maxValue - curValue);
        curValue += gained;
        Trail(0, gained + (clearLastFade ? 0 : wnd.bloodFadeCureShow));
    }

    protected override void _onWndInitDone() => shakeOriginPos = shakeRoot?.AnchoredPosition ?? default;

    // Nothing drains while it isn't seen.
    protected override void _onShowWnd() => Settle();
    protected override void _onHideWnd() => Settle();

    void Settle()
    {
        _shaking?.End();
        _fading?.End();
        _shaking = null;
        _fading = null;
        wnd.updateBloodBarShow(curValue, maxValue, 0, 0);
    }

    void Trail(double lost, double gained)
    {
        // A gain starts from the old length: cured from 300 to 400, the bar is drawn at 300 with a
        // trail of 100, and Fade lets it grow. A loss shortens the bar at once.
        wnd.updateBloodBarShow(curValue - gained, maxValue, lost, gained);
        _setTextShowData();
        // Two fades at once would both shrink the same trails.
        _fading?.End();
        var fading = scope.Inner();
        _fading = fading;
        fading.Run(() => Fade(fading));
    }

    async Task Fade(Scope fading)
    {
        // With a maximum of 1000 and a speed of 0.4 this is 400 a second, so a trail of 100 drains
        // in a quarter of a second.
        var speed = wnd.fFadeSpeed * wnd.bloodMaxShow;
        await fading.Wait(wnd.fTimeBeforeFade);
        while (speed > 0 && wnd.bloodFadeDamageShow + wnd.bloodFadeCureShow > 0)
        {
            var step = speed * Time.UnscaledDelta;
            // The bar grows by what the cure trail gives up. With 3 left and a step of 5 it grows
            // by 3, and the binding cuts the trail to 0.
            wnd.updateBloodBarShow(
                wnd.bloodCurShow + Math.Min(wnd.bloodFadeCureShow, step),
                wnd.bloodMaxShow,
                wnd.bloodFadeDamageShow - step,
                wnd.bloodFadeCureShow - step);
            await fading.NextFrame();
        }
    }

    void _setTextShowData() =>
        wnd.txtBloodValue?.Text = wnd.bShowMaxBlood ? Text("#1_num_depart_num", curValue, maxValue) : $"{curValue}";
}
