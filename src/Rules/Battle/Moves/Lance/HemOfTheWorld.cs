using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary><see cref="SayHelloToEveryone"/> with a lance.</summary>
public sealed class HemOfTheWorld(Skill skill) : SayHelloToEveryone(skill);
