/*
 * Feeds documents to CJSONReader and CMPReader and checks the answers they give through
 * IDataObject. The fixture parses one document in both formats before each test; json() and
 * msgPack() put another in its place. Some answers must be alike, others differ by format, such as
 * which of two equal keys wins. Broken input must make parse return false and leave one line in
 * the log, which LogLines collects.
 */
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"
#include "Framework/Serialize/DataRange.h"

#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

#include <gmock/gmock.h>

using namespace Zentik;
using namespace std::string_literals;
using testing::ElementsAre;
using testing::HasSubstr;

namespace
{
struct LogLines : LogWriter
{
    void internalWriteLog(const char* line) override { lines.push_back(line); }
    std::vector<std::string> lines;
};

class DataObjectTest : public testing::Test
{
protected:
    DataObjectTest()
    {
        m_global.install();
        m_global.getDefaultLogger()->addConsumer(m_log);
        // {"a":1, "b":"x", "c":2.5, "d":true, "e":null, "list":[1,"two"], "f":{"k":1}}
        const std::string packed = "\x87\xa1"s
                                   "a\x01\xa1"
                                   "b\xa1x\xa1"
                                   "c\xcb\x40\x04\0\0\0\0\0\0\xa1"
                                   "d\xc3\xa1"
                                   "e\xc0"
                                   "\xa4list\x92\x01\xa3two\xa1"
                                   "f\x81\xa1k\x01"s;
        EXPECT_TRUE(m_msgPack.parse(packed.data(), packed.size()));
        const std::string text = R"({"a":1, "b":"x", "c":2.5, "d":true, "e":null, "list":[1,"two"], "f":{"k":1}})";
        EXPECT_TRUE(m_json.parse(text.data(), text.size()));
    }

    IDataObject& json(const std::string& text)
    {
        EXPECT_TRUE(m_json.parse(text.data(), text.size()));
        return *m_json.getRootDataObject();
    }
    IDataObject& msgPack(const std::string& bytes)
    {
        EXPECT_TRUE(m_msgPack.parse(bytes.data(), bytes.size()));
        return *m_msgPack.getRootDataObject();
    }

