/*
 * Checks the text helpers and the string reader mostly with tables: each row holds an input and
 * the exact result, and a loop runs the function on a fresh value for each row. Many rows are edge
 * cases such as null, empty or broken input, so they also fix what a caller gets when there is
 * nothing sensible to do. The tests share no state and can run in any order.
 */
#include "Library/Util/Text.h"

#include "Library/Util/CEncoding.h"
#include "Library/Util/CStringReader.h"

#include <gtest/gtest.h>

#include <climits>

using namespace Zentik;

// Replacing "a" by "aa" in "axa" gives "aaxaa": the search goes on behind the inserted text, or it
// would find its own "a" again without end. An empty pattern or a null replacement gives false and
// leaves the text as it was.
TEST(Text, ReplacesWithoutSearchingWhatItPutIn)
{
    const struct
    {
        const char* pattern;
        const char* replacement;
        bool result;
        const char* first;
        const char* all;
    } cases[] = {
        {"a", "aa", true, "aaxa", "aaxaa"}, {"x", "", true, "aa", "aa"},         {"b", "c", false, "axa", "axa"},
        {"", "b", false, "axa", "axa"},     {"a", nullptr, false, "axa", "axa"},
    };
    for (const auto& each : cases)
    {
        std::string first = "axa";
        std::string all = "axa";
        EXPECT_EQ(replaceFirst(first, each.pattern, each.replacement), each.result);
        EXPECT_EQ(replaceAll(all, each.pattern, each.replacement), each.result);
        EXPECT_EQ(first, each.first);
        EXPECT_EQ(all, each.all);
    }
    // Equal pattern and replacement count as success even though "none" has no "q", unlike the row
    // with "b" and "c", where nothing is found and the result is false.
    std::string same = "none";
    EXPECT_TRUE(replaceAll(same, "q", "q"));
}

TEST(Text, SplitsAtAnyDelimiter)
{
    std::vector<std::string> pieces = {"first"};
    // Pieces are added behind what the vector already holds, and delimiters that touch or stand at
    // an end give no empty pieces.
    stringSplit(",a,;b c,", ",;", pieces);
    stringSplit(nullptr, ",", pieces);
    // Without delimiters nothing is added, not even the whole text.
    stringSplit("d", "", pieces);
    EXPECT_EQ(pieces, (std::vector<std::string>{"first", "a", "b c"}));
}

// The colon is looked for before the comma, so "a,b:1" has the key "a,b", and a second colon
// belongs to the value. A pair with an empty key or value is left out, but reading goes on behind
// an empty key.
TEST(Text, ReadsPairsUpToTheFirstPieceWithoutColon)
{
    const struct
    {
        const char* text;
        std::map<std::string, std::string> map;
    } cases[] = {
        {"a:1,b:2", {{"a", "1"}, {"b", "2"}}},
        {"u:x:y,v:", {{"u", "x:y"}}},
        {":1,a:2", {{"a", "2"}}},
        {"a:1,b", {{"a", "1"}}},
        {"a:1,", {{"a", "1"}}},
        {"a,b:1", {{"a,b", "1"}}},
        {"", {}},
    };
    for (const auto& each : cases)
    {
        std::map<std::string, std::string> map;
        parseStringToMap(each.text, map);
        EXPECT_EQ(map, each.map) << each.text;
    }
}

// Start and count are in characters, first and last in bytes, with last included: in "aбвг" two
// characters from 1 are the bytes 1 to 4, as each Cyrillic letter takes two. A count beyond the
// end is cut off there, even INT_MAX.
TEST(Text, CutsBetweenCharacters)
{
    const struct
    {
        const char* text;
        int start, count;
        bool result;
        int first, last;
    } cases[] = {
        {"abcd", 1, 2, true, 1, 2},      {"abc", 2, 1, false, 2, 2}, {"abc", 3, 1, false, -9, -9},
        {"aбвг", 1, 2, true, 1, 4},      {"aбвг", 2, 9, true, 3, 6}, {"вг", 3, 1, false, 0, -9},
        {"abc", 1, INT_MAX, true, 1, 2}, {"", 0, 1, false, -9, -9},  {nullptr, 0, 1, false, -9, -9},
    };
    for (const auto& each : cases)
    {
        // No offset is negative, so -9 shows an output that wasn't written. False doesn't promise
        // that: "abc" from 2 fails with both set, and "вг" from 3 sets only the first.
        int first = -9;
        int last = -9;
        EXPECT_EQ(utf8Cut(each.text, each.start, each.count, first, last), each.result);
        EXPECT_EQ(first, each.first) << each.text;
        EXPECT_EQ(last, each.last) << each.text;
    }
    EXPECT_EQ(utf8Len("水水水"), 3);
}

