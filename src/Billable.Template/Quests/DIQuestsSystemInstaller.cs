using Autofac;
using Billable.Engine.Injection;

namespace Billable.Templates.Quests;

/// <summary>Binds the server's quests. The game calls <see cref="QuestsSystem.Initialize"/> once.</summary>
public sealed class DIQuestsSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<QuestsWarehouse>();
        builder.Single<QuestsGroupsWarehouse>();
        builder.Single<QuestGoals>();
        builder.Single<QuestsSystem>();
    }
}
