#pragma once

#include "Game/Daily/Activities/GetInitData_Activity.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Game/Daily/OnlineGifts/GetInitData_OnlineGiftPackage.h"
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Goods/GiftBox/MysteryBox/GetInitData_MysteryBox.h"
#include "Game/Goods/Shop/GetInitData_SpecialDeal.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Houses/Kitchen/GetInitData_Kitchen.h"
#include "Game/Houses/SeafoodHouse/GetInitData_SeefoodHouse.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"
#include "Game/Offers/Balloon/GetInitData_RCBalloon.h"
#include "Game/Offers/GemTree/GetInitData_RcTree.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Game/Progress/Awards/GetInitData_Achievement.h"
#include "Game/Progress/Collections/GetInitData_CollectSurprise.h"
#include "Game/Progress/InviteAwards/GetInitData_InviteAchievement.h"
#include "Game/Progress/Orders/GetInitData_Order.h"
#include "Game/Progress/Stories/GetInitData_LevelStory.h"
#include "Game/Progress/Stories/Mission/GetInitData_TimeLimitedMission.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/InitData/GetInitDataBaseBase.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"

/// The fortune wheel has no section of its own.
class GetInitData_FortuneWheel
{
};

/// Asks for the player's whole farm and pours the reply, section by section, into the game.
class GetInitDataBase : public CWebService,
                        protected GetInitDataBaseBase,
                        protected GetInitData_BatchProducing,
                        protected GetInitData_CollectSurprise,
                        protected GetInitData_Achievement,
                        protected GetInitData_Discount,
                        protected GetInitData_FortuneWheel,
                        protected GetInitData_Kitchen,
                        protected GetInitData_LevelStory,
                        protected GetInitData_RCBalloon,
                        protected GetInitData_TimeLimitedMission,
                        protected GetInitData_DailyBonus,
                        protected GetInitData_Order,
                        protected GetInitData_MobileConfig,
                        protected GetInitData_MysteryBox,
                        protected GetInitData_SeefoodHouse,
                        protected GetInitData_MysteryStore,
                        protected GetInitData_InviteAchievement,
                        protected GetInitData_CollectableDecoration,
                        protected GetInitData_OnlineGiftPackage,
                        protected GetInitData_Activity,
                        protected GetInitData_ClientInfo,
                        protected GetInitData_RcTree,
                        protected GetInitData_BuildingArea,
                        protected GetInitData_SpecialDeal
{
public:
    static constexpr int unreadableReply = 1001000;
    /// The server wants a new log-in to the account.
    static constexpr int tokenExpired = 211;

    /// The ids are those of the device, the games service ("-" for none) and the player. Without a method it only reads
    /// what another request has brought.
    GetInitDataBase(const char* method, const char* udid, const char* gcid, const char* snsid);
    ~GetInitDataBase() override;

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
