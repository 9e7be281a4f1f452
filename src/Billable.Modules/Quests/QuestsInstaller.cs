using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Quests;

/// <summary>The game adds its <see cref="QuestSystem"/>, a persistent service and an event listener.</summary>
public sealed class QuestsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<IGoalChecker, GoalStatisticChecker>(GoalStatisticChecker.Id);
        builder.Single<QuestDataServiceCore>();
    }
}
