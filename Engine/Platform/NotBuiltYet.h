#pragma once

/// Marks a function that is declared for its callers and not built yet. Logs the function's name on its first call.
#define NOT_BUILT_YET                                                                                                  \
    do                                                                                                                 \
    {                                                                                                                  \
        static const bool logged = (engine::logNotBuiltYet(__PRETTY_FUNCTION__), true);                                \
        static_cast<void>(logged);                                                                                     \
    } while (false)

namespace engine
{
void logNotBuiltYet(const char* function);
}
