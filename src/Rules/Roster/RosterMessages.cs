using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Something about the hero reads differently now: skills, gear, a value.</summary>
public sealed record HeroChanged(Unit? Hero = null) : Message;

/// <summary>The hero rose by a level or more.</summary>
public sealed record HeroLevelled(Unit Hero, int Levels) : Message;

/// <summary>Skills or remedies changed the hero's values for good.</summary>
public sealed record HeroValuesChanged() : Message;

/// <summary>The party's merit stands here now.</summary>
public sealed record PartyMeritChanged(int Merit) : Message;

/// <summary>The party's purse holds this much now.</summary>
public sealed record PartyMoneyChanged(int Money) : Message;

/// <summary>The party's spirits stand here now, in percent.</summary>
public sealed record PartyMoraleChanged(int Morale) : Message;

/// <summary>The party carries this much food and bandages now.</summary>
public sealed record PartyProvisionsChanged(int Provisions) : Message;

/// <summary>Somebody joined the party, or came back from its fight.</summary>
public sealed record RosterChanged() : Message;
