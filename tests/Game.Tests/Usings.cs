global using Qelmarch.Engine;
global using Qelmarch.Game.Account;
global using Qelmarch.Game.Tables;
