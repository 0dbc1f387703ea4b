namespace Client.Features.Arena;

public enum ArenaBuffBtnState { NONE, NORMAL, BOUGHT, CANT_BUY }

public sealed class GGUIMonoArenaBuffBtn : _A_GGUI_BasicUIWndMono
{
    public Image imgBuffIcon;
    public Label txtBuffName, txtBuffEffect;
    public GGUIMonoIconNumItem monoCostItem;
    public List<SceneObject> normalShowList = [], buyShowList = [], cantBuyShowList = [];
    public SceneObject btnBuy;
}

/// <summary>The offer of a buff. The servers sell none, so its button does nothing.</summary>
[Window]
public sealed partial class GGUIWndArenaBuffBtn : _A_GGUI_SubWnd<GGUIMonoArenaBuffBtn>
{
    [Part] GGUIWndIconNumItem monoCostItem;

    public ArenaBuffBtnState State => ArenaBuffBtnState.NONE;
}
