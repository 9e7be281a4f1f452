/*
 * Holds the fixture and the vocabulary that the building scenarios are written in. The constructor
 * creates the main building and the builders' guild in a fresh model; Levels, Limit and Hold then
 * shape the tavern template and the stock, and Create, CreateInstantly and FinishAt issue commands
 * for building_01 unless told otherwise. Their results go to Ok or Refused, which check the
 * outcome and pass the expected values to State. A command runs as an argument, before Ok is
 * entered, so State reads the model as the command left it.
 */
using System.Runtime.CompilerServices;
using Billable.Buildings.Construction;
using Billable.Buildings.Tests.Harness;

namespace Billable.Buildings.Tests.Construction;

/// <summary>The scenarios of the buildings model. Each starts with a main building at level 0 and the clock at 0.</summary>
public sealed partial class UnitTests : Suite
{
    private const string Id = "building_01";
    private const string Other = "building_02";

    public UnitTests()
    {
        // With no duration the main building needs no wait; the template has to be changed before
        // Create uses it.
        Template(Main).BuildDuration[0] = 0;
        Fund(Template(Main));
        Controller.Create(Main, Main);
        Controller.Create("BUILDERS_GUILD", "BUILDERS_GUILD");
    }

    private BuildingStaticModel Tavern => Template("TAVERN");

    private BuildingDynamicModel Building => Controller.GetData(Id)!;

    /// <summary>Overwrites tavern levels from 0 on. A level without gold keeps no second cost.</summary>
    private void Levels(params (int Seconds, int Wood, int Gold)[] levels)
    {
        // Index pairs each tuple with its position: Levels((10, 100, 0), (20, 200, 0)) sets levels
        // 0 and 1 and leaves higher ones as loaded.
        foreach (var (level, (seconds, wood, gold)) in levels.Index())
        {
            Tavern.BuildDuration[level] = seconds;
            Tavern.BuildResource1[level] = "wood";
            Tavern.BuildCost1[level] = wood;
            Tavern.BuildResource2[level] = gold == 0 ? "none" : "gold";
            Tavern.BuildCost2[level] = gold;
        }
    }

    private void Limit(int instances) => Tavern.MaxPerMainBuildingLevel[0] = instances;

    /// <summary>
    /// An amount left out is set to 0, not left alone.
    /// </summary>
    private void Hold(int wood = 0, int gold = 0, int gems = 0, int builder = 0)
    {
        Resources.Set("wood", wood);
        Resources.Set("gold", gold);
        Resources.Set("gems", gems);
        Resources.Set("builder", builder);
    }

    private void Fund(BuildingStaticModel template)
    {
        Resources.Set(template.BuildResource1[0], template.BuildCost1[0]);
        Resources.Set(template.BuildResource2[0], template.BuildCost2[0]);
    }

    private bool Create(string id = Id) => Controller.Create(id, "TAVERN");

    private bool CreateInstantly(string id = Id) => Controller.CreateInstantly(id, "TAVERN");

    private bool FinishAt(int time, string id = Id)
    {
        At(time);
        return Controller.FinishBuild(id);
    }

    /// <summary>Expects a step to have succeeded, and the values that are given to stand after it.</summary>
    private void Ok(
        bool result,
        int? level = null,
        int? building = null,
        int? wood = null,
        int? gold = null,
        int? gems = null,
        int? builder = null,
        [CallerLineNumber] int line = 0
    )
    {
        // The model's last message goes into the label, so a failed step shows why it was refused;
        // line is the scenario's own line.
        Expect(true, result, $"result ({Controller.LastOperation?.Message})", line);
        State(level, building, wood, gold, gems, builder, line);
    }

    private void Refused(
        int code,
        bool result,
        int? level = null,
        int? building = null,
        int? wood = null,
        int? gold = null,
        int? gems = null,
        int? builder = null,
        [CallerLineNumber] int line = 0
    )
    {
        Expect((false, code), (result, Controller.LastOperation!.ErrorCode), "result and code", line);
        State(level, building, wood, gold, gems, builder, line);
    }

    /// <summary>
    /// A null expectation is skipped, while 0 is compared. Level and building are read from
    /// building_01 alone and are null before it exists, so expecting a number then fails.
    /// </summary>
    private void State(int? level, int? building, int? wood, int? gold, int? gems, int? builder, int line)
    {
        (string Name, int? Expected, int? Actual)[] values =
        [
            ("level", level, Controller.GetData(Id)?.Level),
            ("building", building, Controller.GetData(Id)?.BIsBuilding),
            ("wood", wood, Resources.Get("wood")),
            ("gold", gold, Resources.Get("gold")),
            ("gems", gems, Resources.GetPremium()),
            ("builder", builder, Resources.Get("builder")),
        ];
        foreach (var (name, expected, actual) in values.Where(value => value.Expected is not null))
            Expect(expected, actual, name, line);
    }
}
