/*
 * Holds an achievement's count and phases, and works out what the player sees of them. The state
 * keeps two positions: how many phases were reached and how many were claimed. New counts move the
 * first through reachNextPhase, which tells the controller; the shown phase, progress and texts
 * follow the second, so a reached phase stays on display until its reward is claimed.
 */
#include "Game/Progress/Awards/CAchievementData.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>

namespace
{
// Map sizes are counted in tiles but shown in expansions: the first map of 48 tiles appears as 12,
// and 52 tiles as 13.
constexpr int tilesPerExpansion = 4;
constexpr int firstMapSize = 48; ///< tiles per side of a farm that never grew
constexpr int secondsPerMinute = 60;
constexpr int largestShownTotal = 9999; ///< beyond it, the player sees percent

const char* getTextWithInt(const std::string& key, int number)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key.c_str(), number);
}

/// The farm's size is the count, which grows by four tiles with each expansion.
bool isAboutExpansion(const CAchievementData& achievement)
{
    return achievement.getType() == "collect" && achievement.getFilter() == "expansion";
}

/// Counts seconds, and shows minutes.
bool isAboutTransferTime(const CAchievementData& achievement)
{
    return achievement.getAction() == "getFromTransferQueue" && achievement.getFilter() == "transfer_time";
}

void showHint()
{
    // Without a HUD on screen the hint is simply left out.
    if (HUDLayer* const hud = hudOnScreen())
        hud->showAchievementTipBtn(true);
}
}

void CAchievementPhase::setRewardsData(RewardsData* rewards)
{
    // Null keeps the rewards set earlier.
    if (rewards)
        m_rewards = rewards;
}

void CAchievementState::addCollectedItem(int id)
{
    // The count rises only together with the list, so an id that comes twice is counted once.
    if (std::find(m_collectedItems.begin(), m_collectedItems.end(), id) != m_collectedItems.end())
        return;
    m_collectedItems.push_back(id);
    ++m_collected;
}

CAchievementData::CAchievementData(int id) : m_id(id) {}

void CAchievementData::addAchievePhase(CAchievementPhase* phase)
{
    if (phase)
        m_phases.emplace_back(phase);
}

// Its phases

int CAchievementData::getPhaseCount() const
{
    return static_cast<int>(m_phases.size());
}

CAchievementPhase* CAchievementData::getPhaseByIndex(int index) const
{
    // Indexes start at 1. Zero and anything past the last phase give null, which the callers use
    // as "no such phase".
    return index >= 1 && index <= getPhaseCount() ? m_phases[static_cast<size_t>(index) - 1].get() : nullptr;
}

CAchievementPhase* CAchievementData::getCurrentPhase() const
{
    // The state holds the number of phases reached, so the next one to reach is one further; null
    // once all are reached.
    return getPhaseByIndex(m_state.getCurrPhase() + 1);
}

CAchievementPhase* CAchievementData::getRewardPhase() const
{
    return getPhaseByIndex(m_state.getRewardsPhase() + 1);
}

CAchievementPhase* CAchievementData::getLastPhase() const
{
    return getPhaseByIndex(getPhaseCount());
}

/// The one to claim; of a completed achievement the last one. From 1.
int CAchievementData::getShownPhase() const
{
    // With three phases, all claimed, this gives min(3, 2) + 1 = 3. Without phases it gives 1, for
    // which getPhaseByIndex returns null.
    return std::max(0, std::min(m_state.getRewardsPhase(), getPhaseCount() - 1)) + 1;
}

// What the player has reached

bool CAchievementData::isCompleted() const
{
    // Goes by claimed phases: an achievement whose last phase is reached but not claimed is still
    // open. One without phases is completed from the start.
    return m_state.getRewardsPhase() >= getPhaseCount();
}

bool CAchievementData::isUnlocked() const
{
    return GlobalData::instance()->getPlayerData()->getLevel() >= m_displayLevel;
}

bool CAchievementData::isRewarding() const
{
    return m_state.getRewardsPhase() < m_state.getCurrPhase();
}

bool CAchievementData::checkPhaseProgressed() const
{
    const CAchievementPhase* const phase = getCurrentPhase();
    // Compares the count as it is shown, so totals for transfer time are in minutes.
    return phase && getCollected() >= phase->getTotal();
}

/// Counts one phase as reached, if it is.
bool CAchievementData::reachNextPhase()
{
    if (!checkPhaseProgressed())
        return false;
    const int phase = m_state.getCurrPhase() + 1;
    // The phase is stored before the controller hears of it, because that may raise another event
    // for this achievement, which must not count the same phase again.
    m_state.setCurrPhase(phase);
    controllers()->getAchievementController()->achievementProgressed(m_id, phase);
    return true;
}

bool CAchievementData::checkAchievementData()
{
    if (m_phases.empty() || getCollected() < 0)
        return false;
    // A loaded count may have passed several totals: with totals of 10, 20 and 50, a count of 25
    // reports phases 1 and 2.
    while (reachNextPhase())
        ;
    CLuaHelper::Values results;
    // Only a script that answers with false makes this false. The number of results is tested
    // first, as front() needs one to be there.
    return CLuaHelper::dispatch("more_activities/controller.lua", "more_activities_achievement_dispatch",
                                "isStageReady", {m_activity}, results, 1) != 1 ||
           CLuaHelper::getBoolValue(results.front(), true);
}

