/*
 * Changes what the player has: currencies, supplies, tools, points, levels, tokens and kitchen
 * power. A change typically reads the stock, adds in 64 bits, writes the result back and tells
 * listeners through the event centre, in some cases scripts too. Deductions that return false for
 * a stock that is too small leave it untouched. Experience leads to levels: addExperience finds
 * the level reached, and reachLevel either applies it at once or saves it and asks the server,
 * after which addExperience(0) can apply it.
 */
#include "Game/Common/GlobalData.h"

#include "Framework/Tracking/AdjustTokenConvert.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

namespace
{
/// The last level whose attribution is told.
constexpr int lastTrackedLevel = 30;
/// An item of this id is a single piece whatever the catalogue says.
constexpr int singleAideId = 10000;

/// Tokens that stores don't take as a price have no name here.
bool isNamed(const RewardKind* kind)
{
    return kind && kind->token && kind->token != WheelToken && kind->token != CruisersToken;
}

/// Tools come as normal and as super ones.
struct Tool
{
    int (PlayerData::*get)() const;
    void (PlayerData::*set)(int);
    CQMEventCenter::Signal<int> CQMEventCenter::*changed;
};
// In each row the getter, the setter and the signal must belong to the same tool, or the count of
// one would be written over another.
constexpr Tool normalFertilizer{&PlayerData::getNormalFertilizerCount, &PlayerData::setNormalFertilizerCount,
                                &CQMEventCenter::sigNormalFertilizerChanged};
constexpr Tool superFertilizer{&PlayerData::getSuperFertilizerCount, &PlayerData::setSuperFertilizerCount,
                               &CQMEventCenter::sigSuperFertilizerChanged};
constexpr Tool normalKettle{&PlayerData::getNormalKettleCount, &PlayerData::setNormalKettleCount,
                            &CQMEventCenter::sigNormalKettleChanged};
constexpr Tool superKettle{&PlayerData::getSuperKettleCount, &PlayerData::setSuperKettleCount,
                           &CQMEventCenter::sigSuperKettleChanged};
constexpr Tool normalSaw{&PlayerData::getNormalSawCount, &PlayerData::setNormalSawCount,
                         &CQMEventCenter::sigNormalSawChanged};
constexpr Tool superSaw{&PlayerData::getSuperSawCount, &PlayerData::setSuperSawCount,
                        &CQMEventCenter::sigSuperSawChanged};

CQMEventCenter& events()
{
    return *getApp()->getEventCenter();
}

void tell(const char* action, const char* item, int count)
{
    events().sigGameEvent(QMEvent(action, item, count));
}

/// Null while scripts hear nothing.
CQMLuaService* listeningScripts()
{
    CQMLuaService* const scripts = getApp()->getLuaService();
    return scripts->getEnabled() ? scripts : nullptr;
}

void changeTool(PlayerData& player, const Tool& tool, int count)
{
    // A negative count takes away. Widening before the sum keeps it from overflowing. Nothing here
    // stops at zero, so taking with a check goes through tryDeductTool.
    const int left = nearestInt(int64_t{(player.*tool.get)()} + count);
    (player.*tool.set)(left);
    (events().*tool.changed)(left);
}

bool tryDeductTool(PlayerData& player, const Tool& tool, int count)
{
    if ((player.*tool.get)() < count)
        return false;
    changeTool(player, tool, -count);
    return true;
}
}

// Coins, premium and trade currency

void GlobalData::addGold(int count)
{
    m_playerData->setGold(nearestInt(int64_t{m_playerData->getGold()} + count));
    events().sigGoldChanged(m_playerData->getGold());
    // This event just says that coins changed, so it carries 1; the amount goes out below for
    // gains alone.
    tell("default", "coins", 1);
    if (count > 0) // some prices are taken this way, too
        tell("coins_increase", "all", count);
}

bool GlobalData::deductGold(int count)
{
    if (m_playerData->getGold() < count)
        return false;
    m_playerData->setGold(nearestInt(int64_t{m_playerData->getGold()} - count));
    events().sigGoldChanged(m_playerData->getGold());
    // A cleared flag mutes this event for one successful deduction; it is set again right after,
    // while a failed one leaves it cleared.
    if (getIsTaskProgressListenCalled())
        tell("default", "coins", 1);
    setIsTaskProgressListenCalled(true);
    return true;
}

