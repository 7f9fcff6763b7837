#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <map>
#include <string>

class SendQueue;

/// Saves a batch of the player's actions and brings back what the requests in it are answered.
class SaveGameState : public CWebService
{
public:
    explicit SaveGameState(const SendQueue& queue);

    bool process(const char* text) override;
    void processError() override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

    static constexpr int levelAgrees = 30;
    /// Compares the player's level with the server's: levelAgrees, or the number of an error.
    int checkLevel(Zentik::IDataObject* userInfo);
    void parseOpenGraph(Zentik::IDataObject* posts);
    /// The replies of the carried requests, by the ids of their actions.
    void parseSyncResponse(Zentik::IDataObject* results);

private:
    void processSaved(Zentik::IDataObject* root);
    void processRefused(Zentik::IDataObject* errors);
    void compareLevel(Zentik::IDataObject* userInfo);

    std::map<std::string, CWebService*> m_carriedRequests; ///< their actions own them
    int m_queueId;
    bool m_tellsOfLevel; ///< the player had reached a new one when this was sent

    // What it told the server then

    int m_level;
    int m_experience;
};

SaveGameState* CreateSaveGameStateService(const SendQueue& queue);
