using Xunit.Sdk;
using Xunit.v3;

// Each test plays a game of its own, so even the cases of one theory can run side by side.
[assembly: Parallelization(Mode = ParallelMode.All)]
