/*
 * Finds the looks of a person type by id, which is the type's prefix followed by a number, and
 * chooses animators by illness or season. Counting, dealing and loading all draw on the same list
 * from LooksOf, so they agree on which looks exist. The only thing that changes between calls to
 * SelectVisualSuffix is a counter per type, kept in the statistics. Animators come from the
 * settings, and a missing entry there leads to the common one.
 */
using System.Globalization;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Figures;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.SceneParts;

namespace Billable.Firm.People.Looks;

/// <summary>Deals out looks to people, and finds their figures and animators.</summary>
public interface IPeopleVisualsService
{
    /// <summary>Null, with an error logged, for a type that has no looks.</summary>
    PrefabCollectionLoader? CreateVisualLoader(eZodPeopleType peopleType, Node container);

    int CalculateVisualsCount(eZodPeopleType peopleType);

    /// <summary>The number of the type's next look. Looks are dealt in turn, also across restarts.</summary>
    int SelectVisualSuffix(eZodPeopleType peopleType);

    Look? FindLook(eZodPeopleType peopleType, string suffix);

    AnimatorController GetSeasonalPatientAnimator();

    AnimatorController GetPatientAnimatorForIllness(string illness);
}

/// <inheritdoc/>
public sealed class ZodPeopleVisualsService(
    ContentFolder content,
    Resources resources,
    PeopleVisualSettings settings,
    IStatisticsSystem statistics,
    ISeasonsSystem seasons
) : IPeopleVisualsService
{
    private readonly FigureLibrary _figures = FigureLibrary.Of(content);

    public PrefabCollectionLoader? CreateVisualLoader(eZodPeopleType peopleType, Node container)
    {
        var looks = LooksOf(peopleType);
        if (looks.Count == 0)
        {
            Log.Error($"Unable to find visuals for people type {peopleType}. Failed to create PrefabCollectionLoader.");
            return null;
        }

        // Each look is registered under the same folder and prefix that the loader below is given.
        // The template holds a function, so no figure is built at this point.
        foreach (var look in looks)
            resources.Add($"{PeopleVisualSettings.Folder}/{look.Id}", new Template(() => _figures.Build(look.Id).Node));
        return new PrefabCollectionLoader(PeopleVisualSettings.Folder, PeopleVisualSettings.PrefixOf(peopleType), container);
    }

    public int CalculateVisualsCount(eZodPeopleType peopleType) => LooksOf(peopleType).Count;

    /// <summary>
    /// Needs a type with at least one look, since taking the remainder by a count of zero throws.
    /// </summary>
    public int SelectVisualSuffix(eZodPeopleType peopleType)
    {
        // The three document trades differ only in their outfits, so they take their turns together.
        var type = peopleType is eZodPeopleType.ARCHIVE or eZodPeopleType.DETECTIVE ? eZodPeopleType.PARALEGAL : peopleType;
        var looks = LooksOf(type);
        // Built from the merged type, so ARCHIVE and DETECTIVE advance PARALEGAL_LAST_VISUAL too.
        // Renaming an enum member changes the key and so loses the place in the turn.
        var counter = $"{type}_LAST_VISUAL";
        // The counter holds the index dealt last. With 3 looks and a stored 2, (2 + 1) % 3 gives 0
        // and the round starts again; a stored 5 from a time with more looks also lands in range.
        var index = (statistics.GetInt(counter) + 1) % looks.Count;
        statistics.SetInt(counter, index);
        // The answer is the number in the look's id, not its index in the list, so gaps in the
        // numbering do no harm.
        return int.Parse(looks[index].Id.AsSpan(PeopleVisualSettings.PrefixOf(type).Length), CultureInfo.InvariantCulture);
    }

    public Look? FindLook(eZodPeopleType peopleType, string suffix) =>
        _figures.Find(PeopleVisualSettings.PrefixOf(peopleType) + suffix);

    public AnimatorController GetSeasonalPatientAnimator()
    {
        // A running season without an entry in the settings gets the common animator; only the
        // lack of a season leads to the error and the TRAFFIC animator below.
        if (seasons is { IsSeasonActive: true, CurrentSeason: { } season })
            return AnimatorOf(settings.PeopleSeasonalAnimators.GetValueOrDefault(season.Id));

        Log.Error("Requested a seasonal animator but no active animation, returning generic animator");
        return GetPatientAnimatorForIllness(nameof(eProcedureType.TRAFFIC));
    }

    public AnimatorController GetPatientAnimatorForIllness(string illness) =>
        AnimatorOf(settings.PeopleAnimators.GetValueOrDefault(illness.ToEnum(eProcedureType.TRAFFIC)));

    private IReadOnlyList<Look> LooksOf(eZodPeopleType type) => _figures.Numbered(PeopleVisualSettings.PrefixOf(type));

    /// <summary>
    /// A null name means that the settings had no entry for the illness or season.
    /// </summary>
    private AnimatorController AnimatorOf(string? name) =>
        AnimationLibrary.Of(content).Get(name ?? PeopleVisualSettings.CommonAnimator);
}
