#pragma once

#include "Game/Session/GameState/Loader/QMPerfSpeedBI.h"
#include "Library/Profiling/CPerfMeter.h"
#include "Library/Util/CSingleton.h"

#include <map>
#include <string>

/// Measures named steps of script work, and reports those of a name together when the last of them has ended.
class QMPerfSpeedBIManager : public Zentik::CSingleton<QMPerfSpeedBIManager>
{
public:
    void startRecord(const char* name, const char* step);
    /// Nothing happens for a step that wasn't started.
    void stopRecord(const char* name, const char* step);

private:
    struct Timer
    {
        explicit Timer(const std::string& name) : recorder(name) {}
        QMPerfSpeedBI recorder;
        std::map<std::string, Zentik::CPerfMeter> running; ///< by step
    };
    std::map<std::string, Timer> m_timers;
};
