/*
 * Answers touch and inactivity questions with false and records no time or touch.
 */
#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/MainTouchHandler.h"

#include "Engine/Platform/NotBuiltYet.h"

MainTouchHandler* MainTouchHandler::instance()
{
    NOT_BUILT_YET;
    // Null here means that callers must check before adding a touch target through it.
    return nullptr;
}

void MainTouchHandler::addTouchTarget()
{
    NOT_BUILT_YET;
}

bool MainTouchHandler::checkIfLongTimeInactive()
{
    NOT_BUILT_YET;
    return false;
}

bool MainTouchHandler::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

MainTouchHandler::MainTouchHandler()
{
    NOT_BUILT_YET;
}
