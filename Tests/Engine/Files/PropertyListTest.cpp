/*
 * Checks that property lists are read alike from XML and binary, survive being written and read
 * back, and give null when they are broken. The samples go through a file in the writable folder,
 * and describe() flattens the objects that were read into one line of text, so a whole tree, the
 * order of its keys included, is compared as a string.
 */
#include "Engine/Files/PropertyList.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Base64.h"
#include "Engine/Files/Files.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
constexpr std::string_view xml = R"(<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
	<key>name</key><string>Füße 🌾</string>
	<key>count</key><integer>-3</integer>
	<key>big</key><integer>3000000000</integer>
	<key>scale</key><real>0.25</real>
	<key>open</key><true/>
	<key>shut</key><false/>
	<key>when</key><date>2020-02-29T12:00:01Z</date>
	<key>raw</key><data>
	AP8=
	</data>
	<key>list</key><array><string>a</string><array><string>b</string></array><dict>
	</dict></array>
	<key>long</key><string>xxxxxxxxxxxxxxxxxxxx</string>
</dict>
</plist>)";

/// The same list.
constexpr std::string_view binary =
    "YnBsaXN0MDDaAQIDBAUGBwgJCgsMDQ4PEBESExhUbmFtZVVjb3VudFNiaWdVc2NhbGVUb3BlblRzaHV0VHdoZW5TcmF3VGxpc3RU"
    "bG9uZ2cARgD8AN8AZQAg2DzfPhP//////////RKy0F4AIz/QAAAAAAAACQgzQcIFROCAAABCAP+jFBUXUWGhFlFi0F8QFHh4eHh4"
    "eHh4eHh4eHh4eHh4eHh4CB0iKCwyNzxBRUpPXmdsdXZ3gIOHiYuNjgAAAAAAAAEBAAAAAAAAABkAAAAAAAAAAAAAAAAAAACl";

// Kinds of leaves are not told apart: whatever is a String shows its text, so true reads as 1, and
// anything else, null included, gives a question mark. It would not come to an end on a container
// that holds itself.
std::string describe(Object* object)
{
    std::string result;
    if (const auto* const dictionary = dynamic_cast<Dictionary*>(object))
    {
        for (const auto& [key, value] : *dictionary)
            result += key + "=" + describe(value) + " ";
        return "{" + result + "}";
    }
    if (const auto* const array = dynamic_cast<Array*>(object))
    {
        for (Object* member : *array)
            result += describe(member) + " ";
        return "[" + result + "]";
    }
    const auto* const string = dynamic_cast<String*>(object);
    return string ? string->text() : "?";
}

// The same file is overwritten each time, so a reader that remembered its content would fail here.
Dictionary* read(std::string_view bytes)
{
    return Files::replace("list", bytes) ? readPropertyList(Files::getWritablePath() + "list") : nullptr;
}
}

TEST(PropertyList, XmlAndBinaryReadAlike)
{
    // Data is expected as base64 text and a date as written in XML, though the binary format
    // stores raw bytes and a number of seconds.
    const char* const expected = "{name=Füße 🌾 count=-3 big=3000000000 scale=0.25 open=1 shut=0 "
                                 "when=2020-02-29T12:00:01Z raw=AP8= list=[a [b ] {} ] long=xxxxxxxxxxxxxxxxxxxx }";
    std::string bytes;
    ASSERT_TRUE(decodeBase64(binary, bytes));
    EXPECT_EQ(describe(read(xml)), expected);
    EXPECT_EQ(describe(read(bytes)), expected);
}

TEST(PropertyList, WhatIsWrittenReadsBack)
{
    Dictionary* const dictionary = Dictionary::create();
    // Markup, line breaks and even \x01, which XML 1.0 does not allow in escaped form either, must
    // come back unchanged.
    dictionary->setObject(String::create("<&>\t\n\x01 \""), "odd <key>");
    // Text of nothing but spaces must not be trimmed away.
    dictionary->setObject(String::create("  "), "spaces");
    dictionary->setObject(Double::create(1e5), "round");
    // The sum is not quite 0.3 and needs 17 digits to come back as the same double.
    dictionary->setObject(Double::create(0.1 + 0.2), "exact");
    dictionary->setObject(Boolean::create(true), "truth");
    // The keys are listed before 7 is added, so the array holds five names; the number itself
    // reads back as the text "7".
    dictionary->setObject(Array::create(dictionary->allKeys()), 7);
    const std::string path = Files::getWritablePath() + "written";
    ASSERT_TRUE(writePropertyList(dictionary, path));
    EXPECT_EQ(describe(readPropertyList(path)),
              "{odd <key>=<&>\t\n\x01 \" spaces=   round=100000 exact=0.30000000000000004 truth=1 "
              "7=[odd <key> spaces round exact truth ] }");

    EXPECT_FALSE(writePropertyList(nullptr, path));
    EXPECT_FALSE(writePropertyList(dictionary, "/nowhere/written"));
    // A dictionary inside itself has no finite text, so writing it must be refused.
    dictionary->setObject(dictionary, "itself");
    EXPECT_FALSE(writePropertyList(dictionary, path));
    // Takes the dictionary out of itself, as the reference it holds to itself would keep it alive
    // for ever.
    dictionary->removeAll();
}

TEST(PropertyList, BrokenOnesGiveNull)
{
    EXPECT_EQ(readPropertyList("missing"), nullptr);
    // In turn: nothing, a header alone, a key without a value, a root that is no dictionary, and a
    // string where a key belongs.
    for (const char* text : {"", "bplist00", "<plist><dict><key>a</key></dict></plist>", "<plist><array/></plist>",
                             "<plist><dict><string>a</string><string>b</string></dict></plist>"})
        EXPECT_EQ(read(text), nullptr) << text;

    std::string bytes;
    ASSERT_TRUE(decodeBase64(binary, bytes));
    // A binary list keeps its trailer in the last 32 bytes, so a cut one has too few bytes or the
    // wrong ones in that place.
    for (size_t size = 0; size < bytes.size(); size += 9)
        EXPECT_EQ(read(bytes.substr(0, size)), nullptr) << size;

    // An array that holds itself twice.
    const std::string endless(
        "bplist00\xA2\x00\x00\x08\0\0\0\0\0\0\x01\x01\0\0\0\0\0\0\0\x01\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\x0B", 44);
    // Each level opens two more, so a reader that simply followed the references would never get
    // as far as giving null.
    EXPECT_EQ(read(endless), nullptr);
}
