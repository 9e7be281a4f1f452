using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>Puts its node and all below it out of the <see cref="IPointerFilter"/>'s reach: it neither stops nor hears their taps.</summary>
public sealed class Unfiltered : Component;
