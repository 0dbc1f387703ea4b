global using Engine;
global using Protocol;
global using Realm.Servers;
global using Realm.World;
global using Tables;
