namespace Client.UI;

/// <summary>The most powerful player of a ranking.</summary>
public sealed class GGUIMonoTopNpPlayerInfo
{
    public Label? txtPlayerName, txtNationPower;
    public Image? imgIcon;
}
