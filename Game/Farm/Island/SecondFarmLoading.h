#pragma once

#include "Game/Daily/Activities/GetInitData_Activity.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Game/Daily/OnlineGifts/GetInitData_OnlineGiftPackage.h"
#include "Game/Farm/Map/GetInitData_MapTiles.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Game/Progress/Stories/GetInitData_LevelStory.h"
#include "Game/Progress/Stories/Mission/GetInitData_TimeLimitedMission.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"

/// Loads the player's second farm, and tells whether the configurations are still current.
class SecondFarmLoadingRequest : public CWebService
{
public:
    SecondFarmLoadingRequest();

    using CWebService::process;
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
    ~SecondFarmLoadingParseData() override;

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    void parseUserInfo(Zentik::IDataObject* reply);

private:
    void parseSections(Zentik::IDataObject* reply);
};
