#pragma once

#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"

/// Asks for the player's whole farm and pours the reply, section by section, into the game.
class GetInitDataBase : public CWebService, protected GetInitDataBaseBase
{
public:
    /// The ids are those of the device, the games service ("-" for none) and the player. Without a method it only reads
    /// what another request has brought.
    GetInitDataBase(const char* method, const char* udid, const char* gcid, const char* snsid);

    /// Reads all sections in their order. Ends early when the request gets an error.
    virtual void internalProcess(Zentik::IDataObject* reply);

protected:
    void parseSections(Zentik::IDataObject* reply);

    // The small sections of the home farm

    /// Without it there is no farm.
    void parseUserInfo(Zentik::IDataObject* data);
    void parseSFUnlockStroiesData(Zentik::IDataObject* section);
    void parseExpandStoryData(Zentik::IDataObject* section);
    void parseExpandStorySkipData(Zentik::IDataObject* steps);
    void parseCollectHistory(Zentik::IDataObject* section);
    void parseNotificationSettings(Zentik::IDataObject* section);
    void parseLevelRewardingLevel(Zentik::IDataObject* section);
    void parseRatingInfo(Zentik::IDataObject* section);
    void parseUpdatingGift(Zentik::IDataObject* section);
    void parseGearToken(Zentik::IDataObject* section);
    void parseContructionActPanel(Zentik::IDataObject* section);
    /// These take the whole data.
    static void parseMapSize(Zentik::IDataObject* data);
    static void parseFishing(Zentik::IDataObject* data);
    void otherInit(Zentik::IDataObject* data);

public:
    /// The second farm's data has gifts too.
    static void parseGiftMap(Zentik::IDataObject* section);
};
