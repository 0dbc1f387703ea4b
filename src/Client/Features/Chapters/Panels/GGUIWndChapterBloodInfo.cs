/*
 * Shows one side of a fight with its head, name, power and blood bar. The template class does the
 * drawing that needs no window, ShowBar and ShowEnemy, so that other windows can call it directly;
 * the window class adds the sources for the player's army, the player's heroes and the enemy.
 */
using Client.Features.Heroes;

namespace Client.Features.Chapters;

public class GGUIMonoChapterBloodInfo : _A_GGUI_BasicUIWndMono
{
    public Image imgHeadIcon;
    public Slider sldBloodBar;
    public Label txtBloodValue, txtName, txtPower;
    public bool showMaxValue;

    public void ShowBar(long value, long max)
    {
        // Losses beyond the last soldier count as 0, in the bar as in the text.
        value = Math.Max(0, value);
        // A maximum of 0 gives an empty bar instead of a division by zero. The cast comes first,
        // so 3 of 4 gives 0.75 and not 0.
        sldBloodBar.Value = max == 0 ? 0 : (float)value / max;
        txtBloodValue.Text = showMaxValue ? Text("#1_num_depart_num", value, max) : $"{value}";
    }

    public void ShowEnemy(ChapterPointInfo point)
    {
        ShowBar(point.Enemy.Left, point.Enemy.Full);
        if (point.refObj.Appearance is not { } look)
            return;
        imgHeadIcon.Show(look.character_head_icon);
        txtName.Say(look.name);
    }
}

/// <summary>One side of a fight: who it is, how strong, and what it has left.</summary>
[Window]
public sealed partial class GGUIWndChapterBloodInfo : _A_GGUI_SubWnd<GGUIMonoChapterBloodInfo>
{
    static ZRPlayer Player => ZRPlayer.instance;

    public void showCustomData(GSpriteIndex? headIcon, long sldMax, long sldValue, string name, string power)
    {
        wnd.imgHeadIcon.Show(headIcon);
        wnd.ShowBar(sldValue, sldMax);
        wnd.txtName.Text = name;
        wnd.txtPower.Text = power;
    }

    public void showPlayerArmyData()
    {
        var soldiers = Player.rescourceComp.getValue(ECurrency.SOLDIER);
        showCustomData(Player.playerInfo.curIcon, soldiers, soldiers, Player.name, $"{Player.strSum}");
    }

    /// <summary>
    /// The power label is given its own text back and so stays unchanged.
    /// </summary>
    public void showPlayerAllHeroData() =>
        showCustomData(
            Player.playerInfo.curIcon,
            PlayerHeroComponent.instance.getHeroTotalPower(),
            Player.chapterComp.getAllHeroCanFightSTR(),
            Player.name,
            wnd.txtPower.Text);

    public void showEnemyData(ChapterPointInfo pointInfo)
    {
        wnd.ShowEnemy(pointInfo);
        // For a boss the power label keeps its earlier text.
        if (!pointInfo.refObj.IsBoss)
            wnd.txtPower.Text = $"{pointInfo.refObj.army_str}";
    }
}
