namespace Client.Login;

/// <summary>What of a face can be changed.</summary>
public enum EMakeFaceTabType { NONE = -1, ORGANS, HAIR, DECO, COLOR, CLOTH }

public sealed class GGUIMonoMakeFaceTab : GGUIMonoCommonTab
{
    public EMakeFaceTabType tabType;
}
