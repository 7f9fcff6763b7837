/*
 * Keeps the record of one player and the rules behind its less simple values: names and picture
 * file names, birthday, charm and friendship, machine mastery, sprinklers and levels. Setters keep
 * derived values in step, so the picture file name follows the id and the picture, and the
 * filtered name is dropped when the name changes. Some answers don't come from the record itself:
 * the senior level is that of the player on this device, the sprinkler totals depend on the scene
 * shown, and the resort values are asked from scripts on each call.
 */
#include "Game/Common/PlayerData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/CNCensorKit.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <ctime>

using Zentik::localized;

namespace
{
// Counted in bytes, id included.
constexpr size_t longestPictureName = 120;
constexpr int birthdayAvatarFrame = 59008;
constexpr int normalLevels = 150;
constexpr int masteryLevels = 4;

tm utc(time_t time)
{
    tm broken{};
    gmtime_r(&time, &broken);
    return broken;
}

bool isSameDay(const tm& one, const tm& other)
{
    return one.tm_mon == other.tm_mon && one.tm_mday == other.tm_mday;
}

int askResort(const char* function, const CLuaHelper::Values& parameters = {})
{
    return CLuaHelper::askInt("resort/controller.lua", function, parameters, -1);
}
}

PlayerData::PlayerData() : m_lastLoginTime(static_cast<double>(engine::Clock::seconds())), m_vipData(new VipData) {}

// Defined here because the header only declares VipData, and unique_ptr needs the complete type to
// delete it.
PlayerData::~PlayerData() = default;

VipData* PlayerData::getVipData() const
{
    return m_vipData.get();
}

void PlayerData::setVipData(VipData* data)
{
    // Takes ownership and deletes the previous object, so pointers from an earlier getVipData()
    // become invalid. Never pass the object that is already held: it would be deleted and kept.
    m_vipData.reset(data);
}

int PlayerData::getOriLevel()
{
    // 0 means not noted yet. The first call notes the current level, which then stays through
    // later level-ups until setOriLevel() changes it.
    if (m_oriLevel == 0)
        m_oriLevel = m_level;
    return m_oriLevel;
}

void PlayerData::setUid(const char* uid)
{
    if (!uid || m_uid == uid)
        return;
    m_uid = uid;
    updatePicFileName();
}

std::string PlayerData::getIntUserIdStr() const
{
    return std::to_string(m_intUserId);
}

void PlayerData::setName(const std::string& name)
{
    // Censoring comes first because it may leave nothing, and then the default name steps in.
    m_name = QMUtils::censorString(name);
    if (m_name.empty())
        m_name = localized("guide_default_name");
    m_filteredName.clear();
}

const std::string& PlayerData::getFilteredName()
{
    // Computed on first use and kept. If the script returns nothing, the plain name is given and
    // the script is asked again next time.
    if (m_filteredName.empty())
        m_filteredName = CLuaHelper::askText("common/stringUtil.lua", "stringUtil_filterSpecialForAndorid", {m_name});
    return m_filteredName.empty() ? m_name : m_filteredName;
}

std::string PlayerData::getBoardMessage() const
{
    return m_boardMessage.empty() ? localized("default_message_status_message_board") : m_boardMessage;
}

void PlayerData::setBoardMessage(const std::string& message)
{
    m_boardMessage = message; // the kit changes nothing for an empty one
    CNCensorKit().censor(message.c_str(), m_boardMessage);
}

bool PlayerData::isBirthDay() const
{
    if (m_registerTime == 0)
        return false;
    constexpr time_t day = 24 * 60 * 60;
    const time_t now = engine::Clock::seconds();
    const tm today = utc(now);
    const tm born = utc(m_registerTime);
    // The day of registration itself is no birthday; the first one comes in a later year. Both
    // dates are taken in UTC.
    if (born.tm_year >= today.tm_year)
        return false;
    if (isSameDay(born, today))
        return true;

    // Who came on the 29th of February celebrates on the 28th where there is no 29th.
    const tm tomorrow = utc(now + day);
    // Months count from 0, so this asks whether today is in February and tomorrow in March. For
    // someone registered on 29 February 2020 it holds on 28 February 2023, but not on 28 February
    // 2024, when the 29th follows and matches directly.
    const bool isLastOfFebruary = today.tm_mon == 1 && tomorrow.tm_mon == 2;
    return isLastOfFebruary && born.tm_mon == 1 && born.tm_mday == 29;
}

