namespace Client.Player;

/// <summary>Of a quest, or of anything else that is earned and then claimed. NONE is one without a row.</summary>
public enum EQuestsState { NONE, UNREACH, REACH, FETCHED }
