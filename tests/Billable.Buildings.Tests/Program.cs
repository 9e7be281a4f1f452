using Billable.Buildings.Tests.Harness;

return args switch
{
    ["buildings"] => DoTests.Run<Billable.Buildings.Tests.Construction.UnitTests>(Console.Out) ? 0 : 1,
    ["rooms"] => DoTests.Run<Billable.Buildings.Tests.Rooms.UnitTests>(Console.Out) ? 0 : 1,
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("Name a suite: buildings or rooms.");
    return 2;
}
