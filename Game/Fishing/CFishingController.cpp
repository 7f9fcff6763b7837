#include "Game/Fishing/CFishingController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingController::postFishing()
{
    NOT_BUILT_YET;
}

CFishingController::CFishingController()
{
    m_keyPrefix = "recentlySearchedFishBaitTradeLayerwords_";
}

CFishingController::~CFishingController() = default;

void CFishingController::preFishing()
{
    NOT_BUILT_YET;
}

void CFishingController::changeCurrRod(int)
{
    NOT_BUILT_YET;
}

void CFishingController::changeCurrHook(int)
{
    NOT_BUILT_YET;
}

void CFishingController::startFishing()
{
    NOT_BUILT_YET;
}

void CFishingController::tryCatchFish()
{
    NOT_BUILT_YET;
}

void CFishingController::onFishCaught()
{
    NOT_BUILT_YET;
}

CFish* CFishingController::randomFishByHook(CFishhook*)
{
    NOT_BUILT_YET;
    return nullptr;
}

float CFishingController::randomFishWeight(CFish*)
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishingController::randomFishingReward(CFish*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingController::decreaseFishChance(CFishhook*, int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestStartFishing()
{
    NOT_BUILT_YET;
}

void CFishingController::requestCaughtFish()
{
    NOT_BUILT_YET;
}

void CFishingController::decreaseFishingChance()
{
    NOT_BUILT_YET;
}

void CFishingController::startFishingChanceSchedule()
{
    NOT_BUILT_YET;
}

void CFishingController::endFishingChanceSchedule()
{
    NOT_BUILT_YET;
}

void CFishingController::updateFishingChanceCountDown(float)
{
    NOT_BUILT_YET;
}

void CFishingController::parseFishPool(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CFishingController::updateFishPool(CFishhook*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool CFishingController::checkIfNeedUpdateFishPool(CFishhook*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingController::requestUpdateFishPool(int)
{
    NOT_BUILT_YET;
}
