/*
 * Asks the events' Lua script how far running events change harvests, costs and durations, and
 * starts or stops the circus on the map. The queries go through ask, which needs both Lua and the
 * custom_activity feature and otherwise gives -1; askForCount and askForFactor turn that into a
 * neutral 1. Nothing is cached here, so an answer may differ from one call to the next.
 */
#include "Game/Daily/Activities/ActivityUtil.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/Building/Circus.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

namespace
{
constexpr int circusItem = 650005;

/// What the events' script says, -1 without an answer.
float ask(const char* function)
{
    constexpr const char* feature = "custom_activity";
    constexpr float noAnswer = -1;
    // Lua can be off or the feature absent, and then the script isn't touched.
    if (!getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature(feature))
        return noAnswer;
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(std::string(feature) + "/controller.lua", function, results, 1);
    return results.empty() ? noAnswer : CLuaHelper::getFloatValue(results.front(), noAnswer);
}

/// At least one: a smaller factor would take what the player has harvested.
int askForCount(const char* function)
{
    const float answer = ask(function);
    // The cast drops the fraction before the minimum applies: 2.9 gives 2, 0.5 becomes 0 and then
    // 1, and -1 gives 1.
    return answer > 0 ? std::max(1, static_cast<int>(answer)) : 1;
}

// Unlike a count, a factor may be 0 or a fraction: 0.5 stays 0.5, while -1 becomes 1.
float askForFactor(const char* function)
{
    const float answer = ask(function);
    return answer >= 0 ? answer : 1;
}

Circus* getCircus()
{
    return dynamic_cast<Circus*>(CGameMapHelper::getArea(circusItem));
}
}

void ActivityUtil::checkActivityHUDIconStatus()
{
    ask("checkActivityHUDIconStatus");
}

bool ActivityUtil::hasActivityProcessing()
{
    // No answer is -1 and so counts as no running event.
    return static_cast<int>(ask("hasActivityProcessing")) == 1;
}

int ActivityUtil::getCropsHarvestFactor()
{
    return askForCount("getCropsHarvestFactor");
}

int ActivityUtil::getTreeHarvestFactor()
{
    return askForCount("getTreeHarvestFactor");
}

int ActivityUtil::getFishingResultFactor()
{
    return askForCount("getFishingResultFactor");
}

int ActivityUtil::getMasteryPointFactor()
{
    return askForCount("getMasteryPointFactor");
}

float ActivityUtil::getAnimalMachineCostTimeFactor()
{
    return askForFactor("getAnimalMachineCostTimeFactor");
}

float ActivityUtil::getAnimalMachineCostOpFactor()
{
    return askForFactor("getAnimalMachineCostOpFactor");
}

float ActivityUtil::getSeafoodHouseBonusRate()
{
    return askForFactor("getSeafoodHouseBonusRate");
}

float ActivityUtil::getZeppelinCostTimeFactor()
{
    return askForFactor("getZeppelinCostTimeFactor");
}

float ActivityUtil::getFlowersInGardenCostTimeFactor()
{
    return askForFactor("getFlowersInGardenCostTimeFactor");
}

float ActivityUtil::getMoveToBarFactor(const char* kind)
{
    // Null is replaced first because a string_view can't be built from it. Kinds other than trees
    // and seeds get 1 without asking the script.
    const std::string_view type = kind ? kind : "";
    if (type == "trees")
        return static_cast<float>(getTreeHarvestFactor());
    return type == "seeds" ? static_cast<float>(getCropsHarvestFactor()) : 1;
}

float ActivityUtil::getActivityOpCostFactor(const char* kind)
{
    const std::string_view type = kind ? kind : "";
    return type == "animals" || type == "gear" ? getAnimalMachineCostOpFactor() : 1;
}

void ActivityUtil::circusRunAnimation()
{
    if (Circus* const circus = getCircus())
        circus->startAction();
}

void ActivityUtil::circusStopAnimation()
{
    if (Circus* const circus = getCircus())
        circus->stopAction();
}
