/*
 * Lets three bars be tried by hand with one button that strikes and one that heals. SampleBlood
 * holds the parts of the scene and keeps a SampleBloodWnd from OnStart to OnDestroy, and that one
 * sets the first values and answers the clicks.
 */
namespace Client.Devtools;

/// <summary>Health bars to be hit and healed.</summary>
[Binding("gui/gallery.qpk", "sample_health")]
public sealed class SampleBlood : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBlood monoBoss, monoHealth, monoRage;
    public Button btnHit, btnHeal;

    SampleBloodWnd? _window;

    protected override void OnStart() => _window = new(this);
    protected override void OnDestroy() => _window?.discard();
}

[Window]
public sealed partial class SampleBloodWnd : _A_GGUI_SubWnd<SampleBlood>
{
    const int Full = 1000, Blow = 300;

    [Part] GGUIWndCommonBlood monoBoss, monoHealth, monoRage;

    protected override void _onWndInitDone()
    {
        monoBoss.setBloodData(Full, Full);
        monoHealth.setBloodData(Full, Full);
        // Rage runs against the other two: it begins empty, and a hit adds 300 to it.
        monoRage.setBloodData(0, Full);
    }

    [Click]
    void btnHit()
    {
        monoBoss.damage(Blow, shakeLevel: 2, clearLastFade: false);
        monoHealth.damage(Blow, clearLastFade: false);
        monoRage.cure(Blow, clearLastFade: false);
    }

    [Click]
    void btnHeal()
    {
        monoBoss.cure(Blow, clearLastFade: false);
        monoHealth.cure(Blow, clearLastFade: false);
        // Takes the full 1000 at once instead of one blow's 300, so a single heal undoes several
        // hits.
        monoRage.damage(Full, shakeLevel: 0, clearLastFade: true);
    }
}
