/*
 * Holds the steps of the online gifts, sorted by id, and works out which one is current and how
 * long it has been running. Time isn't counted up: only the start is stored, and the elapsed
 * seconds are the server's time minus that start. Id 0 stands for no step.
 */
#include "Game/Daily/OnlineGifts/COnlineGiftPackageData.h"

#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

void COnlineGiftPackageConfig::setReward(const OnlineReward& reward, int index)
{
    // Other indexes are ignored here, and getReward answers them with an empty reward of count 0.
    if (index == 0 || index == 1)
        m_rewards[static_cast<size_t>(index)] = reward;
}

OnlineReward COnlineGiftPackageConfig::getReward(int index) const
{
    return index == 0 || index == 1 ? m_rewards[static_cast<size_t>(index)] : OnlineReward();
}

void COnlineGiftPackageData::clear()
{
    m_steps.clear();
    m_currentId = 0;
    m_start = 0;
}

void COnlineGiftPackageData::addOnlineGiftPackageConfig(const COnlineGiftPackageConfig& step)
{
    m_steps[step.getId()] = step;
}

// The pointer leads into the map: adding other steps leaves it valid, but clear ends it, and so
// may assigning new data.
COnlineGiftPackageConfig* COnlineGiftPackageData::getOnlineGiftPackageConfigById(int id)
{
    const auto step = m_steps.find(id);
    return step == m_steps.end() ? nullptr : &step->second;
}

void COnlineGiftPackageData::setHasGotReward(int id, bool got)
{
    if (COnlineGiftPackageConfig* const step = getOnlineGiftPackageConfigById(id))
        step->setHasGot(got);
}

bool COnlineGiftPackageData::hasGotLastReward() const
{
    // The map is sorted, so the last step is the one with the highest id, whatever the order of
    // adding.
    return !m_steps.empty() && m_steps.rbegin()->second.getHasGot();
}

int COnlineGiftPackageData::getNextGiftPackageId() const
{
    const auto next =
        std::find_if(m_steps.begin(), m_steps.end(), [](const auto& step) { return !step.second.getHasGot(); });
    if (next != m_steps.end())
        return next->first;
    // With steps 1, 2 and 3 all taken this gives 3 if the last one repeats, otherwise 0. Had 2
    // been left, it would have been returned above.
    return m_lastRepeated && !m_steps.empty() ? m_steps.rbegin()->first : 0;
}

int COnlineGiftPackageData::getTimeElapsed() const
{
    return nearestInt(getServerSeconds() - m_start);
}

bool COnlineGiftPackageData::init(int id, int seconds)
{
    const COnlineGiftPackageConfig* const step = getOnlineGiftPackageConfigById(id);
    // A taken step is refused unless it is the repeating last one with all others taken too. With
    // 1, 2 and 3 taken and repetition on, 3 is accepted and 2 is not.
    if (!step || (step->getHasGot() && !(m_lastRepeated && id == getNextGiftPackageId())))
        return false;
    m_currentId = id;
    m_start = getServerSeconds() - seconds;
    return true;
}

bool COnlineGiftPackageData::init()
{
    m_currentId = getNextGiftPackageId();
    // Makes getTimeElapsed return the whole server time, so the wait counts as over.
    m_start = 0;
    return true;
}

void COnlineGiftPackageData::restart()
{
    m_start = getServerSeconds();
}