void GlobalData::addMoney(int count)
{
    m_playerData->setMoney(nearestInt(int64_t{m_playerData->getMoney()} + count));
    events().sigRCChanged(m_playerData->getMoney());
    if (CQMLuaService* const scripts = listeningScripts())
        scripts->executeAddMoneyCallBack(count);
    // The action carries the sign, so the count told is positive: -20 goes out as rc_decrease with
    // 20.
    if (count < 0)
        tell("rc_decrease", "rc", -count);
    else
        tell("rc_increase", "rc", count);
}

bool GlobalData::deductMoney(int count, bool addVip)
{
    if (m_playerData->getMoney() < count)
        return false;
    m_playerData->setMoney(nearestInt(int64_t{m_playerData->getMoney()} - count));
    events().sigRCChanged(m_playerData->getMoney());
    if (CQMLuaService* const scripts = listeningScripts())
        scripts->executeAddMoneyCallBack(-count);
    tell("rc_decrease", "rc", count);
    if (addVip)
        addVPByConsumption(count);
    return true;
}

void GlobalData::addVPByConsumption(int rc)
{
    m_playerData->getVipData()->addVPByConsumption(rc);
}

void GlobalData::addVPByCharge(float dollars)
{
    m_playerData->getVipData()->addVPByCharge(dollars);
}

void GlobalData::addTradeCurrency(int count)
{
    // Never falls below zero: 30 with -50 gives 0. tryDeductTradeCurrency checks first, so it
    // takes the full count.
    m_playerData->setTradeCurrency(std::max(0, nearestInt(int64_t{m_playerData->getTradeCurrency()} + count)));
    events().sigTCChanged(m_playerData->getTradeCurrency());
}

bool GlobalData::tryDeductTradeCurrency(int count)
{
    if (m_playerData->getTradeCurrency() < count)
        return false;
    addTradeCurrency(-count);
    return true;
}

// What work uses up

void GlobalData::addOP(int count)
{
    m_playerData->setOP(nearestInt(int64_t{m_playerData->getOP()} + count));
    // This signal carries the change, where those for gas and fluid carry the new total.
    events().sigOPChanged(count, false);
}

bool GlobalData::tryDeductOP(int count)
{
    if (m_playerData->getOP() < count)
        return false;
    addOP(-count);
    return true;
}

void GlobalData::addGas(int count)
{
    m_playerData->setGasCount(nearestInt(int64_t{m_playerData->getGasCount()} + count));
    events().sigGasChanged(m_playerData->getGasCount());
}

void GlobalData::deductGas(int count)
{
    addGas(-count);
}

bool GlobalData::tryDeductGas(int count)
{
    if (m_playerData->getGasCount() < count)
        return false;
    m_playerData->setGasCount(nearestInt(int64_t{m_playerData->getGasCount()} - count));
    return true;
}

void GlobalData::addFluid(int count)
{
    m_playerData->setFluidCount(nearestInt(int64_t{m_playerData->getFluidCount()} + count));
    events().sigFluidChanged(m_playerData->getFluidCount());
}

void GlobalData::deductFluid(int count)
{
    // Takes at most what is there: 3 left and 5 asked leaves 0. The event tells the 5 that were
    // asked.
    m_playerData->setFluidCount(m_playerData->getFluidCount() - std::min(count, m_playerData->getFluidCount()));
    tell("use_fluid", "fluid", count);
    events().sigFluidChanged(m_playerData->getFluidCount());
}

void GlobalData::changeFertilizer(bool normal, int count)
{
    changeTool(*m_playerData, normal ? normalFertilizer : superFertilizer, count);
}

void GlobalData::deductFertilizer(bool normal, int count)
{
    // While fertilizer is free nothing is taken and no signal goes out.
    if (!isFertFree())
        changeFertilizer(normal, -count);
}

bool GlobalData::tryDeductFertilizer(bool normal, int count)
{
    return tryDeductTool(*m_playerData, normal ? normalFertilizer : superFertilizer, count);
}

bool GlobalData::isFertFree() const
{
    return CLuaHelper::askBool("newbie_buff/controller.lua", "BuffController_checkIsFertFree");
}

void GlobalData::changeKettle(bool normal, int count)
{
    changeTool(*m_playerData, normal ? normalKettle : superKettle, count);
}

bool GlobalData::tryDeductKettle(bool normal, int count)
{
    return tryDeductTool(*m_playerData, normal ? normalKettle : superKettle, count);
}

void GlobalData::changeSaw(bool normal, int count)
{
    changeTool(*m_playerData, normal ? normalSaw : superSaw, count);
}