void CAchievementData::addCollected(int count)
{
    // The count's meaning depends on the achievement. For expansions and plots it is ignored and
    // the present size or number of tiles is read instead; for machine_3star_num it is the id of a
    // machine, counted once if that is at its highest level; otherwise it is added.
    if (isAboutExpansion(*this))
        m_state.setCollected(static_cast<int>(GlobalData::instance()->getCurrentMapSize().width));
    else if (m_filter == "plot_num" && m_action == "sf_expand")
        m_state.setCollected(controllers()->getMapTileController(-1)->getUnlockTileCountTotally());
    else if (m_filter != "machine_3star_num" || m_action != "collect_product")
        m_state.setCollected(nearestInt(int64_t{m_state.getCollected()} + count));
    else if (GlobalData::instance()->getPlayerData()->isMaxLevelMachine(count))
        m_state.addCollectedItem(count);
    // Moves on by one phase at most, however large the count; checkAchievementData goes through
    // all.
    if (reachNextPhase())
        showHint();
}

void CAchievementData::addCollectedItem(int id)
{
    m_state.addCollectedItem(id);
    if (reachNextPhase())
        showHint();
}

void CAchievementData::setCollected(int count)
{
    // The count can only rise here, so a late or repeated total changes nothing.
    if (count <= m_state.getCollected())
        return;
    m_state.setCollected(count);
    reachNextPhase();
}

// As it is shown

int CAchievementData::getCollected() const
{
    // Whole minutes only: 119 seconds give 1.
    return isAboutTransferTime(*this) ? m_state.getCollected() / secondsPerMinute : m_state.getCollected();
}

int CAchievementData::getPreRewardPhaseTotal() const
{
    // The total of the last claimed phase is where the current bar starts. Before any claim it
    // starts at 0, or at the first map size for expansions, which would otherwise look well
    // advanced on a new farm.
    const CAchievementPhase* const claimed = getPhaseByIndex(std::min(m_state.getRewardsPhase(), getPhaseCount()));
    if (claimed)
        return claimed->getTotal();
    return isAboutExpansion(*this) ? firstMapSize : 0;
}

float CAchievementData::getProgress() const
{
    if (isCompleted())
        return 1;
    const CAchievementPhase* const phase = getRewardPhase();
    if (!phase)
        return 0;
    const int collected = getCollected();
    const int start = getPreRewardPhaseTotal();
    if (collected >= phase->getTotal())
        return 1;
    if (start >= collected || start == phase->getTotal())
        return 0;
    // With 20 claimed before, a total of 50 and 35 collected, this is 15 / 30, or one half.
    return static_cast<float>(collected - start) / static_cast<float>(phase->getTotal() - start);
}

bool CAchievementData::getTotalAndCollected(int& total, int& collected) const
{
    const bool completed = isCompleted();
    const CAchievementPhase* const phase = completed ? getLastPhase() : getRewardPhase();
    // Both numbers are -1 if there is no phase, which getProgressStr turns into empty texts.
    total = phase ? phase->getTotal() : -1;
    collected = phase ? getCollected() : -1;
    if (phase && isAboutExpansion(*this))
    {
        total /= tilesPerExpansion;
        collected /= tilesPerExpansion;
    }
    // Hides what was collected beyond the last total.
    if (completed)
        collected = total;
    return completed;
}

void CAchievementData::getProgressStr(std::string& first, std::string& second) const
{
    int total = 0;
    int collected = 0;
    getTotalAndCollected(total, collected);
    first.clear();
    second.clear();
    if (total > largestShownTotal)
    {
        // 5000 of 20000 gives "25%", with the first text left empty. The 64-bit product cannot
        // overflow, and the result stops at 100.
        second = std::to_string(std::min<int64_t>(int64_t{100} * collected / total, 100)) + '%';
    }
    else if (total >= 0)
    {
        first = std::to_string(collected);
        second = '/' + std::to_string(total);
    }
}

std::string CAchievementData::getTitle() const
{
    return getTextWithInt(m_title, getShownPhase());
}

std::string CAchievementData::getDescription() const
{
    const CAchievementPhase* const phase = getPhaseByIndex(getShownPhase());
    if (!phase)
        return "";
    const int total = phase->getTotal();
    if (isAboutExpansion(*this))
    {
        // A total of 56 tiles becomes "14 x 14".
        const std::string side = std::to_string(total / tilesPerExpansion);
        return getApp()->getLocalizationManager()->getStringWithString(m_description.c_str(),
                                                                       (side + " x " + side).c_str());
    }
    // The filter holds the skill's id here, from which its name is looked up for the text.
    if (m_type == "skill" && m_action == "castSkill")
        return Zentik::getFilledText(
            m_description.c_str(),
            {SkillManager::sharedInstance()->getSkillNameById(std::atoi(m_filter.c_str())), std::to_string(total)});
    return getTextWithInt(m_description, total);
}

std::string CAchievementData::getTips() const
{
    int total = 0;
    int collected = 0;
    getTotalAndCollected(total, collected);
    // Larger totals are shown as percent elsewhere, so the tips add the exact numbers.
    if (total <= largestShownTotal)
        return m_tips;
    const std::string numbers = std::to_string(collected) + '/' + std::to_string(total);
    return m_tips + '\n' +
           getApp()->getLocalizationManager()->getStringWithString("achieve_tips_completed", numbers.c_str());
}
