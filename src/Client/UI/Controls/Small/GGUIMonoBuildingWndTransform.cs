namespace Client.UI;

/// <summary>What stands over a building: its window, and the button at its head.</summary>
public sealed record GGUIMonoBuildingWndTransform(int buildingIndex, Transform? buildingWndTransform, Transform? buildingHeadWndTransform);
