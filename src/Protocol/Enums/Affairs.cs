namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EAffairClass { NONE, CIVILIAN, ARMY, NOBLE }

public enum EAffairFinishType { NONE, FAILURE_UPPER_LIMITS, FAILURE_LOWER_LIMITS, SUCCESS, PERFECT }
