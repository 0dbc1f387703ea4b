namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EVisitAttr { NONE, ATTR1, ATTR2, ATTR3, ATTR4, ATTR5 }

public enum EVisitEventType { NONE, REWARD, EXCHANGE, COST_ENERGY, COST_GEM }
