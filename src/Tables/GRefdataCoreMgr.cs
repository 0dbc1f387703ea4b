namespace Tables;

/// <summary>All tables. Their fields come from the row classes.</summary>
public sealed partial class GRefdataCoreMgr;
