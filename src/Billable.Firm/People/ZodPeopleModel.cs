using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>Who a person of the firm is, and where they belong.</summary>
public class ZodPeopleModel(int id, ZodPeopleStaticModel template) : PeopleModel(id, template)
{
    /// <summary>Names are numbered from 1 to one less than this.</summary>
    public const int MAX_NAMES = 20;

    public ZodPeopleStaticModel ZodStaticModel => (ZodPeopleStaticModel)Template;

    public eZodPeopleType PeopleType { get; } = template.Type.ToPeopleType();

    /// <summary>0 until a look has been chosen.</summary>
    public int VisualId { get; set; }

    /// <summary>0 until a name has been chosen.</summary>
    public int NameId { get; set; }

    public eZodPeopleGender Gender { get; set; }

    /// <summary>Empty without a room.</summary>
    public string AssociatedZoneId { get; set; } = "";

    public bool Temporary { get; set; }
}