// LLONG_MIN has no positive counterpart in long long, so its digits can't be had by plain
// negation. In -100000 no separator may follow the minus sign.
TEST(Text, GroupsDigitsByThousands)
{
    const struct
    {
        long long number;
        const char* text;
    } cases[] = {
        {0, "0"},
        {999, "999"},
        {1000, "1.000"},
        {1234567, "1.234.567"},
        {-100000, "-100.000"},
        {LLONG_MIN, "-9.223.372.036.854.775.808"},
    };
    for (const auto& each : cases)
    {
        std::string text;
        thousandsSeperate(each.number, ".", text);
        EXPECT_EQ(text, each.text);
    }
}

TEST(Text, EncodesAndDecodesUrls)
{
    const std::string all = "aZ9 -_.~\xC3\xA9+%&=";
    EXPECT_EQ(urlEncode(all), "aZ9%20%2D%5F%2E%7E%C3%A9%2B%25%26%3D");
    EXPECT_EQ(urlDecode(urlEncode(all)), all);
    // One broken escape leaves the whole text as it is, and the plus sign isn't turned into a
    // blank.
    for (const char* const broken : {"%4", "%zz", "%", "a+b%4"})
        EXPECT_EQ(urlDecode(broken), broken);
    EXPECT_EQ(urlDecode("%4a%4A"), "JJ");
}

// An escape takes exactly two hex digits, so the "a" after 07 stays a letter. The bell character
// is dropped, whether escaped or plain.
TEST(Text, ReadsByteEscapes)
{
    const struct
    {
        const char* text;
        const char* result;
    } cases[] = {{"\\x41\\x42", "AB"}, {"\\x07a\ab", "ab"}, {"\\x4", "\\x4"}, {"\\x", "\\x"}, {"\\xgg", "\\xgg"}};
    for (const auto& each : cases)
    {
        std::string text = each.text;
        parseUnicode(text);
        EXPECT_EQ(text, each.result);
    }
}

TEST(Text, KnowsHostsThatAreAddresses)
{
    for (const char* const url : {"http://10.0.0.1/a", "https://10.0.0.1/"})
        EXPECT_TRUE(isUrlIPString(url)) << url;
    // A scheme before the address and a slash right behind it are both needed; a port in between
    // is enough for a no.
    for (const char* const url :
         {"http://10.0.0.1", "http://10.0.0.1:80/a", "http://a.b/", "10.0.0.1/", "http:///", ""})
        EXPECT_FALSE(isUrlIPString(url)) << url;
}

TEST(StringReader, KeepsQuotedLineFeedsInALine)
{
    const std::string text = "\"a\" = \"1\n2\";\n\"b\" = \"3\";\n\"c\"";
    // The length given is ten too long: reading has to stop at the terminator.
    CStringReader reader(text.c_str(), text.size() + 10);
    std::string line;
    std::vector<std::string> lines;
    while (reader.getLine(line))
        lines.push_back(line);
    EXPECT_EQ(lines, (std::vector<std::string>{"\"a\" = \"1\n2\";", "\"b\" = \"3\";", "\"c\""}));

    // Seeking past the end lands on the last character, here the closing quote.
    reader.seek(text.size() + 10);
    EXPECT_TRUE(reader.getLine(line));
    EXPECT_EQ(line, "\"");
    CStringReader empty(nullptr, 5);
    empty.seek(3);
    EXPECT_FALSE(empty.getLine(line));
}
