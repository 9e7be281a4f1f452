namespace Billable.Framework.Ui.Assets;

/// <summary>One source in the <see cref="AssetManager"/>'s chain. What it does not have, it asks of the next.</summary>
public abstract class AssetProvider
{
    public AssetProvider? NextProvider { get; set; }

    public virtual T? ProvideResourceByName<T>(string name, bool closeBundle, CleanType cleanType)
        where T : class => NextProvider?.ProvideResourceByName<T>(name, closeBundle, cleanType);

    public virtual bool UnloadResource(string name) => NextProvider?.UnloadResource(name) ?? false;
}
