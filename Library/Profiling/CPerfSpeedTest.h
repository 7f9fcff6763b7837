#pragma once

#include "Library/Profiling/PerfSnapshot.h"

#include <map>
#include <string>

namespace Zentik
{
/// Prints the cost between two labelled points. For developers: the game never uses it.
class CPerfSpeedTest
{
public:
    void begin(const char* label);
    void end(const char* label);

private:
    std::map<std::string, PerfSnapshot> m_begun;
};
}
