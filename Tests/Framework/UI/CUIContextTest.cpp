/*
 * Checks how CUIContextAndroid fits a font size to a space, shortens texts with dots, counts and
 * cuts UTF-8 characters, and measures. SquareTexts overrides the measuring method with plain
 * arithmetic, so that results of the helpers that call it can be worked out by hand, and it counts
 * those calls. The last test uses the real class, which answers with an empty size until a
 * JavaMachine exists.
 */
#include "Framework/UI/CUIContextAndroid.h"

#include "Engine/Text/Label.h"
#include "Tests/Support/JavaMachine.h"

#include <gtest/gtest.h>

using namespace Zentik;

namespace
{
/// Every character is as wide as the font size, and lines break anywhere. An "X" can't be measured.
class SquareTexts : public CUIContextAndroid
{
public:
    engine::Size getActualContentSize(const char* text, const char*, int size, const engine::Size& constraint) override
    {
        ++probes;
        EXPECT_TRUE(isUTF8String(text, static_cast<int>(strlen(text)))) << text;
        if (strchr(text, 'X'))
            return {};
        const int count = getUFT8IdxOrSize(text, -1);
        // The division drops the rest: at size 20 a width of 100 holds 5 characters, at size 21
        // only 4. At least one character stands on a line, which keeps the next division from
        // being one by zero and makes a text wider than a very narrow constraint.
        const int perLine = std::max(1, std::min(count, static_cast<int>(constraint.width) / size));
        return engine::Size(float(perLine), float((count + perLine - 1) / perLine)) * float(size);
    }

    int probes = 0;
};

constexpr const char* font = "any";
}

TEST(CUIContext, FindsTheLargestFontThatFits)
{
    SquareTexts texts;
    EXPECT_EQ(texts.autofitString("", 1, font, 30), 30);
    EXPECT_EQ(texts.autofitString(nullptr, 1, font, 30), 30);
    // Empty and null texts get the wanted size without being measured.
    EXPECT_EQ(texts.probes, 0);
    EXPECT_EQ(texts.autofitString("ten wide..", 300, font, 30), 30);
    EXPECT_EQ(texts.probes, 1);
    // Each width is one point short of the next size: 79 points hold ten characters of size 7,
    // which take 70, but not of size 8, which take 80.
    for (int fitting = 1; fitting < 30; ++fitting)
        EXPECT_EQ(texts.autofitString("ten wide..", float(fitting * 10 + 9), font, 30), fitting);
    // Six probes a search are enough for halving the range: one for size 30 and up to five for 1
    // to 29. Trying one size after the other would take far more than the 175 allowed here.
    EXPECT_LE(texts.probes, 1 + 29 * 6);
    EXPECT_EQ(texts.autofitString("ten wide..", 3, font, 30), 1);
    EXPECT_EQ(texts.autofitString("ten wideX", 3, font, 30), 30);

    // Ten characters in 100 x 40: four to a line need three lines, five need two.
    EXPECT_EQ(texts.autofitString("ten wide..", {100, 40}, font, 24), 20);
    EXPECT_EQ(texts.autofitString("ten wide..", {100, 40}, font, 20), 20);

    EXPECT_EQ(texts.getFontScalingFactor("12345678901234567890", font, 10, {250, 20}), 1);
    // Ten characters of 14 points take 140, so they lie within 145, yet the factor is below 1: a
    // text this close to the edge is scaled down too.
    EXPECT_FLOAT_EQ(texts.getFontScalingFactor("1234567890", font, 14, {145, 20}), 140.f / 155);
}

