using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <content>The end of a fight stands in here because nobody else may call what a script settles and tells.</content>
public abstract partial class BattleScript
{
    /// <summary>
    /// How a fight is decided and a battle ends. What it brings is settled with the last fall, then saved, and only then
    /// told: whoever closes the game in the middle of the telling misses nothing but words.
    /// </summary>
    public sealed class Ending(BattleController battle)
    {
        /// <summary>For so long everybody looks at the last blow.</summary>
        private const float LastLook = 1.9f;

        /// <summary>The hero falls more slowly.</summary>
        private const float LastLookAtHim = 2;

        /// <summary>What there is to say about those who fell: on the scroll if that has decided the fight, else without stopping it.</summary>
        private readonly List<PatientNotice> lastWords = [];

        /// <summary>Those who fell together are being led off; whatever ends the battle waits for that.</summary>
        private bool isClearingUp;

        /// <summary>How the battle ends once they are gone.</summary>
        private WayOut? waitingWayOut;

        /// <summary>What was fought for here is won, and settled.</summary>
        public bool IsWon { get; private set; }

        /// <summary>A fight has just been decided. Nobody moves until all has been said about it.</summary>
        public bool IsConcluding { get; private set; }

        public bool HasEnded { get; private set; }

        /// <summary>Opponents are here or on their way, and the fight with them is not settled yet.</summary>
        public bool IsFightOpen => !HasEnded && !battle.IsFieldClear && !IsOver;

        /// <summary>All that is to be said about the last one has at least begun.</summary>
        internal bool IsTold { get; private set; }

        /// <summary>Somebody fell since it was last asked whether the fight is decided.</summary>
        internal bool HasAnybodyFallen { get; private set; }

        /// <summary>A special battle has one victory; where people live there may always be another fight.</summary>
        private bool IsOver => IsWon && battle.Script is { IsVisit: false };

        private Realm Realm => battle.Realm;

        internal void End(WayOut way)
        {
            if (HasEnded || battle.Script is not { } script)
                return;

            if (isClearingUp)
            {
                waitingWayOut = way;
            }
            else if (way == WayOut.Lost)
            {
                Conclude(isWon: false, tell: _ => LeaveBeaten());
            }
            else if (battle.HeroUnit is { IsDown: true })
            {
                Judge();
            }
            else if (!script.HoldsHimBack())
            {
                Leave(way);
            }
        }

        /// <summary>Something else begins, and the hero walks out of what runs. Its talks end with it, and it never goes on.</summary>
        internal void BreakOff()
        {
            if (battle.Script is null)
                return;

            NurseHero();
            Close();
            Realm.Dialogue.Clear();
            battle.Tell(new BattleEvent.Ended(IsLost: false, IsLeft: true));
        }

        internal void NoteFall(BattleUnit unit) => HasAnybodyFallen |= !unit.IsHero;

        /// <summary>Whoever fell together goes together. Whatever ends the battle meanwhile waits for the last of them.</summary>
        internal void ClearUp()
        {
            isClearingUp = true;
            lastWords.AddRange(Realm.Settle(battle.Field.RemoveFallen));
            isClearingUp = false;
            if (waitingWayOut is not { } way)
                return;

            waitingWayOut = null;
            PatientNotice[] words = [.. lastWords];
            lastWords.Clear();
            End(way);
            foreach (var word in words)
                Realm.Prompts.Tip(word.Text, word.Closed);
        }

        /// <summary>All who fell together have left the field: is it decided now? Whoever fell with the last opponent has lost.</summary>
        internal void Judge()
        {
            if (HasEnded || IsConcluding)
                return;

            var isLost = battle.HeroUnit is { IsDown: true };
            IsConcluding = isLost || (HasAnybodyFallen && !IsOver && battle.Script!.IsDecided);
            if (IsConcluding)
                Conclude(isWon: !isLost, tell: notices => TellWhenSeen(isWon: !isLost, notices));
            else
                SayInPassing();

            var hadFallen = HasAnybodyFallen;
            HasAnybodyFallen = false;
            if (hadFallen && !IsConcluding && !HasEnded)
                battle.CheckFieldClear();
        }

        /// <summary>The talk is over: the hero goes, or goes on with what he was about to do.</summary>
        internal void GoOnWhenTold()
        {
            if (!IsTold || !Realm.Dialogue.IsEmpty)
                return;

            IsConcluding = false;
            if (IsWon && battle.Script is { EndsWithVictory: true })
            {
                Leave(WayOut.Done);
                return;
            }

            battle.CheckFieldClear();
            battle.Turns.GoOnAtOnce();
        }

