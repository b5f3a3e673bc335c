namespace Qelmarch.Art;
