using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>A month has passed, and no battle runs: time to swap a talent.</summary>
public sealed record MonthTurned : Message;

/// <summary>One of the stocks, or the room for them, changed.</summary>
public sealed record StockChanged : Message;

/// <summary>The hero goes into a place; with a battle that was prepared for it, or with the one that the place calls for.</summary>
public sealed record EnterPlace(string Place, BattleData? Battle = null) : Message;

/// <summary>Holders, sieges or tasks have changed; draw the places anew.</summary>
public sealed record PlacesChanged : Message;

/// <summary>A battle is over and was not lost; the hub takes over again.</summary>
public sealed record BattleEnded : Message;

/// <summary>A battle is ready to be fought.</summary>
public sealed record StartBattle(BattleData Battle) : Message;

/// <summary>A task has joined the list.</summary>
public sealed record TaskAdded(GameEvent Event) : Message;

/// <summary>A task or a job has left its list: done, broken or run out.</summary>
public sealed record TasksChanged : Message;

/// <summary>A job was accepted: let the player work it off.</summary>
public sealed record OpenCommission(GameEvent Event) : Message;

/// <summary>The announced band stands before the hero. Sent at every tick until it is fought or sent away.</summary>
public sealed record VisitorsAtTheDoor : Message;

/// <summary>A band joins the running battle: of one faction, or of several from the Long Table.</summary>
public sealed record BandJoined(IReadOnlyList<Unit> Units, string Faction) : Message;

/// <summary>The line at the top of the screen has changed; empty hides it.</summary>
public sealed record BannerChanged(string Text) : Message;

/// <summary>Every lamp of the hall but the hero's is out, until his first night is told.</summary>
public sealed record LampsWentOut : Message;

/// <summary>The hero was found in a foreign training yard, by these.</summary>
public sealed record AmbushTraining(IReadOnlyList<Unit> Guards) : Message;

/// <summary>The hero has learnt a skill by watching another hall.</summary>
/// <param name="Noticed">Somebody saw it, and guards have to be beaten first.</param>
/// <param name="Tier">How closely the hero had to stand, from 1 to 3.</param>
public sealed record InsightGained(bool Noticed, Skill Skill, int Tier) : Message;

/// <summary>The hero has decided to wait: let the player see time pass.</summary>
public sealed record OpenWaiting(Waiting Waiting) : Message;

/// <summary>The hero was found with somebody of the house, by these.</summary>
public sealed record RaidVisit(IReadOnlyList<Unit> Guards) : Message;

/// <summary>A hall shows the party what it keeps for friends.</summary>
public sealed record OpenFactionGoods(IReadOnlyList<string> Goods, string Keeper) : Message;

/// <summary>Somebody has laid out goods for the party: ids of items.</summary>
/// <param name="Keeper">Who stands behind them.</param>
/// <param name="Seller">What stands over the door; none for whoever has no door.</param>
public sealed record OpenGoods(IReadOnlyList<string> Goods, string Keeper, string? Seller = null) : Message;

/// <summary>The party holds this many coins now.</summary>
public sealed record PartyCoinsChanged(int Coins) : Message;

/// <summary>All twelve halls were beaten, so many times now.</summary>
public sealed record PartyCycleChanged(int Cycle) : Message;
