using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The player would rather go back to the last save.</summary>
public sealed record LastSaveWanted : Message;

/// <summary>The Night Lamp is empty, and eight others burn. There is no greater victory in the valley.</summary>
public sealed record EightLampsLit : Message;

/// <summary>The hero is back from another player's hero whom he has beaten.</summary>
public sealed record ProfileDuelEnded : Message;

/// <summary>Another player's hero was beaten.</summary>
/// <param name="Difficulty">From 0 to 2.</param>
public sealed record ProfileDuelWon(int Score, int Difficulty) : Message;

/// <summary>A tale is over, whatever its end; somebody may want to hear another.</summary>
public sealed record ChallengeEnded : Message;

/// <summary>The hero calls a bystander out.</summary>
public sealed record ChallengeUnit(Unit Opponent) : Message;

/// <summary>The same, against somebody who likes the hero well enough to fight with a share of his health tied behind his back.</summary>
public sealed record StartHandicapDuel(Unit Opponent, float MissingHealth) : Message;

/// <summary>The brawl that a rise in rank ends with.</summary>
public sealed record StartPromotionBrawl(IReadOnlyList<Unit> Opponents) : Message;

/// <summary>The last one, for the leader's chair.</summary>
public sealed record StartFinalPromotion(IReadOnlyList<Unit> Opponents) : Message;

/// <summary>Let the player choose presents for this unit.</summary>
public sealed record OpenGifts(Unit Receiver) : Message;

/// <summary>Let the hero spend some days with this unit.</summary>
public sealed record OpenVisit(Unit Partner, int Hours = int.MaxValue) : Message;

/// <summary>Show everything that can be known about this unit.</summary>
public sealed record ShowUnit(Unit Unit) : Message;

/// <summary>Open one of the counters of a town.</summary>
public sealed record OpenCounter(ShopCounter Counter, BattleData Place) : Message;

/// <summary>Open the skill library of the own hall, one of its three tiers.</summary>
public sealed record OpenSkillLibrary(int Tier) : Message;

/// <summary>Open the shelf of books that a hall sells.</summary>
public sealed record OpenBookShop(BattleData Place) : Message;

/// <summary>Let the hero look over the shoulder of others, at one of three tiers.</summary>
public sealed record OpenInsight(int Tier) : Message;

/// <summary>Open the training yard.</summary>
public sealed record OpenTraining(bool WithLore, int Hours = int.MaxValue) : Message;