bool GlobalData::tryDeductSaw(bool normal, int count)
{
    return tryDeductTool(*m_playerData, normal ? normalSaw : superSaw, count);
}

bool GlobalData::addFarmAides(int itemId, int count)
{
    const StoreData* const item = getStoreData(itemId);
    if (!item || item->getType() != "special_events")
        return false;

    // Each item is worth its number of uses: 3 items of 5 uses give 15 pieces, but 3 of the single
    // kind give 3.
    const int pieces = nearestInt(int64_t{count} * (itemId == singleAideId ? 1 : item->getIntValue("uses")));
    if (const RewardKind* const tool = findRewardKind(*item))
        payReward(*tool, pieces);
    // True means the item was of the right type, even if no tool was found for it.
    return true;
}

// Points and levels

void GlobalData::addDevPoint(int count)
{
    const int before = m_playerData->getDevelopPoints();
    // Points stop at the maximum, so the signal can show a smaller gain than count: 95 with 10 and
    // a maximum of 100 gives 100.
    m_playerData->setDevelopPoints(std::min(nearestInt(int64_t{before} + count), m_playerData->getDevPointMax()));
    events().sigDevPointChanged(before, m_playerData->getDevelopPoints());
    tell("default", "dp", 1);
    getApp()->getLuaService()->executeDevelopPointChanged();
}

void GlobalData::addResortPoint(int count)
{
    m_playerData->setResortPoint(nearestInt(int64_t{m_playerData->getResortPoint()} + count));
    events().sigResortPointChanged();
    tell("default", "rp", 1);
}

void GlobalData::addExperience(int count)
{
    // A call with 0 is how a level rise saved by reachLevel gets applied. Clearing the difference
    // afterwards keeps the next such call from raising the level again.
    if (count == 0 && m_configData->getCheckLevel() && getSavedLevelDiff() > 0)
    {
        addLevel(getSavedLevelDiff());
        setSavedLevelDiff(0);
    }

    const int level = m_playerData->getLevel();
    const int levels = static_cast<int>(expMilestones.size());
    // Levels count from 1. This check also makes sure that the list of milestones isn't empty
    // before its last entry is read.
    if (level < 1 || level > levels)
        return;

    // The last level is never completed.
    const int total = nearestInt(int64_t{m_playerData->getExperience()} + count);
    m_playerData->setExperience(std::min(total, expMilestones.back() - 1));
    int reached = level;
    // The milestone at index level - 1 is where that level ends. With milestones 100, 250, 500 and
    // 1000, a total of 290 at level 1 passes 100 and 250 and reaches level 3, so one gain can skip
    // levels.
    while (reached < levels && total >= getExpMilstoneByIndex(reached - 1))
        ++reached;
    if (reached > level)
        reachLevel(reached);

    const int experience = m_playerData->getExperience();
    events().sigExperienceAdded(experience);
    const int now = m_playerData->getLevel();
    // The last total that still belongs to the level: 249 for level 2 with a second milestone of
    // 250. Its start is the milestone before, which is 0 for level 1 as index -1 is out of range.
    const int end = now > levels ? 0 : getExpMilstoneByIndex(now - 1) - 1;
    CLuaHelper::executeGlobalFunction("common/game/eventReact.lua", "onEventLua_expChanged",
                                      {count, now, getExpMilstoneByIndex(now - 2), end, experience});
}

void GlobalData::reachLevel(int level)
{
    const int gained = level - m_playerData->getLevel();
    setSavedLevelDiff(gained);
    if (!m_configData->getCheckLevel())
    {
        addLevel(gained);
        return;
    }

    // The level rises when the server has agreed.
    setSavedExp(m_playerData->getExperience());
    setSavedLevel(level);
    setIsWaittingForServerLevelInfo(true); // before the post, whose answer is to tell
    QMGameStateController::instance()->postActions(false);
}

void GlobalData::addLevel(int count)
{
    // Must come before setLevel, or the level before the rise would be lost.
    m_playerData->setOriLevel(m_playerData->getLevel());
    const int level = nearestInt(int64_t{m_playerData->getLevel()} + count);
    m_playerData->setLevel(level);
    events().sigLevelChanged(level);
    tell("default", "level", 1);
    if (CQMLuaService* const scripts = listeningScripts())
    {
        scripts->executeAddLevelCallback(level);
        scripts->executeOnAvatarMileStoneProgress(QMEvent("", "levels", level));
    }
    if (level <= lastTrackedLevel)
    {
        // One event for the level reached, not for those skipped: a rise from 3 to 5 fires level5.
        // No token means nothing is fired.
        const std::string event = "level" + std::to_string(level);
        if (const char* const token =
                Zentik::AdjustTokenConvert::getAdjustToken(getAppCategory().c_str(), event.c_str()))
            getApp()->getTrackingService()->fire(token, 2);
    }
    QMSToraviService::getInstance()->logUserInfoUpdate();
}

