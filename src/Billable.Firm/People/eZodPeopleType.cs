using Billable.Framework.Core.Utilities;

namespace Billable.Firm.People;

/// <summary>The sorts of people. A template's type is one of these names.</summary>
public enum eZodPeopleType
{
    Unknown = 0,
    LAWYER = 1,
    CLIENT = 2,
    PARALEGAL = 3,
    ARCHIVE = 4,
    RECEPTIONIST = 5,
    DETECTIVE = 6,
    PARTNER = 8,
    SPECIAL_CLIENT = 12,
    DELIVERY = 13,
    CLIENT_RABIES = 14,
    MANAGER = 15,
    PARAMEDIC = 16,
    GHOST_DELIVERY = 17,
    ICU_WORKER = 18,
    CLIENT_FUNGI = 19,
    ANESTHESIA = 20,
}

/// <summary>Reads the type names of templates.</summary>
public static class ZodPeopleUtilities
{
    public static eZodPeopleType ToPeopleType(this string? name) => name.ToEnum(eZodPeopleType.Unknown);
}
