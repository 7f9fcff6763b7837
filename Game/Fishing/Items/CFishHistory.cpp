/*
 * Stores a player's records for a species and rates them through its CFishConfig. The setters of
 * the three records end in tellIfAllStars(), which adds the stars up afresh and calls the scripts
 * when the set is complete. Without a species the stars stay at 0 and nothing is told.
 */
#include "Game/Fishing/Items/CFishHistory.h"

#include "Engine/Platform/Log.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

CFishHistory::CFishHistory(CFishConfig* config) : m_config(config)
{
    if (config)
        m_fishId = config->getId();
    else
        engine::reportAssertion("FishingData", "CFishHistory", __LINE__, "a history without its species");
}

CFishHistory::~CFishHistory() = default;

void CFishHistory::setTotalCaughtCount(int count)
{
    m_totalCaughtCount = count;
    tellIfAllStars();
}

void CFishHistory::setMinTappedCount(int taps)
{
    m_minTappedCount = taps;
    tellIfAllStars();
}

void CFishHistory::setMaxWeight(float weight)
{
    m_maxWeight = weight;
    tellIfAllStars();
}

void CFishHistory::tellIfAllStars() const
{
    constexpr int allStars = 9;
    CQMLuaService* const scripts = getApp()->getLuaService();
    // Nothing remembers that the scripts were told: a later setter call on a full set tells them
    // again.
    if (getAllStarsNum() >= allStars && scripts->getEnabled())
        scripts->executeOnAvatarMileStoneProgress(QMEvent("", "fishing_book_stars", m_fishId));
}

int CFishHistory::getFishLevel() const
{
    if (!m_config)
        return 0;
    if (m_maxWeight <= 0)
        return 1;
    // A record may be heavier than the catalogue knows by now.
    constexpr int highest = 3;
    int level = 1;
    // Finds the level whose maximum holds the record; the next catch may go one higher. With
    // maximums 2, 5 and 9, a record of 3 lies in level 2 and the result is 3.
    while (level < highest && m_maxWeight > m_config->getWeightMaxByLevel(level))
        ++level;
    return std::min(level + 1, highest);
}

int CFishHistory::getAllStarsNum() const
{
    return m_config ? m_config->getCaughtLevel(m_totalCaughtCount) + m_config->getBestCatchLevel(m_minTappedCount) +
                          m_config->getWeightLevel(m_maxWeight)
                    : 0;
}