int GlobalData::getExpMilstoneByIndex(int index) const
{
    // Out of range gives 0, which addExperience relies on for the start of level 1.
    return index >= 0 && index < static_cast<int>(expMilestones.size()) ? expMilestones[static_cast<size_t>(index)] : 0;
}

// Tokens

int GlobalData::getTokenID(const char* name)
{
    const RewardKind* const kind = findRewardKind(std::string(name ? name : ""));
    return isNamed(kind) ? kind->token : 0;
}

std::string GlobalData::getTokenTypeStr(int id)
{
    const RewardKind* const kind = findToken(id);
    return isNamed(kind) ? kind->name : "";
}

int GlobalData::getTokenData(int id) const
{
    const auto found = m_tokenCounts.find(id);
    // -1 tells a token never counted from one that is used up, which has 0.
    return found == m_tokenCounts.end() ? -1 : found->second;
}

// The count is the new total and replaces the old one; changeTokenData works with differences.
void GlobalData::addTokenData(int id, int count)
{
    m_tokenCounts[id] = count;
    events().sigTokenChanged(id, count);
    if (CQMLuaService* const scripts = listeningScripts())
        scripts->executeTokenChanged(id, count);
}

int GlobalData::changeTokenData(int id, int delta)
{
    const auto found = m_tokenCounts.find(id);
    // Taking from a token without an entry fails and creates none; a gain starts it from 0.
    if (found == m_tokenCounts.end() && delta < 1)
        return -1;
    const int64_t before = found == m_tokenCounts.end() ? 0 : found->second;
    // Stops at zero: 5 with -8 gives 0. tryDeductToken therefore compares first, or it would take
    // less than asked and report success.
    const int count = std::max(0, nearestInt(before + delta));
    addTokenData(id, count);
    return count;
}

bool GlobalData::tryDeductToken(int id, int count)
{
    return getTokenData(id) >= count && changeTokenData(id, -count) >= 0;
}

// The kitchen

int GlobalData::addKitchenPower(int power, int64_t recoverTime, bool allowOverflow)
{
    int sum = nearestInt(int64_t{m_kitchenData->getPower()} + power);
    // With a limit of 30, 28 and 5 give 30 unless overflow is allowed.
    if (!allowOverflow)
        sum = std::min(sum, m_configData->getKitchenConfig().getPowerLimit());
    m_kitchenData->setPower(sum, true);
    if (recoverTime > 0)
        m_kitchenData->setLastRecoverTime(recoverTime, false);
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Kitchen,
                                                 "Kitchen power updated. power=%d:last_recover_time=%ld", sum,
                                                 static_cast<long>(m_kitchenData->getLastRecoverTime()));
    events().sigKitchenPowerUpdated();
    return m_kitchenData->getPower();
}

int GlobalData::deductKitchenPower(int power)
{
    const int limit = m_configData->getKitchenConfig().getPowerLimit();
    const int before = m_kitchenData->getPower();
    const int left = nearestInt(int64_t{before} - power);
    m_kitchenData->setPower(left, true);
    // Recovery is timed from the moment the power falls below the limit. With a limit of 30, going
    // from 30 to 25 sets the time; 25 to 20 leaves it, so the wait already done isn't lost.
    if (before >= limit && left < limit)
        m_kitchenData->setLastRecoverTime(static_cast<int64_t>(QMGameStateController::getServerTime()), false);
    // Asked for each time the power ends up below the limit, not just on the first fall.
    if (left < limit)
        controllers()->getKitchenController()->startUpdatePower();
    events().sigKitchenPowerUpdated();
    tell("power_decrease", "all", power);
    events().sigKitchenPowerDeducted(power);
    return m_kitchenData->getPower();
}

bool GlobalData::tryDeductKitchenPower(int power)
{
    return m_kitchenData->getPower() >= power && deductKitchenPower(power) >= 0;
}

int GlobalData::addUtensilToKitchen(int utensilId, int count)
{
    m_kitchenData->addUtensil(utensilId, count);
    events().sigStoreProductChanged(utensilId, currentScene());
    // The answer is the number held after the change, read back from the kitchen data.
    return m_kitchenData->getUtensil(utensilId);
}