void PlayerData::setVersion(const char* version)
{
    if (version && *version)
        m_version = version;
}

void PlayerData::setPic(const char* url)
{
    m_pic = url ? url : "";
    updatePicFileName();
}

void PlayerData::updatePicFileName()
{
    getStoragePicName(m_uid, m_pic, m_strPicFileName);
}

void PlayerData::getStoragePicName(const std::string& uid, const std::string& picture, std::string& out)
{
    std::string name = uid;
    const size_t slash = picture.rfind('/');
    const size_t dot = picture.rfind('.');
    // Adds the file name without its extension: id "42" and picture "a/b/face.png" give "42_face".
    // Without a slash, without a dot after the last slash, or with nothing between the two, the id
    // alone is used.
    if (slash != std::string::npos && dot != std::string::npos && dot > slash + 1)
        name += "_" + picture.substr(slash + 1, dot - slash - 1);
    name.resize(std::min(name.size(), longestPictureName));
    out = std::move(name);
}

std::string PlayerData::makeStoragePicName(const char* uid, const char* picture)
{
    std::string name;
    if (uid && picture)
        getStoragePicName(uid, picture, name);
    return name;
}

int PlayerData::getCurrentAvatarFrame() const
{
    return isBirthDay() ? birthdayAvatarFrame : m_currentAvatarFrame;
}

void PlayerData::setCharmPoint(int points)
{
    m_charmPoint = points;
    // The maximum only rises here; lowering the points leaves it alone.
    m_maxCharmPoint = std::max(m_maxCharmPoint, points);
}

void PlayerData::addCharmPoint(int points)
{
    // Added in 64 bits so that the sum can't overflow, and never below 0: 30 points and -50 give
    // 0.
    setCharmPoint(std::max(0, nearestInt(int64_t{m_charmPoint} + points)));
}

void PlayerData::subtractCharmPoint(int points)
{
    m_charmPoint = std::max(0, nearestInt(int64_t{m_charmPoint} - points));
}

int PlayerData::getRankingInNeabores() const
{
    const CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    int rank = 1;
    for (unsigned i = 0; i < neighbors.getNeighborsCount(); ++i)
    {
        const PlayerData* const neighbor = neighbors.getNeighborByIndex(i);
        // Only a strictly higher charm counts, so equals share a place. With 50 points and
        // neighbours at 80, 50 and 20 the rank is 2.
        if (neighbor && neighbor->getCharmPoint() > m_charmPoint)
            ++rank;
    }
    return rank;
}

void PlayerData::setRelationExp(int exp, bool notify)
{
    // Capped before the comparison, so a player already at the maximum causes no signal.
    exp = std::min(exp, controllers()->getNeighborController()->getMaxCloseExp());
    // Who listens shows the neighbour whom the player visits.
    if (notify && m_relationExp < exp && CNeighborList::sharedNeighborList()->isCurrentNeighbor(this))
        getApp()->getEventCenter()->sigRelationExpChanged(exp);
    // Stored after the signal: a listener that reads getRelationExp() still sees the old value and
    // has to use the one it was handed.
    m_relationExp = exp;
}

int PlayerData::getCloseFriendLevel() const
{
    return isBuddy() ? controllers()->getNeighborController()->getCloseFriendLevel(m_relationExp) : -1;
}

int PlayerData::getBuddyCleanDecoMaxCount() const
{
    return isBuddy()
               ? controllers()->getCollectableDecorationManager()->getCleanTimesByFriendLevel(getCloseFriendLevel())
               : 1;
}

int PlayerData::getDurationFromLastLogin() const
{
    const double days = (QMGameStateController::getServerTime() - m_lastLoginTime) / seconds_in_one_day();
    if (days > 15)
        return 2;
    return days > 7 ? 1 : 0;
}

