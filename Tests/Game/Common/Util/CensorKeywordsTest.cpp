/*
 * Checks that CNCensorKit puts as many stars as a forbidden word has bytes: 白痴 takes six in UTF-8.
 */
#include "Game/Common/Util/CensorKeywords.h"

#include "Game/Common/Util/CNCensorKit.h"

#include <gtest/gtest.h>

TEST(CensorKeywords, PutsAStarOverEachByteOfAForbiddenWord)
{
    CNCensorKit kit;
    std::string text = "old";
    // An empty source leaves the target alone.
    kit.censor("", text);
    EXPECT_EQ(text, "old");
    kit.censor("白痴 and a good farm, FUCK", text);
    EXPECT_EQ(text, "****** and a good farm, ****");
    EXPECT_EQ(CensorKeywords::instance()->getCensorKeywords("fr"), "");
}
