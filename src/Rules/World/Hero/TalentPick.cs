using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Talents that a running life may still take. Those that it had before stay for good.</summary>
public sealed class TalentPick(Realm realm, int limit)
{
    private readonly HashSet<BonusOffer> settled = [.. realm.Progress.Bonuses.Offers.Where(offer => offer.IsChosen)];

    public int Limit => limit;

    public int ChosenCount => realm.Progress.Bonuses.ChosenCount;

    /// <summary>Why nothing changes about it; none when it can be taken or given back.</summary>
    public string? Refusal(BonusOffer offer)
    {
        if (settled.Contains(offer))
            return HouseTexts.TalentSettled;

        return offer.IsChosen || ChosenCount < limit ? null : string.Format(HouseTexts.TalentsFull, limit);
    }

    public void Toggle(BonusOffer offer)
    {
        if (realm.Refuses(Refusal(offer)))
            return;

        offer.IsChosen = !offer.IsChosen;
        realm.SaveSoon();
    }
}
