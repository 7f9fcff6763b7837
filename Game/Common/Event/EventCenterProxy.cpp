#include "Game/Common/Event/EventCenterProxy.h"

#include "Engine/Platform/NotBuiltYet.h"

void EventCenterProxy(const std::string&, engine::Array*)
{
    NOT_BUILT_YET;
}
