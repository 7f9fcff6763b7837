/*
 * Checks that CUpdateGiftController judges a gift by comparing its version with the running one.
 */
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"

#include "Framework/Context/CAppContext.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(UpdateGift, BelongsToOneVersion)
{
    const GameServices services;
    const std::string running = getApp()->getAppContext()->getAppMajorVersion();
    CUpdateGiftController gift;
    gift.setDescription("Gems for you!");
    // If 1.0 is running, the pairs are 1.0.1, which asks for the update, and 1.0, which opens the
    // gift. Both setters get true each time, so the version alone decides.
    for (const auto& [version, isNewer] : {std::pair(running + ".1", true), std::pair(running, false)})
    {
        gift.setGiftVersion(version);
        gift.setNeedUpdate(true);
        EXPECT_EQ(gift.needUpdate(), isNewer) << version;
        EXPECT_EQ(gift.announceUpdate(), isNewer ? "Gems for you!" : "NEW_UPDATE") << version;
        gift.setEnable(true);
        EXPECT_EQ(gift.isEnable(), version == running) << version;
    }
}