void PlayerData::deductOP(int amount, bool flag)
{
    // Stored before the signal, so listeners who read the record find the new amount.
    m_op = nearestInt(int64_t{m_op} - amount);
    getApp()->getEventCenter()->sigOPChanged(m_op, flag);
    controllers()->getAchievementController()->onAchievementUpdate(QMEvent("automation", "op", amount));
}

int PlayerData::getSeniorLevel() const
{
    return normalToSeniorLevel(GlobalData::instance()->getPlayerData()->getLevel());
}

int PlayerData::normalToSeniorLevel(int level)
{
    // 150 and below give 0, 151 gives 1. The way back turns 0 into 150, so lower levels don't
    // survive the round trip.
    return std::max(level, normalLevels) - normalLevels;
}

int PlayerData::seniorToNormalLevel(int level)
{
    return nearestInt(int64_t{level} + normalLevels);
}

int PlayerData::getMachineMastery(int machineId) const
{
    const auto found = m_machineMastery.find(machineId);
    return found == m_machineMastery.end() ? 0 : found->second;
}

bool PlayerData::isMaxLevelMachine(int machineId) const
{
    return isMaxLevelMachine(machineId, getMachineMastery(machineId));
}

bool PlayerData::isMaxLevelMachine(int machineId, int level) const
{
    StoreData* const machine = GlobalData::instance()->getStoreData(machineId);
    if (!machine)
        return false;
    const engine::Array& levels = *machine->getMachineMasteryLevels();
    // Only a machine with exactly four mastery steps can be at its maximum. The last step is the
    // value to reach; a machine unknown to the store, or a step that isn't a string, gives false.
    if (levels.count() != masteryLevels)
        return false;
    const auto highest = dynamic_cast<engine::String*>(levels.objectAtIndex(masteryLevels - 1));
    return highest && level >= highest->toInt();
}

int PlayerData::maxLevelMachineCount() const
{
    return static_cast<int>(std::ranges::count_if(m_machineMastery, [this](const auto& machine)
                                                  { return isMaxLevelMachine(machine.first, machine.second); }));
}

int PlayerData::getChangeNameCost(int times) const
{
    // Takes the entry with the largest number of changes not above times. With costs stored for 1
    // and 5 changes, 3 uses the one for 1, and 9 the one for 5. Below the first entry the change
    // is free.
    const auto next = m_changeNameCosts.upper_bound(times);
    return next == m_changeNameCosts.begin() ? 0 : getGemsToPay(std::prev(next)->second);
}

int PlayerData::getsprinklersCount(int farm) const
{
    return farm == 1 || farm == 2 ? m_sprinklers[farm - 1] : 0;
}

void PlayerData::setsprinklersCount(int count, int farm)
{
    if (farm == 1 || farm == 2)
        m_sprinklers[farm - 1] = count;
}

int PlayerData::gettotalSprinklersCount() const
{
    const SceneType farm = currentScene();
    // The scene's number serves as the farm number, so these two scene types must keep the values
    // 1 and 2 to fit the array.
    return farm == SceneTypeDefault || farm == SceneTypeSecondFarm ? m_totalSprinklers[farm - 1] : 0;
}

void PlayerData::settotalSprinklersCount(int count)
{
    const SceneType farm = currentScene();
    // In any other scene the count is ignored, so set it while the farm is shown.
    if (farm == SceneTypeDefault || farm == SceneTypeSecondFarm)
        m_totalSprinklers[farm - 1] = count;
}

int PlayerData::getResortLevel() const
{
    return askResort("Resort_GetLevel");
}

int PlayerData::getResortPoint() const
{
    return askResort("Resort_GetPoint");
}

int PlayerData::getResortMaxPoint() const
{
    return askResort("Resort_getMaxResortPoint");
}

int PlayerData::setResortPoint(int points)
{
    return askResort("Resort_SetPoint", {points});
}

std::vector<int> PlayerData::getResortLevelPoints() const
{
    std::vector<int> points;
    const int levels = askResort("Resort_getMaxResortLevel");
    // If the scripts don't answer, levels is -1 and the list stays empty. A single level without
    // an answer still gets an entry of -1, so the index remains level - 1.
    for (int level = 1; level <= levels; ++level)
        points.push_back(askResort("Resort_getResortPointAtLevel", {level}));
    return points;
}

double seconds_in_one_day()
{
    return 86400;
}
