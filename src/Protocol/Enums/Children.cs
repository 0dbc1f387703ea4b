namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EChildPeriod { NONE, INFANCY, CHILD, SUBTEEN, ADULT, INVESTITURE }

public enum EChildPeriodEnum { NONE, INFANCY, CHILD, SUBTEEN, ADULT }

public enum EChildSexType { NONE, BOY, GIRL }

public enum EChildTrainType { NONE, NAME, WAIT_TRAIN, VITALITY_NOT_ENOUGH, WAIT_TITLE, SUCCEED_TITLE, YES, NO }

public enum EChildValueType { NONE }
