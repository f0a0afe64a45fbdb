namespace Mistvale.Battle;

/// <summary>Defence that a move wears as Attack for as long as it lasts. Everybody gets his own back, and the borrower keeps nothing.</summary>
internal sealed class Loan(BattleUnit borrower)
{
    private readonly Dictionary<BattleUnit, int> lenders = [];
    private int gained;

    public void Borrow(BattleUnit lender, int defence)
    {
        var before = borrower.Attack;
        borrower.AddAttack(defence);
        gained += borrower.Attack - before;
        lender.AddDefence(-defence);
        lenders[lender] = lenders.GetValueOrDefault(lender) + defence;
    }

    public void GiveBack()
    {
        borrower.AddAttack(-gained);
        foreach (var (lender, defence) in lenders)
            lender.AddDefence(defence);

        gained = 0;
        lenders.Clear();
    }
}
