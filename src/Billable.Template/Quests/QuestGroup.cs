using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Quests;
using Billable.Framework.GameData.Warehouses;

namespace Billable.Templates.Quests;

/// <summary>A set of the player's quests, on offer for a while.</summary>
public class QuestGroup(QuestGroupStaticModel template, QuestGroupDynamicModel data) : IModel
{
    public QuestGroupStaticModel Template => template;

    public QuestGroupDynamicModel Data => data;

    public OrderedDictionary<string, Quest> Quests { get; } = [];

    public string Id
    {
        get => data.Id;
        set => data.Id = value;
    }

    public int StartTime => template.StartDate;

    /// <summary>The last second in which it is on offer.</summary>
    public int EndTime => template.EndDate;

    /// <summary>When the player was given it.</summary>
    public int StartedTime => data.StartedTime;

    public int RefreshTime => data.RefreshTime;

    public bool ActiveOnRegister => template.ActiveOnRegister;

    public int ActiveQuests => template.ActiveQuests;

    public string? ManagerId => template.Manager;

    public string? ManagerParameter => template.ManagerParameter;
}

public sealed class QuestsWarehouse : DataWarehouse<Quest>;
