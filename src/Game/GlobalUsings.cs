global using Qelmarch.Engine;