TEST(CUIContext, ShortensByWholeCharacters)
{
    SquareTexts texts;
    const struct
    {
        const char* text;
        float width;
        // Bytes in the buffer, with the terminator. These characters take three bytes each, so 12
        // hold three of them, 9 + 1 bytes; a fourth would need 13.
        int room;
        const char* shown;
    } cases[] = {
        {"农场农场农场", 60, 100, "农场农场农场"},
        {"农场农场农场", 59, 100, "农场..."},
        {"农场农场农场", 30, 100, "..."},
        {"农场农场农场", 1, 100, "..."},
        {"农场农场农场", 60, 12, "农场农"}, // fits, but not the buffer
        {"农场农场农场", 59, 12, "农场..."},
        {"aé", 1, 100, "..."},
        {"ab", 1, 100, "ab"}, // the dots would take more room
        {"", 1, 100, ""},
    };
    for (const auto& [text, width, room, shown] : cases)
    {
        // The filling isn't zero, so a missing terminator shows up in the comparison, and the last
        // byte tells whether the rest of the buffer was written to.
        std::string buffer(100, '\x80');
        texts.ellipsisUTF8String(text, width, font, 10, buffer.data(), room);
        EXPECT_STREQ(buffer.c_str(), shown) << text << ' ' << width;
        EXPECT_EQ(buffer.back(), '\x80');
    }

    char buffer[100];
    // The result says whether the text was shortened. Six characters fit on a line and two lines
    // in the height, so twelve stay whole and the thirteenth brings the dots.
    EXPECT_FALSE(texts.ellipsisUTF8String("twelve wide.", {60, 20}, font, 10, buffer, sizeof(buffer)));
    EXPECT_TRUE(texts.ellipsisUTF8String("thirteen wide", {60, 20}, font, 10, buffer, sizeof(buffer)));
    EXPECT_STREQ(buffer, "thirteen ...");
    texts.ellipsisString("twelve wide.", 60, font, 10, buffer, sizeof(buffer));
    EXPECT_STREQ(buffer, "twe...");
    // The overload that returns a string stops at 511 bytes, however wide the space is.
    EXPECT_EQ(texts.ellipsisUTF8String(std::string(1000, 'a').c_str(), 1e6f, font, 10).size(), 511u);
}

TEST(CUIContext, CountsCharacters)
{
    SquareTexts texts;
    EXPECT_EQ(texts.getUFT8IdxOrSize("aébcd", -1), 5);
    EXPECT_EQ(texts.getUFT8IdxOrSize("aébcd", 2), 2);
    EXPECT_EQ(texts.getUFT8IdxOrSize("aébcd", 0), 0);
    EXPECT_EQ(texts.getUFT8IdxOrSize("aébcd", 9), 5);
    // The last character lacks its third byte and isn't counted.
    EXPECT_EQ(texts.getUFT8IdxOrSize("a\xe5\x86", -1), 1);
    EXPECT_EQ(texts.getUTF8StrBySize("aéb", 5), "aéb");
    EXPECT_EQ(texts.getUTF8StrBySize("aéb", 2), "aé");
    EXPECT_EQ(texts.getUTF8StrBySize("aéb", 0), "");
    std::vector<std::string> characters;
    texts.getUTF8StrBySize("农场x", 2, characters);
    EXPECT_EQ(characters, (std::vector<std::string>{"农", "场"}));
    // Two characters take 20 of the 25 points; the third would need 30.
    EXPECT_EQ(texts.getUTF8StrByFontAndLimitSize("农场x", font, 10, 25), "农场");
    EXPECT_EQ(texts.getUTF8StrByFontAndLimitSize("农场x", font, 10, 5), "");

    // The length is passed in, so a zero byte inside the text doesn't end the check.
    EXPECT_TRUE(texts.isUTF8String("a\0b", 3));
    // A lead byte of F5 would stand for a code point above U+10FFFF, the last one in Unicode.
    EXPECT_FALSE(texts.isUTF8String("\xf5\x80\x80\x80", 4));
    EXPECT_FALSE(texts.isUTF8String("a\x80", 2));
    EXPECT_FALSE(texts.isUTF8String("场", 2));
}

TEST(CUIContext, MeasuresAsLabelsDraw)
{
    CUIContextAndroid texts;
    EXPECT_EQ(texts.getActualContentSize("Carrots", font, 20, {100, 100}), engine::Size());

    const JavaMachine machine;
    // The fraction of the width is dropped, so the result equals that of a label 100 wide.
    const engine::Size measured = texts.getActualContentSize("Carrots and turnips", font, 20, {100.9f, 65535});
    EXPECT_EQ(measured, engine::Label::measure("Carrots and turnips", font, 20, 100));
    EXPECT_GT(measured.height, 40);
    const int size = texts.autofitString("Carrots and turnips", 100, font, 20);
    EXPECT_LE(engine::Label::measure("Carrots and turnips", font, float(size)).width, 100);
    EXPECT_GT(engine::Label::measure("Carrots and turnips", font, float(size + 1)).width, 100);
    EXPECT_EQ(texts.getActualContentSize("", font, 20, {100, 100}), engine::Size());
    machine.answer("NQMUtils.getActualContentSize", "10.2+20.7");
    // Both numbers of the answer are rounded up, 10.2 to 11 and 20.7 to 21, and an answer without
    // numbers gives an empty size.
    EXPECT_EQ(texts.getActualContentSize("Carrots", font, 20, {100, 100}), engine::Size(11, 21));
    machine.answer("NQMUtils.getActualContentSize", "none");
    EXPECT_EQ(texts.getActualContentSize("Carrots", font, 20, {100, 100}), engine::Size());
}
