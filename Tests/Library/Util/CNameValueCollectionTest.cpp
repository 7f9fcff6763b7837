#include "Library/Util/CNameValueCollection.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <climits>
#include <sstream>

using Zentik::CNameValueCollection;

namespace
{
std::string toUrl(const CNameValueCollection& values, bool encode = false)
{
    std::string text;
    values.writeToUrlParam(text, encode);
    return text;
}

std::string toJson(const CNameValueCollection& values, const char* before, const std::set<std::string>& leftOut = {})
{
    rapidjson::Document document;
    document.Parse(before);
    values.writeToJson(document, document, leftOut, false);
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    document.Accept(writer);
    return text.GetString();
}
}

TEST(NameValueCollection, WritesUrlParametersInTheOrderOfTheirNames)
{
    CNameValueCollection values;
    EXPECT_EQ(toUrl(values), "");
    values.addArrayEntry("c[]", "3");
    values.addArrayEntry("c[]", "4");
    EXPECT_EQ(toUrl(values), "c[]=3&c[]=4");
    values.addEntry("b", "x y");
    values.addEntry("a", "1");
    values.addEntry("a", nullptr);
    EXPECT_EQ(toUrl(values), "a=1&b=x y&c[]=3&c[]=4");
    EXPECT_EQ(toUrl(values, true), "a=1&b=x%20y&c[]=3&c[]=4");

    std::stringstream stream;
    EXPECT_TRUE(values.writeToUrlParam(stream, false));
    EXPECT_EQ(stream.str(), toUrl(values));
}

TEST(NameValueCollection, WritesNumbersAsTexts)
{
    CNameValueCollection values;
    values.addInt32("int", INT_MIN);
    values.addInt64("long", INT64_MIN);
    values.addUInt64("unsigned", UINT64_MAX);
    values.addFloat("float", 100000000);
    values.addBoolean("truth", true);
    values.addBooleanInt("bit", false);
    EXPECT_EQ(toUrl(values), "bit=0&float=100000000.00000&int=-2147483648&long=-9223372036854775808&truth=true&"
                             "unsigned=18446744073709551615");
}

TEST(NameValueCollection, AddsMembersToJson)
{
    CNameValueCollection values;
    EXPECT_EQ(toJson(values, "{}"), "{}");
    values.addEntry("k[]", "1");
    values.addArrayEntry("k[]", "2");
    values.addArrayEntry("k[]", "3");
    values.addEntry("a", "4");
    values.addEntry("b", "5");
    values.addEntry("", "6");
    EXPECT_EQ(toJson(values, R"({"a":0})", {"b"}), R"({"a":0,"k":["2","3"],"k":["1"]})");
    EXPECT_EQ(toJson(values, "[]"), "[]");
}
