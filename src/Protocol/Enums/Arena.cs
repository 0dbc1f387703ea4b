namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EArenaBuffLevel { NONE, LOW, MEIDUM, HIGH }

public enum EArenaFightingType { NONE, RANK, CHALLEGE, REVENGE, CHASE }

public enum EChampionListType { NONE, SCORE, SERIAL_KILL }
