#include "Game/Common/GlobalData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Kitchen/KitchenData.h"
#include "Game/Map/MapData.h"
#include "Game/SecondFarm/CSecondFarmController.h"
#include "Library/Util/Lasting.h"

GlobalData* GlobalData::instance()
{
    static constinit Zentik::Lasting<GlobalData> s_data;
    return s_data.get();
}

GlobalData::GlobalData()
    : gameCenterAchievements(engine::Dictionary::create()), randomPlayerList(engine::Array::create()),
      nonGameFriends(engine::Array::create()), gameFriends(engine::Array::create()),
      messageReqList(engine::Array::create()), messageWishList(engine::Array::create()),
      messageNeighbourList(engine::Array::create()), messageSpecialList(engine::Array::create()),
      messageSystemList(engine::Array::create()), messageFamilyList(engine::Array::create()),
      m_playerData(new PlayerData), m_configData(new ConfigData), m_kitchenData(new KitchenData),
      m_mapSingle(new MapData), m_mapHome(new MapData), m_mapSecond(new MapData), m_mapVisit(new MapData)
{
}

GlobalData::~GlobalData() = default;

PlayerData* GlobalData::getPlayerData() const
{
    return m_playerData.get();
}

ConfigData* GlobalData::getConfigData() const
{
    return m_configData.get();
}

KitchenData* GlobalData::getKitchenData() const
{
    return m_kitchenData.get();
}

void GlobalData::setNoNeedLightLoadFlagAndTime(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::isInNoNeedLightLoadTimeAndReset() const
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::setFirstLoginTime(int)
{
    NOT_BUILT_YET;
}

std::string GlobalData::getAppCategory() const
{
    return getApp()->getAppContext()->getAppCategory();
}

bool GlobalData::canDownloadResource() const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::needForceLoadForDownloadingResource() const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::canSellMapObject() const
{
    NOT_BUILT_YET;
    return false;
}

int GlobalData::getUnlockSecondFarmLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::isUnlockedSecondFarm() const
{
    return controllers()->getSecondFarmController()->getContext()->isUnlocked();
}

int GlobalData::getMessageReqCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getContinuousDay() const
{
    NOT_BUILT_YET;
    return 0;
}

const char* GlobalData::getPassportId() const
{
    return m_configData->getCSEnabled() && !m_passportId.empty() ? m_passportId.c_str() : nullptr;
}

void GlobalData::setPassportId(const char* id)
{
    if (id && *id)
        m_passportId = id;
}

void GlobalData::setGetDailyQuestRewardingNum()
{
    NOT_BUILT_YET;
}

void GlobalData::clearAvatarData()
{
    NOT_BUILT_YET;
}

std::string GlobalData::getAvatarIdsStr() const
{
    NOT_BUILT_YET;
    return {};
}

std::string GlobalData::getAvatarFrameIdsStr() const
{
    NOT_BUILT_YET;
    return {};
}