    engine::AutoreleasePool m_pool;
    CLibraryGlobal m_global;
    LogLines* m_log = new LogLines; ///< the logger owns it
    CJSONReader m_json;
    CMPReader m_msgPack;
};

TEST_F(DataObjectTest, BothFormatsAnswerAlike)
{
    for (IDataReader* const reader : {static_cast<IDataReader*>(&m_json), static_cast<IDataReader*>(&m_msgPack)})
    {
        IDataObject& root = *reader->getRootDataObject();
        SCOPED_TRACE(root.isType(IDataObject::JSON) ? "JSON" : "MessagePack");

        EXPECT_EQ(root.getInt32("a", 9), 1);
        EXPECT_EQ(root.getDouble("a", 9), 1.0);
        EXPECT_EQ(root.getDouble("b", 9), 9.0);
        EXPECT_EQ(root.getFloat("c", 9), 2.5f);
        // Numbers and truths are turned into text on request, fractions with six decimals; null,
        // dictionaries and missing keys give the fallback.
        EXPECT_STREQ(root.getString("a", "?"), "1");
        EXPECT_STREQ(root.getString("b", "?"), "x");
        EXPECT_STREQ(root.getString("c", "?"), "2.500000");
        EXPECT_STREQ(root.getString("d", "?"), "true");
        EXPECT_STREQ(root.getString("e", "?"), "?");
        EXPECT_STREQ(root.getString("f", "?"), "?");
        EXPECT_STREQ(root.getString("missing", "?"), "?");
        EXPECT_TRUE(root.getBool("d", false));
        EXPECT_TRUE(root.hasKey("e"));
        EXPECT_FALSE(root.hasKey("missing"));
        // A null member is present and has an object of its own, while a missing key or a null
        // name gives nullptr.
        ASSERT_NE(root.getObject("e"), nullptr);
        EXPECT_FALSE(root.getObject("e")->isString());
        EXPECT_EQ(root.getObject("missing"), nullptr);
        EXPECT_EQ(root.getObject(nullptr), nullptr);
        // The fallback of tryGetInt32 stands in for a missing key, not for an unfit value: the
        // text "x" is there but holds no number, so it gives 0, where getDouble above gave 9.
        EXPECT_EQ(root.tryGetInt32("b", 9), 0);
        EXPECT_EQ(root.tryGetInt32("missing", 9), 9);

        EXPECT_EQ(root.getArraySize("list"), 2);
        EXPECT_STREQ(root.getArrayObject("list", 1)->getString(), "two");
        IDataObject& list = *root.getObject("list");
        for (const int outside : {-1, 2})
        {
            EXPECT_EQ(root.getArrayObject("list", outside), nullptr);
            EXPECT_EQ(list.getArrayObject(outside), nullptr);
        }
        std::vector<IDataObject*> elements;
        root.getArray("list", elements);
        // The member a is a number, so this call adds nothing and the two elements stay.
        root.getArray("a", elements);
        ASSERT_EQ(elements.size(), 2u);
        EXPECT_EQ(elements[0]->getInt32(9), 1);

        std::map<std::string, IDataObject*> members;
        root.getDictionary("f", members);
        ASSERT_EQ(members.size(), 1u);
        EXPECT_EQ(members["k"]->getInt64(9), 1);

        std::vector<std::string> names;
        // dictEnd is true while a member is current, so it's the condition for going on, not for
        // stopping.
        for (root.dictBegin(); root.dictEnd(); root.dictNext())
            names.push_back(root.currDictMember()->key()->getString());
        EXPECT_THAT(names, ElementsAre("a", "b", "c", "d", "e", "list", "f"));
        EXPECT_EQ(root.currDictMember(), nullptr);
        EXPECT_FALSE(list.dictBegin());
        EXPECT_FALSE(list.dictEnd());
    }
}

TEST_F(DataObjectTest, KeptDocumentsDontGrowWithEachQuestion)
{
    IDataObject& root = json(R"({"list":[[1],{"a":1,"b":2}], "other":{}})");
    IDataObject* const list = root.getObject("list");
    IDataObject* const pair = list->getArrayObject(1);
    EXPECT_EQ(root.getObject("list"), list);
    EXPECT_EQ(root.getArrayObject("list", 1), pair);
    EXPECT_NE(root.getObject("other"), list);

    // Who looks at a dictionary while somebody else walks through it doesn't disturb the other.
    std::string seen;
    // Both loops walk the same object, since element 1 of list is pair. With one shared position
    // the inner loop would use up the outer one, and the text would end after "aa ab ".
    for (const auto [key, value] : DataMembers(pair))
        for (const auto [otherKey, otherValue] : DataMembers(list->getArrayObject(1)))
            seen.append(key).append(otherKey).append(" ");
    EXPECT_EQ(seen, "aa ab ba bb ");
}

TEST_F(DataObjectTest, FormatsKeepTheirOwnWays)
{
    IDataObject& text = json(R"({"k":1, "k":2, "c":2.5, "big":18446744073709551615, "small":-1})");
    // JSON answers with the first of two equal keys, MessagePack further down with the last. Asked
    // for 2.5 as an integer, JSON gives the fallback and MessagePack cuts it to 2.
    EXPECT_EQ(text.getInt32("k", 9), 1);
    EXPECT_EQ(text.getInt32("c", 9), 9);
    EXPECT_EQ(text.getUInt64("big", 9), UINT64_MAX);
    EXPECT_STREQ(text.getString("big", "?"), "18446744073709551615");
    // -1 wraps around to 4294967295 instead of giving the fallback.
    EXPECT_EQ(text.getUInt32("small", 9), UINT32_MAX);
    EXPECT_STREQ(text.getString("missing", nullptr), "");

    // {"k":1, "k":2, "c":2.5, "big":2^64-1, "far":1e300, "tenth":0.1, 7:8}
    IDataObject& packed =
        msgPack("\x87\xa1k\x01\xa1k\x02\xa1"
                "c\xcb\x40\x04\0\0\0\0\0\0\xa3"
                "big\xcf\xff\xff\xff\xff\xff\xff\xff\xff"
                "\xa3"
                "far\xcb\x7e\x37\xe4\x3c\x88\x00\x75\x9c\xa5tenth\xcb\x3f\xb9\x99\x99\x99\x99\x99\x9a\x07\x08"s);
    EXPECT_EQ(packed.getInt32("k", 9), 2);
    EXPECT_EQ(packed.getInt32("c", 9), 2);
    EXPECT_EQ(packed.getUInt64("big", 9), UINT64_MAX);
    // 2^64-1 is beyond int64_t and gives the fallback, but the double 1e300 is held at the largest
    // value of the type asked for.
    EXPECT_EQ(packed.getObject("big")->getInt64(9), 9);
    EXPECT_EQ(packed.getInt32("far", 9), INT32_MAX);
    EXPECT_EQ(packed.getObject("far")->tryGetInt64(), INT64_MAX);
    EXPECT_FALSE(packed.getObject("tenth")->isFloat());
    EXPECT_EQ(packed.tryGetFloat("tenth"), 0.1f);
    EXPECT_EQ(packed.getString("missing", nullptr), nullptr);
}

TEST_F(DataObjectTest, ReadsNumbersAndTruthsFromTexts)
{
    IDataObject& root = json(R"(["1", "true", "TRUE", "yes", 0, -3, "12.5", true])");
    // One row for each element, in the same order; the loop runs by the size of the array, so an
    // element without a row would read past the end. Of the texts, "1" and "true" count as true
    // and "12.5" doesn't, though it reads as 12 and 12.5. A real true gives 0 as a number.
    const struct
    {
        bool truth;
        int64_t whole;
        double real;
    } cases[] = {{true, 1, 1},  {true, 0, 0},   {false, 0, 0},     {false, 0, 0},
                 {false, 0, 0}, {true, -3, -3}, {false, 12, 12.5}, {true, 0, 0}};
    for (int i = 0; i < root.arraySize(); ++i)
    {
        SCOPED_TRACE(i);
        IDataObject& element = *root.getArrayObject(i);
        EXPECT_EQ(element.tryGetBool(), cases[i].truth);
        EXPECT_EQ(element.tryGetInt64(), cases[i].whole);
        EXPECT_EQ(element.tryGetInt32(), cases[i].whole);
        EXPECT_EQ(element.tryGetDouble(), cases[i].real);
        EXPECT_EQ(element.tryGetFloat(), static_cast<float>(cases[i].real));
    }
}

TEST_F(DataObjectTest, RefusesBrokenJSONWithOneLogLine)
{
    // The last row tests the nesting limit: 513 levels are refused here and 512 accepted at the
    // end of the test. 1e999 is well formed but too large for a double.
    const std::string cases[] = {
        "",
        "{\"a\":",
        "[1,2",
        "[1,2]x",
        "{\"a\" 1}",
        "\"\\u12",
        std::string(100'000, '['),
        "\xff\xfe",
        "1e999",
        std::string(513, '[') + std::string(513, ']'),
    };
    for (const std::string& text : cases)
    {
        // ElementsAre with one matcher demands exactly one line, so those of the case before have
        // to go first.
        m_log->lines.clear();
        // Without a zero byte behind it, so that reading too far is seen.
        std::vector<char> bytes(text.begin(), text.end());
        EXPECT_FALSE(m_json.parse(&bytes)) << text.substr(0, 20);
        EXPECT_THAT(m_log->lines, ElementsAre(HasSubstr("Parse error="))) << text.substr(0, 20);
    }
    EXPECT_FALSE(m_json.parse(nullptr, 0));
    EXPECT_EQ(m_json.getRootDataObject()->getInt32("a", 9), 1) << "the document before stays";
    // A reader that has parsed nothing still has a root, unlike CMPReader, which gives nullptr.
    EXPECT_STREQ(CJSONReader().getRootDataObject()->getString(), "");

    m_log->lines.clear();
    const std::string cut = R"({"session_key":"4f2a91","level":)";
    EXPECT_FALSE(m_json.parse(cut.data(), cut.size()));
    // The log quotes the text before the break but puts *** in place of the key's value.
    EXPECT_THAT(m_log->lines, ElementsAre(HasSubstr(R"("session_key":"***","level":)")));

    std::vector<char> bytes{'[', '7', ']'};
    EXPECT_TRUE(m_json.parse(&bytes));
    EXPECT_TRUE(json(std::string(512, '[') + std::string(512, ']')).isArray());
}

TEST_F(DataObjectTest, RefusesBrokenMessagePackWithOneLogLine)
{
    // None of the literals contains a zero byte, at which the conversion to std::string would
    // stop. Three rows announce 4294967295 elements, pairs or bytes with one byte behind them and
    // must be refused for lack of bytes. 33 arrays around a number are too deep; 32 pass below.
    const struct
    {
        std::string bytes;
        const char* reason;
    } cases[] = {
        {"", "insufficient bytes"},
        {"\x92\x01", "insufficient bytes"},
        {"\xa5"
         "cut",
         "insufficient bytes"},
        {"\xdd\xff\xff\xff\xff\x01", "insufficient bytes"},
        {"\xdf\xff\xff\xff\xff\x01", "insufficient bytes"},
        {"\xdb\xff\xff\xff\xffx", "insufficient bytes"},
        {std::string(100'000, '\x91'), "parse error"},
        {std::string(33, '\x91') + "\x01", "parse error"},
        {"\xc1", "parse error"},
    };
    for (const auto& [bytes, reason] : cases)
    {
        m_log->lines.clear();
        // A new reader for each case, so that nullptr shows that the failed parse left no root.
        CMPReader reader;
        EXPECT_FALSE(reader.parse(bytes.data(), bytes.size()));
        EXPECT_EQ(reader.getRootDataObject(), nullptr);
        EXPECT_THAT(m_log->lines, ElementsAre(HasSubstr("Caught exception: "s + reason)));
    }
    // Bytes after the first complete value are ignored, whereas CJSONReader refuses [1,2]x.
    EXPECT_EQ(msgPack("\x07 and more").getInt32(9), 7);
    EXPECT_TRUE(msgPack(std::string(32, '\x91') + "\x01").isArray());
}
}
