global using Client.App;
global using Client.Core;
global using Engine;
global using Protocol;
global using Tables;
