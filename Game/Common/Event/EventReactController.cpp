/*
 * Keeps no state of its own: whatever event, handler or object is passed in, the methods run the
 * NOT_BUILT_YET macro, and the two that return a value give a constant.
 */
#include "Game/Common/Event/EventReactController.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null on each call, so a caller has to check it before using it.
EventReactController* EventReactController::sharedInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is 0 for each event type and handler, so it can't tell two registrations apart.
int EventReactController::registerHandler(EventType, int)
{
    NOT_BUILT_YET;
    return 0;
}

void EventReactController::unregisterHandler(EventType, int)
{
    NOT_BUILT_YET;
}

void EventReactController::clear()
{
    NOT_BUILT_YET;
}

void EventReactController::mapEditbegan()
{
    NOT_BUILT_YET;
}

void EventReactController::mapEditLayerCreated()
{
    NOT_BUILT_YET;
}

void EventReactController::mapEditEnded()
{
    NOT_BUILT_YET;
}

void EventReactController::mapEditLayerReleased()
{
    NOT_BUILT_YET;
}

void EventReactController::mapObjEdited(int, const std::string&)
{
    NOT_BUILT_YET;
}

void EventReactController::beforeMapExtend()
{
    NOT_BUILT_YET;
}

void EventReactController::afterMapExtend()
{
    NOT_BUILT_YET;
}

void EventReactController::onLandscapeChanged()
{
    NOT_BUILT_YET;
}

void EventReactController::mapStatusChangeToNormal()
{
    NOT_BUILT_YET;
}

EventReactController::EventReactController()
{
    NOT_BUILT_YET;
}

EventReactController::~EventReactController() = default;

void EventReactController::callFunc(EventType)
{
    NOT_BUILT_YET;
}
