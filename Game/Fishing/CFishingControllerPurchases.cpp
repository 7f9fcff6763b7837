#include "Game/Fishing/CFishingController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Util/QMUtils.h"

bool CFishingController::buyRod(int)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingController::requestBuyRod(int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestBuyNet(int)
{
    NOT_BUILT_YET;
}

void CFishingController::buyChance()
{
    NOT_BUILT_YET;
}

void CFishingController::requestBuyChance()
{
    NOT_BUILT_YET;
}

void CFishingController::getAchievementReward(int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestGetAchievementReward(int)
{
    NOT_BUILT_YET;
}

void CFishingController::getFishingReward(QMUtils::StoreItemType, int, int)
{
    NOT_BUILT_YET;
}

void CFishingController::playSoundEffect(const char*)
{
    NOT_BUILT_YET;
}

bool CFishingController::isThereLocalizableFishWordRes()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingController::loadFishWordRes()
{
    NOT_BUILT_YET;
}

void CFishingController::unloadFishWordRes()
{
    NOT_BUILT_YET;
}

void CFishingController::showMarineLabUI()
{
    NOT_BUILT_YET;
}

void CFishingController::showMarineLabSkillIntroLayer(const char*)
{
    NOT_BUILT_YET;
}
