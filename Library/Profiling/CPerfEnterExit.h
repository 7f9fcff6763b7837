#pragma once

#include "Library/Profiling/CPerfMeter.h"

namespace Zentik
{
/// Logs entry, exit and cost of the scope that it lives in.
class CPerfEnterExit
{
public:
    explicit CPerfEnterExit(const char* format, ...) __attribute__((format(printf, 2, 3)));
    ~CPerfEnterExit();
    CPerfEnterExit(const CPerfEnterExit&) = delete;
    CPerfEnterExit& operator=(const CPerfEnterExit&) = delete;

private:
    char m_text[16384]; ///< "[Enter] " or "[Exit]  " and the label, which is cut to fit
    CPerfMeter m_meter;
};
}
