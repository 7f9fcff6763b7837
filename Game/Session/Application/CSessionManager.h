#pragma once

#include "Library/Profiling/CPerfMeter.h"

#include <cstdint>
#include <string>

/// Measures how long the player plays, and names each session for the server.
class CSessionManager
{
public:
    /// Once in a second of the server's time.
    void startSession();
    /// Tells the server's statistics, once for each start.
    void endSession();
    /// The session that was started last. Empty before the first.
    const std::string& getSessionId() const { return m_sessionId; }

    /// Keeps the length so far on the device, should the game end without notice.
    void sessionRecord();
    void sessionClear();
    /// Seconds.
    int getRecord() const;

    /// What identifies the device, else random characters.
    std::string genSessionId() const;
    static std::string genRandomId(int length);

private:
    void reportEnd();

    std::string m_sessionId;
    int64_t m_lastStart = 0; ///< server time, seconds
    bool m_isRunning = false;
    Zentik::CPerfMeter m_meter;
};
