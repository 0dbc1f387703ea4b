global using Engine;
global using Protocol;
global using Realm.Core;
global using Realm.Features.Bag;
global using Realm.Features.Profile;
global using Realm.Features.Quests;
global using Realm.Servers;
global using Tables;
