/*
 * Checks when CRatingController asks for a rating again, and that refusing for good stops the
 * question and is reported to the server.
 */
#include "Game/Settings/Rating/CRatingController.h"

#include "Game/Common/PlayerData.h"
#include "Tests/Support/ActionQueue.h"

namespace
{
class RatingTest : public ActionQueue
{
protected:
    CRatingController rating;
};
}

TEST_F(RatingTest, ComesAgainFiveLevelsLater)
{
    GlobalData::instance()->getPlayerData()->setLevel(12);
    // At level 12 a due level of 0 or 12 moves to 12 + 5 = 17, while 20 is still ahead and stays.
    for (const auto& [due, next] : {std::pair(0, 17), std::pair(12, 17), std::pair(20, 20)})
    {
        rating.setLevelToShowRating(due);
        rating.rateLater();
        EXPECT_EQ(rating.getLevelToShowRating(), next) << due;
    }
}

TEST_F(RatingTest, AnAnswerEndsTheQuestions)
{
    rating.setEnabled(true);
    rating.setRatingStatus(0);
    EXPECT_TRUE(rating.canShowRating());

    rating.neverAskAgain();
    EXPECT_FALSE(rating.canShowRating());
    // The answer waits in the queue until it is posted.
    queue.postActions(true);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: rateReward saveNextShowLevel");
}
