using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Services.Analytics;
using Billable.Modules.Zones;

namespace Billable.Firm.Reporting;

/// <summary>A quest's reward was claimed.</summary>
public sealed class QuestClaimedEvent(string questId, float hours) : DesignEvent(questId, null, ["Quest"], hours);

/// <summary>A lawyer was hired from the draft.</summary>
public sealed class HireLawyerEvent(LawyerController lawyer)
    : DesignEvent($"LAWYER:DRAFT:{lawyer.LawyerModel.Rarity}", null, ["Progress"]);

/// <summary>A lawyer won from a gacha was hired.</summary>
public sealed class HireGachaLawyerEvent(LawyerController lawyer, eRarity gachaRarity)
    : DesignEvent($"LAWYER:GACHA_{gachaRarity}:{lawyer.LawyerModel.Rarity}", null, ["Progress"]);

/// <summary>A room reached a tier of improvements.</summary>
public sealed class ImprovementTierEvent(string zoneId, int level) : DesignEvent($"TIER_{zoneId}_{level}", null, ["Progress"]);

/// <summary>A room reached a level.</summary>
public sealed class ZoneBuildEvent(ZoneController zone)
    : DesignEvent($"BUILD_ZONE_{zone.Model.Id}_{zone.Model.Level}", null, ["Progress"]);

/// <summary>A skill was unlocked or cast.</summary>
public sealed class SkillProgressionEvent(
    SkillProgressionEvent.eSkillProgressionType type,
    string itemId,
    string? zoneId,
    float hours
)
    : DesignEvent(
        string.IsNullOrEmpty(zoneId) ? itemId : zoneId,
        null,
        type == eSkillProgressionType.USE ? ["Progress:Skill", "Use", itemId] : ["Progress:Skill", $"{type}".ToPascalCase()],
        hours
    )
{
    public enum eSkillProgressionType
    {
        NONE,
        UNLOCK,
        USE,
    }
}

/// <summary>A lawyer was trained.</summary>
public sealed class DoctorProgressionEvent(DoctorProgressionEvent.eDoctorProgressionType type, string itemId, float hours)
    : DesignEvent(itemId, null, ["Progress", type == eDoctorProgressionType.UPGRADE_DOCTOR ? "Upgrade:Doctor" : ""], hours)
{
    public enum eDoctorProgressionType
    {
        UPGRADE_DOCTOR,
    }
}
