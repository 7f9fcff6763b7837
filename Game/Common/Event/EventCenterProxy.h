#pragma once

#include <string>

namespace engine
{
class Array;
}

/// For scripts: "onMapStateChanged", with the state as the only text, asks for a state of the map.
void EventCenterProxy(const std::string& event, engine::Array* arguments);
inline void RegLuaEventHandler(const std::string&, int) {}
inline void UnregLuaEventHandler(const std::string&, int) {}
