using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The same greeting, with a lance.</summary>
public sealed class HemOfTheWorld(Skill skill) : SayHelloToEveryone(skill);
