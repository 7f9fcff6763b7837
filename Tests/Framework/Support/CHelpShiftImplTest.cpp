/*
 * Opens the support dialog with and without a tag and checks that each opening turns the light
 * reload off and that both end callbacks have run after the stage has.
 */
#include "Framework/Support/CHelpShiftImpl.h"

#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace Zentik;

namespace
{
int sessionsEnded = 0;

struct Game : Services
{
    void setPerformResumeLightLoad(bool perform) override { reloadsLightly = perform; }
    bool reloadsLightly = true;
};
}

TEST(CHelpShiftImpl, ThePlayerComesBackToTheSameFarm)
{
    sessionsEnded = 0;
    Stage stage;
    CHelpShiftImpl support;
    const auto ended = [] { ++sessionsEnded; };
    for (const ISupportService::Tags& tags : {ISupportService::Tags(), ISupportService::Tags{"Paid User"}})
    {
        // Starts with reloadsLightly true in each pass, so each dialog has to change it itself.
        Game game;
        support.showSupportDialog({}, tags, ended);
        EXPECT_FALSE(game.reloadsLightly);
    }
    stage.run();
    EXPECT_EQ(sessionsEnded, 2);
}
