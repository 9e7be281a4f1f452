using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Utilities;

/// <summary>The place in a start-up list for a game to join its regional chat.</summary>
public sealed class TaskInitRegionChat : Task;
