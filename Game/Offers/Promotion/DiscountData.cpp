/*
 * Holds one shared set of discounts on currency packs and answers whether a discount runs, how
 * long and how high it is. Two sources compete: the flat first-purchase rate, which wins whenever
 * its flag is set, and the packs in m_infos, which run until m_endTime. The rate queries don't
 * look at the clock, so callers that care about expiry ask isNowDiscounting or hasDiscountExpired
 * as well.
 */
#include "Game/Offers/Promotion/DiscountData.h"

#include "Game/Common/Util/TimeLeft.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
constexpr int coinsOnly = 1;
constexpr int premiumOnly = 2;

bool isPremium(const std::string& kind)
{
    // Just these two spellings match; "Rc" would count as neither premium nor coins.
    return kind == "rc" || kind == "RC";
}

bool isCoins(const std::string& kind)
{
    return kind == "coins" || kind == "Coins";
}
}

DiscountData* DiscountData::sharedInstance()
{
    static Zentik::Lasting<DiscountData> one;
    return one.get();
}

std::vector<int> DiscountData::allKeys() const
{
    std::vector<int> keys;
    for (const auto& [id, info] : m_infos)
        keys.push_back(id);
    return keys;
}

bool DiscountData::queryDiscountInfo(int id, DiscountInfo& info) const
{
    const auto found = m_infos.find(id);
    if (found == m_infos.end())
        return false;
    // The caller's info is overwritten only on success; for an unknown id it keeps its old
    // content.
    info = found->second;
    return true;
}

void DiscountData::clearDiscountInfo()
{
    m_endTime = 0;
    m_leftTime = 0;
    m_infos.clear();
    m_isFirstDiscount = false;
    m_firstDiscountRate = 0;
}

bool DiscountData::hasDiscountExpired()
{
    // The end second itself already counts as expired: with an end of 1000, 999 still runs and
    // 1000 doesn't. An end time of 0 is therefore over.
    return static_cast<uint32_t>(getServerSeconds()) >= m_endTime;
}

bool DiscountData::getDiscountRemainTime(std::string& text)
{
    // Must come before the subtraction, which is unsigned and would wrap to a huge number once the
    // end has passed.
    if (hasDiscountExpired())
        return false;
    text = getClockText(m_endTime - static_cast<uint32_t>(getServerSeconds()));
    return true;
}

bool DiscountData::isNowDiscounting()
{
    // The first-purchase discount has no end time here, so the clock matters only for the normal
    // packs.
    return m_isFirstDiscount || (!m_infos.empty() && !hasDiscountExpired());
}

int DiscountData::getDiscountRate(int type) const
{
    return m_isFirstDiscount ? m_firstDiscountRate : findMaxNormalDiscountRate(type);
}

int DiscountData::findMaxNormalDiscountRate(int type) const
{
    int best = 0;
    // Each type leaves out the other currency, and a pack of neither kind counts for both. With
    // coins at 20 and rc at 30, type 1 gives 20, type 2 gives 30 and type 0 gives 30. Without
    // packs the result is 0.
    for (const auto& [id, info] : m_infos)
        if (!(type == coinsOnly && isPremium(info.kind)) && !(type == premiumOnly && isCoins(info.kind)))
            best = std::max(best, info.discount);
    return best;
}

bool DiscountData::bNoRCDiscount()
{
    // The first-purchase discount covers every pack, so while it is on the answer is false
    // whatever the list holds. Without it, an empty list gives true.
    return !m_isFirstDiscount &&
           std::none_of(m_infos.begin(), m_infos.end(), [](const auto& entry) { return isPremium(entry.second.kind); });
}

bool DiscountData::bNoCoinsDiscount()
{
    return !m_isFirstDiscount &&
           std::none_of(m_infos.begin(), m_infos.end(), [](const auto& entry) { return isCoins(entry.second.kind); });
}
