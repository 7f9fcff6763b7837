#include "Framework/DataBase.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"

#include <gtest/gtest.h>

#include <map>
#include <memory>
#include <random>

using namespace engine;

namespace
{
class DataBaseTest : public testing::Test
{
protected:
    static std::vector<std::string> textsIn(Array* array)
    {
        std::vector<std::string> texts;
        for (Object* const text : *array)
            texts.push_back(dynamic_cast<String&>(*text).text());
        return texts;
    }

    static std::string textIn(Dictionary* dictionary, const char* key)
    {
        const auto* const text = dynamic_cast<String*>(dictionary->objectForKey(key));
        return text ? text->text() : "(none)";
    }

    AutoreleasePool m_pool;
    DataBase m_record;
};

TEST_F(DataBaseTest, ConvertsWhatAnotherTypeCanSay)
{
    m_record.setIntValue("seeds", 7);
    m_record.setLongValue("planted", 5'000'000'001);
    m_record.setFloatValue("rain", 2.5f);
    m_record.setBoolValue("ripe", true);
    m_record.setStringValue("price", "12.75 coins");
    m_record.setPointerValue("field", this);

    const struct
    {
        const char* name;
        int intValue;
        int64_t longValue;
        float floatValue;
        bool boolValue;
        std::string text;
    } cases[] = {
        {"seeds", 7, 7, 0, true, "7"},
        {"planted", 705'032'705, 5'000'000'001, 0, false, "5000000001"},
        {"rain", 0, 0, 2.5f, false, "2.500000"},
        {"ripe", 1, 1, 0, true, "1"},
        {"price", 12, 12, 12.75f, false, "12.75 coins"},
        {"field", 0, 0, 0, false, std::to_string(reinterpret_cast<intptr_t>(this))},
        {"never set anywhere", 0, 0, 0, false, ""},
    };
    for (const auto& field : cases)
    {
        SCOPED_TRACE(field.name);
        EXPECT_EQ(m_record.getIntValue(field.name), field.intValue);
        EXPECT_EQ(m_record.getLongValue(field.name), field.longValue);
        EXPECT_EQ(m_record.getFloatValue(field.name), field.floatValue);
        EXPECT_EQ(m_record.getBoolValue(field.name), field.boolValue);
        EXPECT_EQ(m_record.getStringValue(field.name), field.text);
    }
    EXPECT_EQ(m_record.getPointerValue("field"), this);
    EXPECT_EQ(m_record.getPropertyByName("never set anywhere"), nullptr);
    EXPECT_EQ(DataBase::getKey("never set anywhere", DBTypeAny, false), 0);

    m_record.setStringValue("ripe", "TRUE");
    EXPECT_TRUE(m_record.getBoolValue("ripe"));
    m_record.setStringValue("ripe", "True");
    EXPECT_FALSE(m_record.getBoolValue("ripe"));
}

TEST_F(DataBaseTest, TextsAreNeverTakenForObjectsOrAddresses)
{
    m_record.setStringValue("owner", "4096");
    m_record.setCCArray("crops", Array::create());

    EXPECT_EQ(m_record.getPointerValue("owner"), nullptr);
    EXPECT_EQ(m_record.getCCDict("owner"), nullptr);
    EXPECT_EQ(m_record.getCCDict("crops"), nullptr);
    EXPECT_NE(m_record.getCCArray("crops"), nullptr);
    EXPECT_STREQ(m_record.getStringValue("crops"), "");
}

/// Fields push each other around in a full table; each name must stay there once, with its last value.
TEST_F(DataBaseTest, HoldsWhatAMapHolds)
{
    const char* const defaults[] = {"type",    "pollinated", "kind",       "upgrade_level", "scene",
                                    "buyable", "animals",    "collect_in", "start_time",    "automatic"};
    std::vector<std::string> names(std::begin(defaults), std::end(defaults));
    for (int i = 0; i < 30; ++i)
        names.push_back("field" + std::to_string(i));

    std::mt19937 random(1);
    for (int round = 0; round < 300; ++round)
    {
        DataBase record(static_cast<int>(random() % 8) - 1);
        std::map<std::string, int> expected;
        for (int step = 0; step < 40; ++step)
        {
            const std::string& name = names[random() % names.size()];
            record.setIntValue(name.c_str(), step);
            expected[name] = step;
        }
        ASSERT_EQ(record.count(), expected.size());
        const Ref<DataBase> copy = Ref<DataBase>::adopt(static_cast<DataBase*>(record.copyWithZone(nullptr)));
        for (const auto& [name, value] : expected)
        {
            ASSERT_EQ(record.getIntValue(name.c_str()), value) << name;
            ASSERT_EQ(copy->getIntValue(name.c_str()), value) << name;
        }
    }
}

TEST_F(DataBaseTest, DefaultFieldsStandInTheirPlace)
{
    DataBase record(4);
    for (const char* const name : {"a", "b", "c", "pollinated", "type"})
        record.setIntValue(name, 1);
    const std::vector<std::string> names = textsIn(record.allKeys());
    ASSERT_EQ(names.size(), 5u);
    EXPECT_EQ(names[0], "type");
    EXPECT_EQ(names[1], "pollinated");
}

TEST_F(DataBaseTest, SharesTexts)
{
    m_record.setStringValue("kind", "tree");
    const char* const shared = m_record.getStringValue("kind");
    {
        DataBase other(m_record);
        EXPECT_EQ(other.getStringValue("kind"), shared);
    }
    m_record.setStringValue("kind", shared);
    EXPECT_STREQ(m_record.getStringValue("kind"), "tree");

    // From now on the text belongs to this record alone.
    DataBase::purgeSharedStrValue();
    DataBase other;
    other.setStringValue("kind", "tree");
    EXPECT_NE(other.getStringValue("kind"), m_record.getStringValue("kind"));
    m_record.setStringValue("kind", m_record.getStringValue("kind"));
    EXPECT_EQ(other.getStringValue("kind"), m_record.getStringValue("kind"));
}

TEST_F(DataBaseTest, SharesEachTextAsLongAsARecordUsesIt)
{
    constexpr int count = 1000;
    std::vector<std::unique_ptr<DataBase>> records;
    for (int i = 0; i < count; ++i)
    {
        records.push_back(std::make_unique<DataBase>());
        records.back()->setIntValue("level", i);
        records.back()->setStringValue("kind", std::to_string(i).c_str());
    }
    for (int i = 0; i < count; i += 3)
        records[static_cast<size_t>(i)] = nullptr;
    for (const auto& record : records)
    {
        if (!record)
            continue;
        m_record.setStringValue("kind", std::to_string(record->getIntValue("level")).c_str());
        ASSERT_EQ(m_record.getStringValue("kind"), record->getStringValue("kind"));
    }
}

TEST_F(DataBaseTest, OwnsItsObjects)
{
    /// An object whose end lets the record grow that held it.
    struct Guest : Object
    {
        explicit Guest(DataBase& record) : m_host(record) {}
        ~Guest() override
        {
            for (int i = 0; i < 10; ++i)
                m_host.setIntValue(("left" + std::to_string(i)).c_str(), i);
        }
        DataBase& m_host;
    };
    {
        const Ref<Guest> guest = Ref<Guest>::adopt(new Guest(m_record));
        m_record.setObject(guest, "guest");
        EXPECT_EQ(m_record.objectForKey(std::string("guest")), guest);
    }
    EXPECT_EQ(m_record.count(), 1u);
    m_record.setIntValue("guest", 3);
    EXPECT_EQ(m_record.count(), 11u);
    EXPECT_EQ(m_record.getIntValue("guest"), 3);

    DataBase small(0);
    small.setObject(Ref<Guest>::adopt(new Guest(small)), "guest");
    small.removeAllObjects();
    EXPECT_EQ(small.count(), 10u);

    m_record.setStringValue("guest", nullptr);
    EXPECT_EQ(m_record.getIntValue("guest"), 3);
}

TEST_F(DataBaseTest, MetaRecordAnswersForMissingFields)
{
    const Ref<DataBase> meta = Ref<DataBase>::adopt(new DataBase);
    meta->setIntValue("size_x", 4);
    meta->setIntValue("size_y", 6);
    m_record.setMetaDictionary(meta);
    m_record.setIntValue("size_y", 1);
    m_record.setPointerValue("view", this);
    m_record.setCCArray("crops", nullptr);

    EXPECT_EQ(m_record.getIntValue("size_x"), 4);
    EXPECT_EQ(m_record.getIntValue("size_y"), 1);
    EXPECT_EQ(m_record.count(), 5u);
    EXPECT_EQ(m_record.allKeys()->count(), 5);
    Dictionary* const own = m_record.toDict();
    EXPECT_EQ(own->count(), 1);
    EXPECT_EQ(textIn(own, "size_y"), "1");
}

TEST_F(DataBaseTest, ReadsSmallMapsInTexts)
{
    const std::string longText(3000, 'x');
    m_record.setStringValue("needs", ("{a=1;\n b=(2); c;long=" + longText + ";}").c_str());
    Dictionary* const needs = m_record.getDicValue("needs");
    EXPECT_EQ(needs->count(), 4);
    EXPECT_EQ(textIn(needs, "a"), "1");
    EXPECT_EQ(textIn(needs, "b"), "2");
    EXPECT_EQ(textIn(needs, "c"), "");
    EXPECT_EQ(textIn(needs, "long"), longText);

    m_record.setStringValue("gives", "({id=5;num=3},\n{id=6;num=4}, {id=1234567890123456789012;num=1234567890123})");
    Dictionary* const gives = m_record.getDicValueFromArray("gives");
    EXPECT_EQ(gives->count(), 3);
    EXPECT_EQ(textIn(gives, "5"), "3");
    EXPECT_EQ(textIn(gives, "6"), "4");
    EXPECT_EQ(textIn(gives, "1234567890123456789012"), "1234567890123");

    for (const char* const broken : {"", "{", "{}", "{{{", "{=;=", "}{", "{;;;}"})
    {
        m_record.setStringValue("broken", broken);
        m_record.getDicValue("broken");
        m_record.getDicValueFromArray("broken");
    }
    EXPECT_EQ(m_record.getDicValue("missing")->count(), 0);
    EXPECT_EQ(m_record.getDicValueFromArray("missing")->count(), 0);
}
}
