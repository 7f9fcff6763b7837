#pragma once

#include "Library/Profiling/PerfSnapshot.h"

namespace Zentik
{
/// Logs what has passed since the last and since the first trace.
class CPerfTrace
{
public:
    static CPerfTrace* getInstance();

    CPerfTrace();
    void trace(const char* label);

private:
    PerfSnapshot m_first;
    PerfSnapshot m_last;
};
}
