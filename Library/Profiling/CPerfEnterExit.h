#pragma once

#include "Library/Profiling/CPerfMeter.h"

#include <string>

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
    std::string m_label;
    CPerfMeter m_meter;
};
}
