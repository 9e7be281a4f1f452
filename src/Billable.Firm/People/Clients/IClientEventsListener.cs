/*
 * Tells apart leaving attended, leaving angry and leaving the ICU, so that listeners can credit
 * each differently.
 */
namespace Billable.Firm.People.Clients;

/// <summary>Hears how clients leave.</summary>
public interface IClientEventsListener
{
    void OnClientLeftAttended(string roomId, ClientController client);

    void OnClientLeftAngry(ClientController client);

    void OnClientLeftICU(ClientController client);
}
