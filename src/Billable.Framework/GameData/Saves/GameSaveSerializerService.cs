/*
 * Converts a save root to JSON and back, catching exceptions so that callers test for null
 * instead.
 */
using Billable.Engine.Diagnostics;
using Billable.Framework.GameData.Json;

namespace Billable.Framework.GameData.Saves;

/// <summary>A save root as JSON text. A failure is logged and gives null, never half a result.</summary>
public sealed class GameSaveSerializerService<T>(IJsonSystem json)
    where T : GamePersistentModelBase, new()
{
    public string? Serialize(T model)
    {
        try
        {
            return json.SerializeObject(model);
        }
        catch (Exception error)
        {
            Log.Error("Failed to serialize save model.", error);
            return null;
        }
    }

    public T? Deserialize(string text)
    {
        try
        {
            // Members that the text does not mention keep the values that the constructor gave
            // them. If filling fails midway, this half-filled model is dropped and the caller gets
            // null.
            var model = new T();
            json.PopulateObject(text, model);
            return model;
        }
        catch (Exception error)
        {
            Log.Warning($"Failed to deserialize save model.\n{error.Message}", error);
            return null;
        }
    }
}
