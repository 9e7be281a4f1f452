using Billable.Engine.Tree;

namespace Billable.Framework.Core.Views;

/// <summary>Plain data with an id.</summary>
public interface IModel
{
    string Id { get; set; }
}

/// <summary>Something that lives on a node.</summary>
public interface IObjectRelated
{
    Node ViewObject { get; }
}

/// <summary>Something that stands for a model.</summary>
public interface IModelRelated
{
    IModel? BaseModel { get; set; }
}

/// <summary>A view of any model.</summary>
public interface IUpdatableView : IObjectRelated, IModelRelated
{
    void UpdateView(IModel? model);

    void Clean();
}

/// <summary>A view of one kind of model.</summary>
public interface IUpdatableView<in T>
{
    void UpdateView(T? model);

    void Clean();
}

/// <summary>Hands out views for models and takes them back. Models are told apart by reference, not by id.</summary>
public interface IController
{
    IUpdatableView Show(IModel? model);

    bool FreeView(IModel? model);

    bool FreeView(IUpdatableView? view);
}
