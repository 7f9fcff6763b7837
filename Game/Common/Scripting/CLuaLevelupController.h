#pragma once

#include "Library/Util/Lasting.h"

#include <map>

/// Levels up an object by the rules of a script.
class CLuaLevelupController
{
private:
    static inline constinit Zentik::Lasting<std::map<int, CLuaLevelupController*>> m_sControllerMap;
};
