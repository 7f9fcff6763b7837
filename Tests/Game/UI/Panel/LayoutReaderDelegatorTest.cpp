/*
 * Checks that the path of a layout decides whether its panel is rescaled: the game's own is, while
 * downloaded ones stay as they are, with exceptions such as the fishing folder or Valentine.ccb.
 */
#include "Game/UI/Panel/LayoutReaderDelegator.h"

#include <gtest/gtest.h>

TEST(LayoutReaderDelegator, RescalesTheGamesLayoutsAndFewOfTheDownloaded)
{
    const struct
    {
        const char* path;
        bool rescaled;
    } cases[] = {{"layouts/QMAlertWindow.ccb", true},
                 {"/data/localItemResources/8/a.ccb", false},
                 {"/data/localItemResources/fishing/a.ccb", true},
                 {"/data/com.zentik.meadowrun/a.ccb", false},
                 {"/data/com.zentik.meadowrun/Valentine.ccb", true}};
    for (const auto& [path, rescaled] : cases)
        EXPECT_EQ(LayoutReaderDelegator().panelResizeNecessary(path), rescaled) << path;
}
