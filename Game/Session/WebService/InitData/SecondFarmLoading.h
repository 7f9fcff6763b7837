/*
 * Splits the loading of the second farm between a request that is sent and a parser that reads the
 * farm from the reply. Both are web services, so both receive a reply through the same process
 * function. The parser gets its section readers by protected inheritance, which lets its own code
 * use them and hides them from its callers.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_Activity.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_BatchProducing.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_CollectableDecoration.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_DailyBonus.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_Discount.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_LevelStory.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MapTiles.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MysteryStore.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_OnlineGiftPackage.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_TimeLimitedMission.h"

/// Loads the player's second farm, and tells whether the configurations are still current.
class SecondFarmLoadingRequest : public CWebService
{
public:
    SecondFarmLoadingRequest();

    using CWebService::process;
    // An override hides the other overloads of the same name, and the using line above brings
    // those of the base back.
    void process(Zentik::IDataObject* reply) override;

private:
    int m_mirror; ///< the layout that it asks for, 0 for none
};

/// Reads the second farm from the reply to its request. Never sent.
class SecondFarmLoadingParseData : public CWebService,
                                   protected GetInitDataBaseBase,
                                   protected GetInitData_BatchProducing,
                                   protected GetInitData_MapTiles,
                                   protected GetInitData_ClientInfo,
                                   protected GetInitData_LevelStory,
                                   protected GetInitData_TimeLimitedMission,
                                   protected GetInitData_Discount,
                                   protected GetInitData_Activity,
                                   protected GetInitData_DailyBonus,
                                   protected GetInitData_CollectableDecoration,
                                   protected GetInitData_OnlineGiftPackage,
                                   protected GetInitData_MysteryStore,
                                   protected GetInitData_MobileConfig
{
public:
    SecondFarmLoadingParseData();
    // The base's destructor is virtual, as the override shows, so deleting a parser through a
    // CWebService pointer destroys the section readers too.
    ~SecondFarmLoadingParseData() override;

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void parseUserInfo(Zentik::IDataObject* reply);

private:
    // Several of the bases have a function called parse, for example those for the client info and
    // the mobile configuration, so a call in here has to name the base it means.
    void parseSections(Zentik::IDataObject* reply);
};
