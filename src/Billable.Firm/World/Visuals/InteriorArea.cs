using Billable.Engine.Tree;

namespace Billable.Firm.World.Visuals;

/// <summary>Marks the trigger volume on its node as indoors, for <see cref="InteriorMaterialChanger"/>.</summary>
public sealed class InteriorArea : Component;
