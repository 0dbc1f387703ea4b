using Engine;

World.Current.Step(1 / 60.0);