        /// <summary>Settle, save, tell: every verdict goes this way. A script only has its say in each of them, so none can get the order wrong.</summary>
        private void Conclude(bool isWon, Action<IReadOnlyList<PatientNotice>> tell)
        {
            IsTold = false;
            var notices = Realm.Settle(isWon ? SettleVictory : SettleDefeat);
            Realm.SaveSoon();
            tell(notices);
        }

        private void SettleVictory()
        {
            var script = battle.Script!;
            IsWon = true;
            if (script.Stake is { } stake)
                Realm.Progress.Contests.Defeats.Remove(stake);

            script.OnWon();
            if (script.EndsWithVictory)
                NurseHero();
        }

        private void SettleDefeat()
        {
            var script = battle.Script!;
            var healing = Wounds.HealingFor(Realm.Hero.MaxHp);
            var advice = script.Stake is { } stake ? new Advice(battle).AfterAnotherDefeat(stake) : null;
            script.OnLost(healing);
            if (advice is not null)
                Realm.Prompts.Tip(advice);

            if (script is { GoesOnAfterDefeat: false, IsApart: false })
                new DefeatCost(Realm).Settle(script.Defeat, healing);
        }

        /// <summary>Everybody looks at the last blow; then the scroll unrolls; and when it is read, there is talk.</summary>
        private void TellWhenSeen(bool isWon, IReadOnlyList<PatientNotice> settled)
        {
            PatientNotice[] notices = [.. lastWords, .. settled];
            lastWords.Clear();
            Action talk = isWon ? battle.Script!.TellVictory : GetUp;
            battle.Tell(new BattleEvent.LastBlowFell(isWon));
            battle.Clock.After(isWon ? LastLook : LastLookAtHim, () =>
            {
                battle.Tell(new BattleEvent.FightDecided(battle.Scroll.Read(isWon ? FightEnd.Won : FightEnd.Lost, notices.Select(notice => notice.Text))));
                battle.Scroll.Clear();

                // Whatever is read now holds the next step back.
                battle.Clock.After(BattleClock.StepSeconds, () =>
                {
                    IsTold = true;
                    foreach (var notice in notices)
                        notice.Closed?.Invoke();

                    talk();
                    if (!Realm.Dialogue.IsEmpty)
                        Realm.Dialogue.Show();
                });
            });
        }

        /// <summary>The fight goes on, and nobody stops to read.</summary>
        private void SayInPassing()
        {
            foreach (var word in lastWords)
                Realm.Mention(word.Text);

            lastWords.Clear();
            battle.Parting.Offer();
            if (!Realm.Dialogue.IsEmpty)
                Realm.Dialogue.Show();
        }

        /// <summary>After a friendly fight there is soup. Any other defeat is the end of it.</summary>
        private void GetUp()
        {
            if (battle.Script is not { GoesOnAfterDefeat: true } script)
            {
                LeaveBeaten();
                return;
            }

            battle.Arrivals.BringHeroBack();
            script.TellDefeat();
        }

        /// <summary>He goes whole, whatever he came with. Nobody needs herbs for what happened in a tale.</summary>
        private void NurseHero()
        {
            if (battle.Script is not { IsApart: false } script || battle.HeroUnit is null)
                return;

            if (script.Defeat == DefeatKind.None)
                Realm.Hero.HealFraction(1);
            else
                new Wounds(Realm).Dress();
        }

        private void LeaveBeaten()
        {
            var script = Close();
            battle.Tell(new BattleEvent.Ended(IsLost: true, IsLeft: false));
            if (script.IsApart)
            {
                script.OnFieldLeft();
                return;
            }

            Realm.Dialogue.Clear();
            new DefeatCost(Realm).Tell(script.TellDefeat);
        }

        private void Leave(WayOut way)
        {
            NurseHero();
            if (battle.Scroll.IsBegun)
            {
                // He has heard how it begins.
                if (battle.Script!.Stake is { } stake)
                    Realm.Progress.Contests.Defeats.TryAdd(stake, 0);

                battle.Tell(new BattleEvent.FightDecided(battle.Scroll.Read(FightEnd.Left, news: [])));
            }

            var script = Close();
            battle.Tell(new BattleEvent.Ended(IsLost: false, way == WayOut.Left));
            if (script.IsApart)
            {
                script.OnFieldLeft();
                return;
            }

            if (way == WayOut.Home)
            {
                Realm.Dialogue.Clear();
                Realm.Messages.Broadcast(new EnterPlace(Realm.Hero.Faction!));
            }

            Realm.Messages.Broadcast(new BattleEnded());
        }

        /// <summary>The field is empty, what the script had changed is as before, and nothing that was waited for happens any more.</summary>
        private BattleScript Close()
        {
            HasEnded = true;
            var script = battle.Script!;
            Realm.Progress.Map.PaidDoor = null;
            battle.HomeGround = null;
            script.OnEnd();
            battle.Clear();
            return script;
        }
    }
}
