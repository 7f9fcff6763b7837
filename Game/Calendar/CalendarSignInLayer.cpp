/*
 * Definitions for the sign-in window that hosts the reward tabs. A tab is named by a CDLayerMode
 * value, which create, tryShowLayer and showLayer take, while showNextLayer takes none. Bodies run
 * the NOT_BUILT_YET macro, then return null or false where a result is due.
 */
#include "Game/Calendar/CalendarSignInLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result can be null, so it has to be tested before the window is shown.
CalendarSignInLayer* CalendarSignInLayer::create(CDLayerMode)
{
    NOT_BUILT_YET;
    return nullptr;
}

CalendarSignInLayer::~CalendarSignInLayer() = default;

bool CalendarSignInLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CalendarSignInLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::onExit()
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::close()
{
    NOT_BUILT_YET;
}

bool CalendarSignInLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// Answers separately from respondToBackBtn: neither of the two calls the other.
bool CalendarSignInLayer::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

void CalendarSignInLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::tryShowLayer(CDLayerMode)
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::showLayer(CDLayerMode)
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::showNextLayer()
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::refreshCloseButton()
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::setCloseButtonEnabled(bool)
{
    NOT_BUILT_YET;
}

// The animation is chosen by name, the same kind of key that completedAnimationSequenceNamed
// receives.
void CalendarSignInLayer::playAnim(const char*)
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CalendarSignInLayer::onDailyBonusRequestFinished(bool)
{
    NOT_BUILT_YET;
}
