namespace Billable.Firm.Tutorials;

/// <summary>The tutorials; a member's name is the tutorial's id.</summary>
public enum eZodTutorial
{
    Intro,
    LevelUpRank,
    FirstProcedureWithRequirements,
    ProcedureWithRequirementsFinished,
    VaultFull,
    ArchiveRequirements,
    FirstSkill,
    FirstTrial,
    FirstReputationLevel,
    FirstEmergencyReady,
    FirstEmergencyCompleted,
    Season01Start,
    EmployeeTrainingUnlocked,
    Season02Start,
    FirstTimeWithNoBuilders,
    FirstTimeWithNoInvestigators,
    Quests01,
    Researches01,
    FirstClickOverMedicationSupplies,
    FirstClickOverDeliveryRoom,
    SecondVendrelUnlocked,
    SecondVendrelIntro,
    DentistUnlocked,
}

/// <summary>The rules that a running tutorial can bend.</summary>
public enum eTutorialLock
{
    MAIN_MENU,
    ALWAYS_HIRE_LAWYER,
    FORCE_SEASONAL_LAWYER,
    FIRST_CLIENT_PROCEDURE,
    WAIT_RECEPTION_QUEUE,
    WAIT_OFFICE_QUEUE,
}
