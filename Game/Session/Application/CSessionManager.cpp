/*
 * Times a play session with a performance meter and reports its end as a statistics event.
 * startSession sets the id and the start time that reportEnd and sessionRecord use later. The
 * length so far can be kept in the user defaults, under keys that end in the player's uid, and
 * endSession sets that record back to zero.
 */
#include "Game/Session/Application/CSessionManager.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Platform/IPlatform.h"

#include <random>
#include <utility>

namespace
{
/// The keys of the last session, by player.
std::string durationKey()
{
    return "last_duration_" + GlobalData::instance()->getPlayerData()->getUid();
}

void storeSession(int duration, int endTime)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    defaults->setInt(durationKey().c_str(), duration);
    defaults->setInt(("last_end_time_" + GlobalData::instance()->getPlayerData()->getUid()).c_str(), endTime);
    defaults->flush();
}
}

void CSessionManager::startSession()
{
    m_isRunning = true;
    const int64_t now = getServerSeconds();
    // For a device with a known id the same second would give the same session id, so the meter
    // and the id stay as they are; the session still counts as running.
    if (now == m_lastStart)
        return;
    m_meter.start();
    m_sessionId = genSessionId() + '_' + std::to_string(now);
    m_lastStart = now;
}

void CSessionManager::endSession()
{
    // It is called again when a paused game ends, or when the game pauses after a log-out.
    if (std::exchange(m_isRunning, false))
        reportEnd();
    sessionClear();
}

void CSessionManager::reportEnd()
{
    m_meter.stop();
    QMGameStateController::instance()->addBIEvent(
        "session_end", actionParameters({{"duration", std::to_string(static_cast<int64_t>(m_meter.getDeltaMS()))},
                                         {"end_time", std::to_string(getServerSeconds())},
                                         {"session_id", m_sessionId}}));
}

void CSessionManager::sessionRecord()
{
    const int64_t now = getServerSeconds();
    // When the server's time hasn't passed the start, there is no length to keep and the former
    // record stays.
    if (now > m_lastStart)
        storeSession(static_cast<int>(now - m_lastStart), static_cast<int>(now));
}

void CSessionManager::sessionClear()
{
    storeSession(0, 0);
}

int CSessionManager::getRecord() const
{
    return engine::UserDefaults::instance()->getInt(durationKey().c_str());
}

std::string CSessionManager::genSessionId() const
{
    constexpr int randomLength = 64;
    const std::string ids[] = {getApp()->getPlatform()->getUUID(), GlobalData::instance()->getLocalSnsId(),
                               getApp()->getDeviceContext()->getDeviceId(), getApp()->getUserContext()->getUUID()};
    // The first id that isn't empty wins: with no UUID and no SNS id, the device id is taken.
    for (const std::string& id : ids)
        if (!id.empty())
            return id;
    return genRandomId(randomLength);
}

std::string CSessionManager::genRandomId(int length)
{
    constexpr char characters[] = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    std::minstd_rand random(std::random_device{}());
    std::string id;
    // The remainder runs from 0 to 35, so the zero that closes the array, at index 36, is never
    // picked.
    for (int i = 0; i < length; ++i)
        id += characters[random() % 36];
    return id;
}
