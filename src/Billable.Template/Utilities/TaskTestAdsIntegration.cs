using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Utilities;

/// <summary>The place in a start-up list for a game to test its advertising service.</summary>
public sealed class TaskTestAdsIntegration : Task;
