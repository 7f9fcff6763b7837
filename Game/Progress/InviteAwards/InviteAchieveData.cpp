/*
 * Works out how far an invite achievement has come from its phases, the collected count and the
 * rewards phase. Ordinary achievements walk through their phases and end; those of type "user"
 * repeat the first phase in rounds and never complete. The type therefore has to be set before
 * setCurrentPhase is called, and nearly every calculation here branches on it.
 */
#include "Game/Progress/InviteAwards/InviteAchieveData.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

namespace
{
const char* getTextWithInt(const std::string& key, int number)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key.c_str(), number);
}
}

void InviteAchieveData::setType(const std::string& type)
{
    m_type = type;
    // Rounds count from 1: the first one isn't complete before its whole number of friends has come.
    if (isRepeated())
        m_state.setRewardsPhase(std::max(1, m_state.getRewardsPhase()));
}

void InviteAchieveData::addAchievePhase(InviteAchievePhase* phase)
{
    if (phase)
        m_phases.emplace_back(phase);
}

// Its phases

InviteAchievePhase* InviteAchieveData::getPhaseAt(int index) const
{
    // Any round number leads to the one phase that is repeated.
    if (isRepeated())
        index = 0;
    return index >= 0 && index < getPhaseCount() ? m_phases[static_cast<size_t>(index)].get() : nullptr;
}

InviteAchievePhase* InviteAchieveData::getCurrentPhase() const
{
    return getPhaseAt(m_state.getCurrPhase());
}

InviteAchievePhase* InviteAchieveData::getRewardPhase() const
{
    return getPhaseAt(m_state.getRewardsPhase());
}

void InviteAchieveData::setCurrentPhase(int collected)
{
    if (!isRepeated())
    {
        // Finds the first phase still out of reach; its index is the number of phases reached.
        // With totals 1, 3, 5 and 3 collected that is 2. The totals must ascend for this to hold.
        const auto open = std::find_if(m_phases.begin(), m_phases.end(),
                                       [collected](const auto& phase) { return phase->getTotal() > collected; });
        m_state.setCurrPhase(static_cast<int>(open - m_phases.begin()));
    }
    else if (const InviteAchievePhase* const round = getPhaseAt(0))
    {
        // Whole rounds: 12 collected at 5 per round gives 2. A total of 0 would otherwise divide
        // by zero.
        m_state.setCurrPhase(round->getTotal() ? collected / round->getTotal() : 0);
    }
}

bool InviteAchieveData::isCompleted() const
{
    // Without any phases this is true at once, as 0 claimed equals 0 phases; getProgress still
    // gives 0 then.
    return !isRepeated() && m_state.getRewardsPhase() >= getPhaseCount();
}

bool InviteAchieveData::isRewarding() const
{
    if (!isRepeated())
        return m_state.getRewardsPhase() < m_state.getCurrPhase();
    const InviteAchievePhase* const round = getPhaseAt(0);
    // The rewards phase is the round to claim next, hence "<=". At 5 per round and 10 collected,
    // round 2 can be claimed; afterwards 3 is more than 2 and the claim ends.
    return round && round->getTotal() > 0 && m_state.getRewardsPhase() <= m_state.getCollected() / round->getTotal();
}

int InviteAchieveData::getPreRewardPhaseTotal() const
{
    // The total of the last claimed phase, where the next one starts to count. Totals 1, 3, 5 with
    // 2 claimed give 3.
    const int claimed = std::min(m_state.getRewardsPhase(), getPhaseCount());
    return claimed >= 1 ? m_phases[static_cast<size_t>(claimed) - 1]->getTotal() : 0;
}

// As it is shown

float InviteAchieveData::getProgress() const
{
    const InviteAchievePhase* const phase = getRewardPhase();
    const int collected = m_state.getCollected();
    if (isRepeated())
        return phase && phase->getTotal() > 0
                   ? static_cast<float>(collected % phase->getTotal()) / static_cast<float>(phase->getTotal())
                   : 0.f;
    if (!phase)
        return !m_phases.empty() && isCompleted() ? 1.f : 0.f;
    if (collected >= phase->getTotal())
        return 1;
    const int start = getPreRewardPhaseTotal();
    if (start >= collected || start == phase->getTotal())
        return 0;
    // Measured from the last claimed total, not from 0. With totals 1, 3, 5, two claimed and 4
    // collected, it is (4 - 3) / (5 - 3) = 0.5.
    return static_cast<float>(collected - start) / static_cast<float>(phase->getTotal() - start);
}

void InviteAchieveData::getProgressStr(std::string& text) const
{
    const InviteAchievePhase* const phase = getRewardPhase();
    if (!phase)
        return;
    const int total = phase->getTotal();
    const int collected = isRepeated() && total ? m_state.getCollected() % total : m_state.getCollected();
    text = std::to_string(collected) + '/' + std::to_string(total);
}

/// The one to claim; of a completed achievement the last one.
int InviteAchieveData::getShownPhase() const
{
    // With 3 phases all claimed, index 3 is pulled back to 2. Without phases, -1 is raised to 0,
    // for which getPhaseAt gives null.
    return std::max(0, std::min(m_state.getRewardsPhase(), getPhaseCount() - 1));
}

std::string InviteAchieveData::getTitle() const
{
    return getTextWithInt(m_title, getShownPhase() + 1);
}

std::string InviteAchieveData::getDescription() const
{
    const InviteAchievePhase* const phase = getPhaseAt(getShownPhase());
    if (!phase)
        return "";
    if (isRepeated())
        return getTextWithInt(m_description, phase->getTotal());
    const std::string total = std::to_string(phase->getTotal());
    const std::string value = std::to_string(m_typeValue);
    // A "map" text is filled with three values, the type value going in twice.
    return m_type == "map" ? Zentik::getFilledText(m_description.c_str(), {total, value, value})
                           : Zentik::getFilledText(m_description.c_str(), {total, value});
}
