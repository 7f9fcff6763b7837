/*
 * Lets scripts raise the map state signal of the event center. The static binding at the end
 * registers the functions under "Game" during static initialization, and a matching call passes
 * its text on as a number.
 */
#include "Game/Common/Event/EventCenterProxy.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Session/Application/GameApplication.h"

void EventCenterProxy(const std::string& event, engine::Array* arguments)
{
    if (event != "onMapStateChanged" || !arguments || arguments->count() != 1)
        return;
    // An argument that isn't a String casts to null, and the call is dropped.
    if (const auto* const state = dynamic_cast<engine::String*>(arguments->objectAtIndex(0)))
        getApp()->getEventCenter()->sigMapStateChanged(state->toInt());
}

static const auto binding = engine::ScriptGlobals("Game")
                                .function("EventCenterProxy", &EventCenterProxy)
                                .function("RegLuaEventHandler", &RegLuaEventHandler)
                                .function("UnregLuaEventHandler", &UnregLuaEventHandler);
