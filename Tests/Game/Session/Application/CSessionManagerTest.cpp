/*
 * Checks the id, the length and the end of a session, then the random ids, with a clock that the
 * test moves by hand.
 */
#include "Game/Session/Application/CSessionManager.h"

#include "Engine/Platform/Clock.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

TEST(CSessionManager, NamesEachSessionAndKeepsItsLength)
{
    const GameServices services;
    const WebRecorder& web = *WebRecorder::install(*getApp());
    // Clock::set takes microseconds while seconds() counts seconds, hence the factor of a million.
    const int64_t start = engine::Clock::seconds() + 5000;
    engine::Clock::set(start * 1'000'000);
    // Else the server's time may still wait for the clock.
    QMGameStateController::syncServerTime(QMGameStateController::getServerTime() + 1);
    CSessionManager sessions;
    sessions.startSession();
    const std::string id = sessions.getSessionId();
    // The id ends in an underscore and the server's time, which is read here while the clock
    // stands still.
    const auto time = static_cast<int64_t>(QMGameStateController::getServerTime());
    EXPECT_TRUE(id.size() > 12 && id.ends_with("_" + std::to_string(time))) << id;
    sessions.sessionRecord();
    EXPECT_EQ(sessions.getRecord(), 0);

    // Sixty seconds on, the record must read 60; right after the start it was 0.
    engine::Clock::set((start + 60) * 1'000'000);
    sessions.sessionRecord();
    EXPECT_EQ(sessions.getRecord(), 60);
    sessions.startSession();
    EXPECT_NE(sessions.getSessionId(), id);
    sessions.endSession();
    // The second call finds no open session: one request has gone out in all, and the record is
    // back at 0.
    sessions.endSession();
    EXPECT_EQ(web.requests.size(), 1u) << "a paused game may still be left";
    EXPECT_EQ(sessions.getRecord(), 0);
    engine::Clock::set(0);

    const std::string random = CSessionManager::genRandomId(64);
    EXPECT_EQ(random.size(), 64u);
    EXPECT_EQ(random.find_first_not_of("0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ"), random.npos);
    EXPECT_NE(random, CSessionManager::genRandomId(64));
}
