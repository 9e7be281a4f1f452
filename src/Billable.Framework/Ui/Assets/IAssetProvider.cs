namespace Billable.Framework.Ui.Assets;

/// <summary>Finds sprites and templates by name, never by path. The names often come from design data.</summary>
public interface IAssetProvider
{
    /// <summary>Null when nothing of that type has that name.</summary>
    T? ProvideResourceByName<T>(string? name)
        where T : class;
}
