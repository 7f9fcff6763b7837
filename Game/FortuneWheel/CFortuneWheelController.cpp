/*
 * Gives the wheel's controller bodies that run the NOT_BUILT_YET marker and use none of their
 * arguments. Where a result is due, a fixed nullptr, 0 or false follows the marker. The methods
 * neither call each other nor share state here, so no order of calls matters between them.
 */
#include "Game/FortuneWheel/CFortuneWheelController.h"

#include "Engine/Platform/NotBuiltYet.h"

CFortuneWheelController::CFortuneWheelController()
{
    NOT_BUILT_YET;
}

CFortuneWheelController::~CFortuneWheelController() = default;

void CFortuneWheelController::clearFortuneWheelData()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::addWheelData(int, const WheelData&)
{
    NOT_BUILT_YET;
}

// Gives null for whatever number is passed, also after addWheelData(), so a caller must check
// before using the pointer.
WheelData* CFortuneWheelController::getWheelData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFortuneWheelController::setAllItems(int)
{
    NOT_BUILT_YET;
}

int CFortuneWheelController::getRewardedTimes() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CFortuneWheelController::getHaveShowClickGuide()
{
    NOT_BUILT_YET;
    return false;
}

void CFortuneWheelController::setHaveShowClickGuide(bool)
{
    NOT_BUILT_YET;
}

// The referenced number is left as the caller set it, so give it a value before the call.
int CFortuneWheelController::buySpinTime(int&)
{
    NOT_BUILT_YET;
    return 0;
}

void CFortuneWheelController::wheelEndMoving()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::fortuneWheelGotReward()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::buySpinTimeSaveAction(int)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::fortuneWheelEndMovingSaveAction(int)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::fortuneWheelGotRewardSaveAction()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::scheduleUpdate()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::updateWheel(float)
{
    NOT_BUILT_YET;
}

// Null even after setWheelInstance(), which doesn't keep its pointer.
FortuneWheel* CFortuneWheelController::getWheelInstance() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFortuneWheelController::setWheelInstance(FortuneWheel*)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::BlinkIfNeed()
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::updateShareBubble(bool)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::shareLuckyWheelReward(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::removeLuckyWheelShare(const char*)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::buyLuckyWheelShare(const char*)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::getLuckyWheelShareReward(const char*)
{
    NOT_BUILT_YET;
}

void CFortuneWheelController::requestLuckyWheelShareData()
{
    NOT_BUILT_YET;
}
