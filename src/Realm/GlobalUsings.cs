global using Engine;
global using Protocol;
global using Realm.Core;
global using Realm.Servers;
global using Realm.Shared;
global using Realm.Storage;
global using Tables;
