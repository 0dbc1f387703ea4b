/*
 * Shows how many fighters each side of a melee has left, with a health bar for the leader of the
 * enemy host. Open makes the window from its packed template, Watch ties it to one melee, and Show
 * then compares that melee's counts with the last ones written.
 */
namespace Client.Devtools;

/// <summary>The strength of both hosts, and the health of the enemy's leader.</summary>
[Binding(Bundle, Template)]
public sealed class SampleBattleBoard : Binding
{
    const string Bundle = "gui/gallery.qpk", Template = "sample_melee";
    const int HeavyBlow = 100;

    public GGUIMonoCommonBlood monoBoss;
    public Label txtOurs, txtTheirs;
    public SceneObject goOver;

    (int Ours, int Theirs) _shown;

    /// <summary>
    /// Made on first use, because monoBoss is still unset while the object is being constructed.
    /// </summary>
    GGUIWndCommonBlood Bar => field ??= new(monoBoss);

    public static SampleBattleBoard Open()
    {
        BindingTypes.Current.Add<SampleBattleBoard>(Bundle, Template);
        var board = WindowTemplate.Find(Bundle, Template).Make(UIRoot.Current.Object);
        board.Active = true;
        return board.Get<SampleBattleBoard>()!;
    }

    public void Watch(Melee melee)
    {
        // The leader is the first of their host, so Theirs must not be empty here.
        Bar.setBloodData(melee.Theirs[0].Actor.HP, melee.Theirs[0].Arms.Health);
        // A loss of 100 or more shakes at level 2, a smaller one at 0.
        melee.BossHit += loss => Bar.damage(loss, shakeLevel: loss >= HeavyBlow ? 2 : 0, clearLastFade: false);
    }

    public void Show(Melee melee)
    {
        if (_shown == (melee.OursLeft, melee.TheirsLeft))
            return;
        _shown = (melee.OursLeft, melee.TheirsLeft);
        txtOurs.Text = $"{_shown.Ours}";
        txtTheirs.Text = $"{_shown.Theirs}";
        goOver.Active = melee.IsOver;
    }

    protected override void OnDestroy() => Bar.discard();
}
