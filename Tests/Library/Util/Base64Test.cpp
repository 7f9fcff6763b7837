#include "Library/Util/Base64.h"

#include <gtest/gtest.h>

TEST(Base64, ReadsUpToTheFirstForeignCharacter)
{
    const struct
    {
        std::string bytes;
        const char* text;
    } cases[] = {{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {std::string("\xFB\xFF\0", 3), "+/8A"}};
    for (const auto& [bytes, text] : cases)
    {
        EXPECT_EQ(
            base64_encode(reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<unsigned>(bytes.size())),
            text);
        EXPECT_EQ(base64_decode(text), bytes);
    }
    EXPECT_EQ(base64_decode("Zm9v\nYmFy"), "foo");
    EXPECT_EQ(base64_decode("Zg==Zg=="), "f");
}
