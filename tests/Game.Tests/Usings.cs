global using Qelmarch.Engine;
global using Qelmarch.Game.Tables;
