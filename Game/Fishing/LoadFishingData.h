#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Loads the rules of fishing and the player's gear and catches. Also reads them from the initial data.
class LoadFishingData : public CWebService
{
public:
    LoadFishingData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    /// Puts it in place of what the player had. Null for a player who doesn't fish.
    void parse(Zentik::IDataObject* root);
    /// The rod and the hook that the player chose last are among what the server keeps for the client. They win.
    static void takeChosenGear();

    // Each is false for what isn't as it should be.

    bool parseFishingConfig(Zentik::IDataObject* setting);
    bool parseFishingData(Zentik::IDataObject* data);
    bool parseFishingHistory(Zentik::IDataObject* history);
    bool parseFishingBook(Zentik::IDataObject* book);
    bool parseFishingBoost(Zentik::IDataObject* boosts);
    bool parseGoldFishingData(Zentik::IDataObject* farm);
};
