/*
 * Creates the shared session state and answers questions that combine it with other parts of the
 * game. The constructor makes the player, configuration, kitchen and map records, which live as
 * long as this object, so the getters hand out plain pointers that callers must not delete.
 * Several answers compare the player's level with a limit, and others are asked of controllers or
 * scripts at the moment of the call.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/SteadyClock.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/ScriptText.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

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
    // The application and its feature manager must exist before the first call of instance(). The
    // switch already has its initial value here, as members are initialized before the
    // constructor's body runs.
    getApp()->getFeatureManager()->setFastSwitch(getFastSwitch());
}

// Defined here because the header only declares the record classes, and unique_ptr needs the
// complete types to delete them.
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

void GlobalData::setNoNeedLightLoadFlagAndTime(int seconds)
{
    // A steady clock keeps the span right when the device's time is changed.
    m_noLightLoadSince = engine::SteadyClock::milliseconds();
    m_noLightLoadSpan = seconds;
}

bool GlobalData::isInNoNeedLightLoadTimeAndReset() const
{
    // A start of 0 means that no span is set. With 30 seconds the answer is true up to 29999 ms
    // after the start and false from 30000 ms. The 64-bit factor keeps long spans from overflowing
    // an int. Nothing is reset here; clearNoNeedLightLoadFlag does that.
    return m_noLightLoadSince &&
           engine::SteadyClock::milliseconds() - m_noLightLoadSince < m_noLightLoadSpan * int64_t{1000};
}

void GlobalData::setFirstLoginTime(int time)
{
    m_firstLoginTime = time;
    // During a visit only the member changes, and the player's record keeps its register time.
    if (isMyFarm())
        m_playerData->setRegisterTime(time);
}

std::string GlobalData::getAppCategory() const
{
    return getApp()->getAppContext()->getAppCategory();
}

bool GlobalData::canDownloadResource() const
{
    return m_playerData->getLevel() >= m_minDownloadLevel;
}

bool GlobalData::needForceLoadForDownloadingResource() const
{
    return !engine::UserDefaults::instance()->getBool("HaveDownloadedResource") &&
           m_playerData->getLevel() >= m_maxDownloadLevel;
}

bool GlobalData::canSellMapObject() const
{
    return m_playerData->getLevel() >= m_configData->getSellUnlockLevels();
}

int GlobalData::getUnlockSecondFarmLevel() const
{
    return controllers()->getSecondFarmController()->getContext()->getUnlockLevel();
}

bool GlobalData::isUnlockedSecondFarm() const
{
    return controllers()->getSecondFarmController()->getContext()->isUnlocked();
}

int GlobalData::getMessageReqCount() const
{
    // One message may stand for the requests of several friends.
    size_t requests = 0;
    // A message without request ids still counts as one: messages with 3, 0 and 1 ids give 3 + 1 +
    // 1 = 5. The cast is unchecked, so the list may hold nothing but MessageData.
    for (engine::Object* const message : *messageReqList)
        requests += std::max<size_t>(1, static_cast<MessageData*>(message)->getRequestId().size());
    return static_cast<int>(requests);
}

int GlobalData::getContinuousDay() const
{
    return DailyBonusContext::sharedDailyBonusContext()->getContinuousDay();
}

const char* GlobalData::getPassportId() const
{
    // The pointer leads into the member, so it must not be kept across a call of setPassportId.
    return m_configData->getCSEnabled() && !m_passportId.empty() ? m_passportId.c_str() : nullptr;
}

void GlobalData::setPassportId(const char* id)
{
    // Null and empty texts are ignored, so an id once set can be replaced but not erased.
    if (id && *id)
        m_passportId = id;
}

void GlobalData::setGetDailyQuestRewardingNum()
{
    // Cleared first, so that each early return below leaves the answer at false.
    m_dailyQuestRewarding = false;
    if (!isMyFarm())
        return;
    Zentik::CFeature* const quests = getApp()->getFeatureManager()->getFeature("daily_quest");
    if (!quests || !quests->getEnabled() || m_playerData->getLevel() < quests->getUnlcoklevel())
        return;
    CLuaHelper::Values results;
    // The order matters: the controller script has to be launched before its global function is
    // called, and the result is read only after that call succeeded. The script may answer with a
    // boolean or a number; true and a count such as 3 both set the flag.
    m_dailyQuestRewarding =
        quests->launch("controller.lua") &&
        CLuaHelper::executeGlobalFunction("DailyQuestControllerGetAvailableButNotRewardedQusetNum", results, 1) &&
        (CLuaHelper::getBoolValue(results.front()) || CLuaHelper::getIntValue(results.front()) > 0);
}

void GlobalData::clearAvatarData()
{
    m_avatarIds.clear();
    m_avatarFrameIds.clear();
}

std::string GlobalData::getAvatarIdsStr() const
{
    if (m_avatarIds.empty())
        return "return {}";
    std::string script = "return { ";
    // Ids are texts and must be quoted to be valid in the script, while the counts are written as
    // they are.
    for (const auto& [id, count] : m_avatarIds)
        script += "{ " + quoteForScript(id) + ", " + std::to_string(count) + " }, ";
    return script + "}";
}

std::string GlobalData::getAvatarFrameIdsStr() const
{
    if (m_avatarFrameIds.empty())
        return "return {} ";
    std::string script = "return { ";
    // Ids 3 and 7 give "return { 3, 7, }". Lua accepts the comma after the last entry, so it needs
    // no special case.
    for (const int id : m_avatarFrameIds)
        script += std::to_string(id) + ", ";
    return script + "}";
}
