/*
 * Keeps script handles in one set per map event and runs them when the farm reports that event.
 * Handles come in through registerHandler and leave through unregisterHandler or clear, which also
 * release them in the script engine. The notices end in callFunc, some after a check for the home
 * farm or for the kind of object. The edit notices also keep the edit mode flag up to date before
 * the scripts run. The binding at the end opens registration and some of the notices to scripts.
 */
#include "Game/Farm/Map/EventReactController.h"

#include "Engine/Script/ScriptClass.h"
#include "Engine/Script/ScriptEngine.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace
{
/// Special objects that change the landscape as roads do.
constexpr int landscapeItems[] = {30132, 40003, 650010, 650011};

void letGo(int handler)
{
    if (engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent())
        scripts->removeScriptHandler(handler);
}
}

EventReactController* EventReactController::sharedInstance()
{
    // Made at the first call, which is also when the object starts to listen for landscape
    // changes.
    static EventReactController instance;
    return &instance;
}

EventReactController::EventReactController()
{
    getApp()->getEventCenter()->sigLandscapeChanged.connect(this, &EventReactController::onLandscapeChanged);
}

EventReactController::~EventReactController() = default;

int EventReactController::registerHandler(EventType event, int handler)
{
    // Zero and negative handles aren't stored, yet the caller gets them back all the same. The set
    // holds a handle once, even if it is registered twice for the same event.
    if (handler > 0)
        m_handlers[event].insert(handler);
    return handler;
}

void EventReactController::unregisterHandler(EventType event, int handler)
{
    m_handlers[event].erase(handler);
    letGo(handler);
}

void EventReactController::clear()
{
    m_isMapEditMode = false;
    // The member is emptied before the handles are released, so a released handle can't be found
    // in it.
    for (const auto& [event, handlers] : std::exchange(m_handlers, {}))
        std::for_each(handlers.begin(), handlers.end(), letGo);
}

/// A script may register and unregister meanwhile.
void EventReactController::callFunc(EventType event)
{
    // A copy, because a handler that registers or unregisters would change the set under a running
    // loop.
    const std::set<int> handlers = m_handlers[event];
    for (const int handler : handlers)
    {
        engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
        // The live set is asked again, so a handle that an earlier handler unregistered in this
        // round isn't run after its release. One that is registered meanwhile waits for the next
        // event.
        if (scripts && scripts->getScriptType() == engine::ScriptEngine::lua && m_handlers[event].contains(handler))
            scripts->executeEvent(handler, "");
    }
}

void EventReactController::mapEditbegan()
{
    if (!isOnHomeFarm())
        return;
    m_isMapEditMode = true;
    callFunc(EventTypeMapEditBegan);
}

void EventReactController::mapEditLayerCreated()
{
    if (!isOnHomeFarm())
        return;
    m_isMapEditMode = true;
    callFunc(EventTypeMapEditLayerCreated);
}

void EventReactController::mapEditEnded()
{
    if (!isOnHomeFarm())
        return;
    m_isMapEditMode = false;
    // Listeners to the signal hear of the edit before the scripts do, and both find the edit mode
    // already off.
    getApp()->getEventCenter()->sigMapObjEdited(0, "");
    callFunc(EventTypeMapEditEnded);
}

void EventReactController::mapEditLayerReleased()
{
    if (!isOnHomeFarm())
        return;
    m_isMapEditMode = false;
    callFunc(EventTypeMapEditLayerReleased);
}

void EventReactController::mapObjEdited(int itemId, const std::string& action)
{
    // Moves into and out of the warehouse count for whatever item it is. With another action, item
    // 30132 still passes as a landscape item, while an ordinary id passes only if the road
    // controller knows it as road or pond.
    const bool isMoved = action == "plugWarehouseMoveIn" || action == "plugWarehouseMoveOut";
    const bool isSpecial =
        std::find(std::begin(landscapeItems), std::end(landscapeItems), itemId) != std::end(landscapeItems);
    RoadController* const roads = RoadController::sharedInstance();
    if (!isMoved && !isSpecial && !roads->isRoadsObjectItemId(itemId) && !roads->isPondObjectItemId(itemId))
        return;
    getApp()->getEventCenter()->sigMapObjEdited(0, "");
    callFunc(EventTypeMapObjEdited);
}

void EventReactController::beforeMapExtend()
{
    callFunc(EventTypeBeforeMapExtend);
}

void EventReactController::afterMapExtend()
{
    callFunc(EventTypeAfterMapExtend);
}

void EventReactController::onLandscapeChanged()
{
    callFunc(EventTypeLandscapeChanged);
}

void EventReactController::mapStatusChangeToNormal()
{
    callFunc(EventTypeMapStatusNormal);
}

static const auto binding = engine::ScriptClass<EventReactController>("Game", "EventReactController")
                                .function("sharedInstance", &EventReactController::sharedInstance)
                                .method("registerHandler", &EventReactController::registerHandler)
                                .method("unregisterHandler", &EventReactController::unregisterHandler)
                                .method("mapObjEdited", &EventReactController::mapObjEdited)
                                .method("isMapEditMode", &EventReactController::isMapEditMode)
                                .method("mapEditbegan", &EventReactController::mapEditbegan)
                                .method("mapEditEnded", &EventReactController::mapEditEnded);
