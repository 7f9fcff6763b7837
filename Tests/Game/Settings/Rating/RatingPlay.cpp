/*
 * Plays the two ways of asking for a rating: the ReviewLayer with its stars, and the question of
 * the rating controller. Both are called up directly, and the tests then follow the player's
 * answer to what is saved and whether the question returns.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/Rating/CRatingController.h"
#include "Game/Settings/Rating/ReviewLayer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RatingPlay, StarsAreAskedForOnce)
{
    Player player;
    player.pass(2s);
    // Sets the category each time it asks, because the test uses it again after a restart.
    const auto ask = []
    {
        getApp()->getAppContext()->setAppCategory("qms.dev.android");
        ReviewLayer::showReviewLayer();
    };
    player.ask(ask);
    player.waitFor("Do you like your farm?");
    player.pass(1s);
    constexpr int fourthStar = 4;
    // The stars carry no text, so the fourth is tapped by its tag. Four stars lead to the question
    // whether the player would tell others.
    tapIn<ReviewLayer>(player, fourthStar);
    player.look("review-stars");
    player.tap("Confirm");
    player.waitFor("Would you tell others?");
    player.look("review-high");
    player.tap("Later");
    player.pass(2s);

    player.restart();
    player.ask(ask);
    player.pass(2s);
    // Even "Later" counts as an answer here, and it has to outlast the restart.
    EXPECT_FALSE(player.sees("Do you like your farm?"));
}

TEST(RatingPlay, ARatingLeadsToTheStore)
{
    // The farm must allow the question and have no answer yet, or showRatingIfNeed() would have
    // nothing to show.
    Player player(R"({"rating_info": {"isShowRating": true, "rateStatus": 0}})");
    player.pass(2s);
    player.ask([] { controllers()->getRatingController()->showRatingIfNeed(); });
    player.waitFor("Do you like your farm?");
    player.pass(1s);
    player.look("rating");
    player.tap("Yes!");
    player.pass(2s);
    // The agreement is sent as status 1, and the farm notes the client version it was given for.
    EXPECT_EQ(player.saved("rateReward")["rateStatus"], 1);
    EXPECT_EQ(player.getFarm()["rating_info"]["client_version"], "1.0");
}
