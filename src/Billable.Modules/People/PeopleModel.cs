namespace Billable.Modules.People;

/// <summary>One person's live data. A game derives its own.</summary>
public class PeopleModel(int id, PeopleStaticModel template)
{
    public int Id => id;

    public PeopleStaticModel Template => template;
}
