/*
 * Holds the tip and label functions for upgrade conditions: two are members of the panel and
 * upgradeEventLabel() is a free function. Their bodies are the NOT_BUILT_YET marker, with an empty
 * value where a result is due.
 */
#include "Game/MapObject/Upgrade/IncompleteLevelUpUI.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/Upgrade/UpgradeTips.h"

std::string upgradeEventLabel(const UpgradeCond&)
{
    NOT_BUILT_YET;
    return {};
}

void IncompleteLevelUpUI::refreshUpgradeMaterialIcon(const UpgradeCond&, IconNode*, AreaData*)
{
    NOT_BUILT_YET;
}

UpgradeTips IncompleteLevelUpUI::getCondTips(const UpgradeCond&, int)
{
    NOT_BUILT_YET;
    // The braces build an UpgradeTips from nothing, so the result doesn't reflect the condition.
    return {};
}
