/*
 * Checks the cipher for stored settings in both directions against one fixed value, and that
 * foreign or cut text is refused.
 */
#include "Game/Session/Application/UserDefaultsCipher.h"

#include <gtest/gtest.h>

using namespace std::string_view_literals;

TEST(UserDefaultsCipher, ReadsAndWritesWhatDevicesHold)
{
    // The literal is split because the hex escape would swallow the 4, and sv keeps the zero
    // bytes.
    constexpr std::string_view stored = "QMSC\5\0\0\0\0\0\0\0$Ca\xEB\xF1"
                                        "4/,"sv;
    std::string text;
    ASSERT_TRUE(userDefaultsEncrypt("1.0.0", text));
    EXPECT_EQ(text, stored);
    ASSERT_TRUE(userDefaultsDecrypt(stored, text));
    EXPECT_EQ(text, "1.0.0");
}

TEST(UserDefaultsCipher, LeavesOtherValuesAlone)
{
    for (const std::string_view plain : {"", "QMS", "true", "QMSD12345678"})
    {
        std::string text = "untouched";
        EXPECT_FALSE(userDefaultsDecrypt(plain, text)) << plain;
        EXPECT_EQ(text, "untouched");
    }
    std::string text;
    EXPECT_FALSE(userDefaultsDecrypt("QMSC\5\0\0\0\0\0\0\0cut"sv, text));
}
