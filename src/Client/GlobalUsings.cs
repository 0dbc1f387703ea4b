global using Client.App;
global using Client.Core;
global using Client.Devtools;
global using Client.Net;
global using Engine;
global using Protocol;
global using Tables;
