using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Where the hero looks after sashes, bracers and pendants: wears, refines and breaks them up, and buys room for more.</summary>
public sealed class GearBench(Realm realm)
{
    /// <summary>Jade for the first further place on the rack; each next one costs as much more.</summary>
    private const int FirstRoom = 20;

    private GearRack Rack => realm.Progress.Gear;

    /// <summary>Jade for one more place on the rack.</summary>
    public int RoomPrice => FirstRoom * (Rack.Capacity - GearRack.StartCapacity + 1);

    /// <summary>Amber for so many refinings; each costs more than the one before.</summary>
    public static Portion RefinePrice(GearPiece piece, int times = 1) =>
        new(Stock.Amber, Enumerable.Range(piece.RefineLevel, times).Sum(level => (level * 200) + 100));

    /// <summary>Iron that the smith takes to break it up, and as much amber as comes out of it.</summary>
    public static Portion BreakPrice(GearPiece piece) => new(Stock.Iron, piece.Grade * ((piece.RefineLevel * 100) + 50));

    public IReadOnlyList<GearPiece> PiecesOf(GearSlot slot) => [.. Rack.Pieces.Where(piece => piece.Slot == slot)];

    /// <summary>Why it can't be put on; none when it can.</summary>
    public string? WearRefusal(GearPiece piece) => realm switch
    {
        { Scene: not null } => PackTexts.GearNotInAFight,
        _ when piece.IsWorn => PackTexts.GearWornAlready,
        _ => null,
    };

    /// <summary>Puts it on, in place of what was worn there.</summary>
    public bool Wear(GearPiece piece)
    {
        if (realm.Refuses(WearRefusal(piece)))
            return false;

        realm.Hero.Gain(() => realm.Hero.Wear(piece));
        Changed();
        return true;
    }

    /// <summary>Why it can't be refined at all; none when only the price is left to ask.</summary>
    public string? RefineRefusal(GearPiece piece) => realm switch
    {
        { Scene: not null } => PackTexts.GearNotInAFight,
        _ when piece.RefinesLeft < 1 => PackTexts.GearFinished,
        _ => null,
    };

    /// <summary>Asks how often, and for what price; raises one of the lesser bonuses each time and says by how much.</summary>
    public void Refine(GearPiece piece)
    {
        if (realm.Refuses(RefineRefusal(piece) ?? realm.MissingFor(RefinePrice(piece))))
            return;

        var most = Enumerable.Range(1, piece.RefinesLeft).Last(times => realm.MissingFor(RefinePrice(piece, times)) is null);
        realm.Prompts.PickQuantity(
            string.Format(PackTexts.RefineQuestion, piece.Title),
            most,
            times =>
            {
                if (realm.Refuses(RefineRefusal(piece)) || times > piece.RefinesLeft || !realm.Pay(RefinePrice(piece, times)))
                    return;

                var gains = Enumerable.Range(0, times).Select(_ => piece.Refine()).ToList();
                realm.Hero.Gain(realm.Hero.RefreshGear);
                Changed();
                var sums = string.Join(", ", gains.GroupBy(gain => gain.Stat, gain => gain.Amount).Select(gain => new GearBonus(gain.Key, gain.Sum()).Description));
                realm.Mention(times == 1 ? sums : string.Format(PackTexts.RefinedOften, times, sums));
            },
            times => realm.Catalogues.Items.TextOf(RefinePrice(piece, times)));
    }

    /// <summary>Why it can't be broken up at all; none when only the price is left to ask.</summary>
    public string? BreakRefusal(GearPiece piece) => realm switch
    {
        { Scene: not null } => PackTexts.GearNotInAFight,
        _ when piece.IsWorn => PackTexts.GearIsWorn,
        _ => null,
    };

    /// <summary>Asks, and gives the piece away for its amber.</summary>
    public void BreakUp(GearPiece piece, Action? done = null)
    {
        if (realm.Refuses(BreakRefusal(piece) ?? realm.MissingFor(BreakPrice(piece))))
            return;

        realm.Prompts.Confirm(string.Format(PackTexts.BreakQuestion, piece.Title, BreakPrice(piece).Count), () =>
        {
            var price = BreakPrice(piece);
            if (realm.Refuses(BreakRefusal(piece)) || !Rack.Pieces.Contains(piece) || !realm.Pay(price))
                return;

            Rack.Pieces.Remove(piece);
            realm.Progress.Stocks.Add(Stock.Amber, price.Count);
            Changed();
            realm.Mention(string.Format(PackTexts.BrokenUp, price.Count));
            done?.Invoke();
        });
    }

    /// <summary>Asks, and buys room for one more piece.</summary>
    public void BuyRoom(Action? done = null) => realm.AskToPay(string.Format(PackTexts.RoomQuestion, RoomPrice), [new Portion(Stock.Jade, RoomPrice)], () =>
    {
        Rack.Capacity++;
        realm.SaveSoon();
        done?.Invoke();
    });

    private void Changed()
    {
        realm.SaveSoon();
        realm.Messages.Broadcast(new HeroValuesChanged());
    }
}
