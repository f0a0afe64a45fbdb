/*
 * Shows the awards of one AwardChoice as rows to press, and closes once the choice is taken. A
 * press goes through Take, which toggles that index in the choice and then either closes the panel
 * or has Refresh build the rows anew. What is picked, how many are left and whether it is all done
 * live in the choice; a row only reads them while it is being built.
 */
using Mistvale.Journey;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A table with prizes. With the last one that may be taken, all of them are the party's.</summary>
public sealed class AwardLayout : BaseLayout
{
    private readonly AwardChoice choice;
    private readonly Label left = new("", TextStyle.Note) { Fill = Fill.Width };
    private readonly Column prizes = new() { Fill = Fill.Width, Spacing = 6 };

    public AwardLayout(MainHub hub, AwardChoice choice)
        : base(hub)
    {
        this.choice = choice;
        Title = choice.Title;
        Seal = "menu.rewards";
        // With this off, the way out is Take, which closes the panel once the choice reports
        // IsTaken.
        CanClose = false;
        DimsBehind = true;
        Content.Add(new Column { Fill = Fill.Width, Spacing = 10, Children = [left, prizes] });
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        ComeUp(ChapterDialogView.SecondsToLookUp);
    }

    protected override void Refresh()
    {
        left.Text = string.Format(PartyScreenTexts.PrizesLeft, choice.Left);
        prizes.Clear();
        // Rows are told their position and not their award, because Picked and Toggle go by index.
        // Two awards with the same id thus stay apart.
        for (var i = 0; i < choice.Awards.Count; i++)
            prizes.Add(new Prize(this, i));
    }

    private void Take(int index)
    {
        // The toggle has to come first, since IsTaken is asked about the state after it. While
        // more may be taken, Refresh builds new rows, which is how the ticks and the number left
        // catch up.
        choice.Toggle(index);
        if (choice.IsTaken)
            Close();
        else
            Refresh();
    }

    /// <summary>
    /// An award for the purse names its picture by its own id. Any other id has to be found among
    /// the items, so a person must not be passed in; Prize shows a portrait for those instead.
    /// </summary>
    private string IconOf(Award award) =>
        award.IsForPurse ? "icons/" + award.Id : Icons.Of(Life.Catalogues.Items.Find(award.Id)!);

    private sealed class Prize : ListRow
    {
        private const float FaceSize = 64;

        private readonly string name;

        public Prize(AwardLayout layout, int index)
        {
            var award = layout.choice.Awards[index];
            name = award.NameIn(layout.Life.Catalogues);
            IsChosen = layout.choice.Picked.Contains(index);
            Clicked = () => layout.Take(index);
            // Stays null for whatever isn't a person, and so decides below between portrait and
            // picture, and whether holding the row opens a page.
            var person = award.IsPerson ? layout.Life.Party.Newcomer(award.Id) : null;
            Held = person is null ? null : () => layout.Hub.Show(new UnitDetailLayout(layout.Hub, person));
            var item = layout.Life.Catalogues.Items.Find(award.Id);
            // A person comes first, then an item; an id that is neither is explained by Words.
            var use = person is not null ? string.Format(PartyScreenTexts.JoinsWith, person.Power, person.MaxHp)
                : item is not null ? PartyPack.UseOf(item)
                : Core.Words.Explain(award.Id);
            Tip = item is not null ? new HoverTip(item.Name, RoadGoods.TextOf(item)) : person is not null ? (HoverTip)PartyScreenTexts.ComesAlong : null;
            Height = 0;
            Add(new Row
            {
                Fill = Fill.Width,
                Padding = new(14, 8),
                Spacing = 12,
                Children =
                [
                    person is null ? PictureOf(layout.IconOf(award)) : new Portrait(person.Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(person.Faction) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(name, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(use, TextStyle.Second) { Fill = Fill.Width },
                        ],
                    },
                    new Label($"× {award.Count:N0}", TextStyle.Amount) { Visible = award.Count > 1 },
                    new Tick(IsChosen),
                ],
            });
        }

        public override string Says => name;

        /// <summary>
        /// The node is as wide as a portrait, 64, though the picture in it is only 44, so names
        /// line up in rows with and without a face.
        /// </summary>
        private static Node PictureOf(string icon) =>
            new() { Size = new(FaceSize, 44), Children = [new Picture(icon) { Size = new(44), Anchor = Anchor.Centre, Tint = Icons.TintOf(icon) }] };

        /// <summary>A box to tick. The whole row is pressed for it.</summary>
        private sealed class Tick(bool isOn) : Node
        {
            protected override Vector2 MeasureContent(Vector2 room) => new(32);

            protected override void Draw(Painter painter) => painter.Picture(isOn ? Kit.ToggleOn : Kit.ToggleOff, new(0, 0, Bounds.Width, Bounds.Height));
        }
    }
}
