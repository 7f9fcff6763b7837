/*
 * Takes a float's prices from the catalogue and asks the net fishing scripts, by the float's id,
 * for everything about boosts.
 */
#include "Game/Fishing/Items/CFishFloat.h"

#include "Game/Fishing/NetFishingScript.h"
#include "Game/Goods/Shop/PayMethod.h"

#include <cstdlib>

int CFishFloat::getCostBait() const
{
    return getIntValue("fish_cost_bait");
}

int CFishFloat::getCostTC() const
{
    return getTicketsToPay(getIntValue("fish_cost_TC"));
}

int CFishFloat::getBoostBaitCost()
{
    return netFishing::askForNumber("getNetFishBoostBait", {getId()});
}

void CFishFloat::getBoostAdditional(int& itemId, int& count)
{
    const CLuaHelper::Values answers = netFishing::ask("getNetFishBoostAdditional", {getId()}, 2);
    // An answer that lacks one of the two values counts as none, so item and count are never half
    // filled.
    const bool isWhole = answers.size() >= 2;
    itemId = isWhole ? CLuaHelper::getIntValue(answers[0]) : 0;
    count = isWhole ? CLuaHelper::getIntValue(answers[1]) : 0;
}

std::vector<int> CFishFloat::getFishIds()
{
    const CLuaHelper::Values answers = netFishing::ask("getNetFishBoostFishes", {getId()});
    std::vector<int> ids;
    // The first answer holds the whole list of ids; no answer gives an empty vector.
    if (!answers.empty())
        for (const std::string& id : CLuaHelper::getTexts(answers.front()))
            ids.push_back(std::atoi(id.c_str()));
    return ids;
}

bool CFishFloat::canBoost()
{
    return netFishing::isTrue("getCanNetFishBoost", {getId()});
}
