/*
 * Reads reward amounts from named values and pays them out. Items are kept as text, which
 * getItems() parses on its first call into a map that later calls return unchanged. For paying,
 * addRewards() starts a chain at the first entry of the kind table, and its nodes read the amounts
 * back from this object.
 */
#include "Game/Progress/Stories/Reward/RewardsData.h"

#include "Game/Common/RewardKind.h"
#include "Game/Progress/Stories/Reward/RewardChainNodes.h"
#include "Library/Util/Text.h"

#include <cstdlib>
#include <cstring>
#include <string_view>
#include <vector>

int RewardsData::getAmount(const RewardKind& kind) const
{
    int amount = getIntValue(kind.name);
    // The other names are fallbacks, not addends: once an amount above 0 is found, the rest are
    // not read.
    for (const char* const name : kind.otherNames)
        if (amount <= 0 && name)
            amount = getIntValue(name);
    return amount;
}

bool RewardsData::getWillShare() const
{
    const std::string_view share = getStringValue("will_share");
    // A missing value means yes. "1" gives yes too, while "0", "okay" and text without a leading
    // number give no.
    return share.empty() || (share != "okay" && std::atoi(share.data()) > 0);
}

const std::map<int, int>& RewardsData::getItems()
{
    if (m_items)
        return *m_items;
    m_items = std::make_unique<std::map<int, int>>();
    const char* const text = getStringValue("items");
    std::vector<std::string> pieces;
    // One comma anywhere makes commas the separator, otherwise semicolons are: "12:3;15:1" becomes
    // 12 with 3 and 15 with 1.
    Zentik::stringSplit(text, std::strchr(text, ',') ? "," : ";", pieces);
    for (const std::string& piece : pieces)
    {
        int id = 0;
        int count = 0;
        if (parseItems(piece.c_str(), id, count))
            m_items->emplace(id, count);
    }
    return *m_items;
}

int RewardsData::getItemsId(int& id, int& count) const
{
    id = 0;
    count = 0;
    parseItems(getStringValue("items"), id, count);
    return count;
}

void RewardsData::addRewards()
{
    engine::Ref<CRewarNode>::adopt(new CRewarNode(getRewardKinds().data(), this, RewardUpdateTypeCredit))->update();
}

bool parseItems(const char* text, int& id, int& count)
{
    const char* const colon = text ? std::strchr(text, ':') : nullptr;
    if (!colon)
        return false;
    // atoi() stops at the colon, so "12:3" gives id 12 and count 3.
    id = std::atoi(text);
    count = std::atoi(colon + 1);
    return id > 0 && count > 0;
}

void getAllRewardFromData(RewardsData* rewards, std::map<std::string, int>& out)
{
    if (!rewards)
        return;
    for (const RewardKind& kind : getRewardKinds())
        if (const int amount = kind.isReward() ? rewards->getAmount(kind) : 0; amount > 0)
            out[kind.name] = amount;
    for (const auto& [id, count] : rewards->getItems())
        out[std::to_string(id)] = count;
}
