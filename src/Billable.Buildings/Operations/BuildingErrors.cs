/*
 * Turns each kind of failed building operation into a BuildingOperationRecord that holds an error
 * code, a readable message and the ids concerned. The public methods only choose the code and the
 * wording; they all end in Error, some by way of About, which supplies a shared opening for the
 * sentence. The one piece of state is the time given at construction, so records made through the
 * same instance carry the same time. Nothing is thrown or logged here: the caller receives the
 * record and decides what to do with it.
 */
using static Billable.Buildings.Operations.BuildingErrorCodes;

namespace Billable.Buildings.Operations;

/// <summary>Makes the record of each way an operation can fail, stamped with one time.</summary>
internal readonly struct BuildingErrors(int time)
{
    /// <summary>
    /// Fills only BuildingTemplateId. BuildingDataId stays null because no instance is known to the
    /// caller of this method.
    /// </summary>
    public BuildingOperationRecord GenerateMissingTemplateError(string templateId) =>
        Error(BuildingsInvalidTemplateId, $"Missing template with id {templateId}", null, templateId);

    /// <summary>
    /// The reverse of a missing template: without the instance its template is unknown, so only
    /// BuildingDataId is filled.
    /// </summary>
    public BuildingOperationRecord GenerateMissingDataError(string id) =>
        Error(BuildingsInvalidInstanceId, $"Missing instance with id {id}", id, null);

    public BuildingOperationRecord GenerateMissingMainBuildingError(string id, string templateId) =>
        Error(BuildingsMainBuildingMissing, $"Missing main building to build {id} with template {templateId}", id, templateId);

    public BuildingOperationRecord GenerateMaxQuantityReachedError(string id, string templateId) =>
        Error(BuildingsMaxQuantityReached, $"Max amount of buildings of type {templateId} when building {id}", id, templateId);

    public BuildingOperationRecord GenerateInvalidDefinitionError(string id, string templateId) =>
        Error(
            BuildingsInvalidDefinition,
            $"Building construction definition with template {templateId} is invalid.",
            id,
            templateId
        );

    public BuildingOperationRecord GenerateMaxLevelReachedError(string id, string templateId) =>
        About(BuildingsMaxLevelReached, id, templateId, "has reached max level.");

    public BuildingOperationRecord GenerateNoResourcesError(string id, string templateId) =>
        Error(BuildingsNoResources, $"Not enough resource to build {id} with template {templateId}", id, templateId);

    public BuildingOperationRecord GenerateNoProductionError(string id, string templateId) =>
        About(BuildingsNoProduction, id, templateId, "has no production defined.");

    public BuildingOperationRecord GenerateInvalidOperationError(string id, string templateId) =>
        Error(BuildingsInvalidOperation, $"Invalid operation over {id} with template {templateId}", id, templateId);

    public BuildingOperationRecord GenerateInvalidMainBuildingLevelError(string id, string templateId) =>
        Error(
            BuildingsInvalidMainBuildingLevel,
            $"Main building level requirement not met by {id} with template {templateId}",
            id,
            templateId
        );

    /// <summary>
    /// The template id is null because the complaint is about the id proposed for a new building,
    /// whatever its template.
    /// </summary>
    public BuildingOperationRecord GenerateInvalidIdError(string id) =>
        Error(BuildingsInvalidId, $"Id {id} is not valid for new buildings. It should contain at least a letter.", id, null);

    public BuildingOperationRecord GenerateIdUsedError(string id) =>
        Error(BuildingUsedId, $"Id {id} is already in use by another building. Use unique Ids.", id, null);

    public BuildingOperationRecord GenerateInvalidStateError(string id, string templateId) =>
        About(BuildingStateInvalid, id, templateId, "is in a state where the operation can't be performed.");

    public BuildingOperationRecord GenerateWorkerNotAvailableError(string id, string templateId) =>
        About(BuildingsWorkerNotAvailable, id, templateId, "needs a worker but there is none available.");

    /// <summary>
    /// Concerns the workers as a whole and no single building, so both ids are empty strings, not
    /// null. Invariant formatting keeps the numbers the same under any culture: 3 used of 3 begins
    /// "There are 3/3 workers".
    /// </summary>
    public BuildingOperationRecord GenerateAllWorkersUsedError(int used, int capacity, int held) =>
        Error(
            BuildingsMaxWorkersUsed,
            FormattableString.Invariant(
                $"There are {used}/{capacity} workers being used, so no more workers can be used. (Workers in resources = {held}"
            ),
            "",
            ""
        );

    /// <summary>
    /// The problem is appended straight after the template id, so it must be a predicate with its
    /// own full stop: "has reached max level." gives "Building b1 with template farm has reached
    /// max level."
    /// </summary>
    private BuildingOperationRecord About(int code, string id, string templateId, string problem) =>
        Error(code, $"Building {id} with template {templateId} {problem}", id, templateId);

    /// <summary>
    /// Success is left unset and so stays false, which marks the record as a failure. Resources,
    /// Amounts and Xp keep their defaults, empty and 0.
    /// </summary>
    private BuildingOperationRecord Error(int code, string message, string? id, string? templateId) =>
        new()
        {
            Time = time,
            ErrorCode = code,
            Message = message,
            BuildingDataId = id,
            BuildingTemplateId = templateId,
        };
}
