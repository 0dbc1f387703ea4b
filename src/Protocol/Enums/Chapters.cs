namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EActorAttackType { Sword, Bow }

public enum EChapterPointBattlePhase { Normal, NearBoss, Boss }

public enum EChapterPointBossLossType { None, Death, Flee }

public enum EChapterPointType { Army, Boss }

public enum EPTBDefenseMaterialType { NONE, WOOD, METAL, BODY, STONE }
