#pragma once

#include "Library/Files/CCacheable.h"

namespace Zentik
{
/// Finds and runs script files, and keeps the scripts' handlers. The cache folder holds downloaded scripts.
class CLuaService : public CCacheable
{
public:
    /// Loads a script file once, so that its functions exist.
    virtual bool requireScript(const char* script);
};
}
