using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero trains in a yard, or reads about it.</summary>
public sealed class TrainingLayout(MainHub hub, Training training, bool byTheBook)
    : PastimeLayout(hub, training, byTheBook ? PastimeTexts.Reading : PastimeTexts.Training, "menu.training", hub.Life.Hero);
