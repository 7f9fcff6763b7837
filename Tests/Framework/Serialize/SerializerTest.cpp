/*
 * Takes documents and engine objects through the serializing classes and compares the exact text
 * or bytes. Data moves in three ways: IDataObject trees from a reader into CSerializer, engine
 * objects into CJSONWriter, and IDataObject trees through ParseUtils into engine objects. The
 * fixture owns both readers and hands out the roots they hold, and written() takes care of the
 * buffers that CSerializer returns.
 */
#include "Framework/Serialize/CSerializer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/DataBase.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Framework/Serialize/CMPReader.h"
#include "Framework/Serialize/ParseUtils.h"
#include "Library/Files/IFileManager.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <cmath>
#include <filesystem>

using namespace Zentik;
using namespace std::string_literals;
using engine::Dictionary;

namespace
{
class SerializerTest : public testing::Test
{
protected:
    IDataObject* json(const std::string& text)
    {
        EXPECT_TRUE(m_json.parse(text.data(), text.size()));
        return m_json.getRootDataObject();
    }
    IDataObject* msgPack(const std::string& bytes)
    {
        EXPECT_TRUE(m_msgPack.parse(bytes.data(), bytes.size()));
        return m_msgPack.getRootDataObject();
    }

    std::string toJSON(IDataObject* object) { return written(&CSerializer::writeToJSON, object); }
    std::string toMsgPack(IDataObject* object) { return written(&CSerializer::writeToMsgPack, object); }

    // Chosen over the overload above by the type of the argument; a null pointer therefore needs a
    // cast.
    static std::string toJSON(engine::Object* object)
    {
        rapidjson::Document document;
        CJSONWriter::ccObjToJSON(document, document, object);
        rapidjson::StringBuffer text;
        CJSONWriter(document, document).toStr(text);
        return text.GetString();
    }

    engine::AutoreleasePool m_pool;
    Services m_services;
    CSerializer m_serializer;

private:
    // The writer returns an array that the caller owns, or null when there is nothing to write,
    // and its size counts the zero byte at the end: {} has size 3. The result is cut by size
    // because MessagePack may have zero bytes inside.
    std::string written(char* (CSerializer::*write)(IDataObject*, size_t&), IDataObject* object)
    {
        size_t size = 0;
        const std::unique_ptr<char[]> bytes((m_serializer.*write)(object, size));
        if (!bytes)
            return "(none)";
        EXPECT_EQ(bytes[size - 1], 0);
        return {bytes.get(), size - 1};
    }

    CJSONReader m_json;
    CMPReader m_msgPack;
};

TEST_F(SerializerTest, WritesEngineObjectsAsJSON)
{
    Dictionary* const crop = Dictionary::create();
    crop->setObject(engine::Boolean::create(true), "ripe");
    crop->setObject(engine::Integer::create(5), "count");
    crop->setObject(engine::Array::create(), "empty");
    crop->setObject(engine::Float::create(0.5f), "rain");
    // JSON has no number for infinity, so null is written.
    crop->setObject(engine::Double::create(INFINITY), "endless");
    crop->setObject(engine::String::create("\"a\"\n"), "name");
    // A member with an empty name is left out, as is the empty array above.
    crop->setObject(engine::String::create("dropped"), "");

    const engine::Ref<DataBase> record = engine::Ref<DataBase>::adopt(new DataBase);
    record->setIntValue("size_x", 4);
    crop->setObject(record, "record");
    Dictionary* const numbers = Dictionary::create();
    numbers->setObject(engine::Integer::create(1), 7);
    engine::Array* const list = engine::Array::create();
    // Two dictionaries go in, one with only a number as key and one empty, but a single {} comes
    // out.
    list->addObject(numbers);
    list->addObject(Dictionary::create());
    list->addObject(engine::Integer::create(2));
    crop->setObject(list, "list");

    EXPECT_EQ(toJSON(crop), R"({"ripe":1,"count":5,"rain":0.5,"endless":null,"name":"\"a\"\n",)"
                            R"("record":{"size_x":"4"},"list":[{},2]})");
    EXPECT_EQ(toJSON(record.get()), R"({"size_x":"4"})");
    EXPECT_EQ(toJSON(engine::Integer::create(1)), "null");
}

TEST_F(SerializerTest, BuildsBodiesMemberByMember)
{
    rapidjson::Document document(rapidjson::kObjectType);
    // The list takes its memory from the same document as the body, so it can become a member of
    // the body below.
    rapidjson::Value list(rapidjson::kArrayType);
    CJSONWriter elements(document, list);
    elements.addArrayParam(static_cast<const char*>(nullptr));
    // Needs more than 32 bits: 1 shifted by 40 is 1099511627776.
    elements.addArrayParam(int64_t{1} << 40);
    elements.addArrayParamStr(0.5);

    CJSONWriter body(document, document);
    body.addParam("id", UINT64_MAX);
    // Parameters with an empty or a null name are dropped.
    body.addParam("", "dropped");
    body.addParam(nullptr, 1);
    body.addParamStr("level", 12);
    body.addParamf("user", "%s-%d", "farmer", 3);
    body.addParam("list", list);
    rapidjson::StringBuffer text;
    body.toStr(text);
    EXPECT_STREQ(text.GetString(),
                 R"({"id":18446744073709551615,"level":"12","user":"farmer-3","list":["",1099511627776,"0.500000"]})");
}

TEST_F(SerializerTest, TurnsDocumentsIntoEngineObjects)
{
    auto* const root =
        dynamic_cast<Dictionary*>(ParseUtils::parse(json(R"({"n":3.5,"none":null,"l":[[],{"a":true}]})")));
    ASSERT_TRUE(root);
    // Numbers, truths and null become strings: 3.5 turns into 3.500000 and null into an empty one.
    // The empty inner array is missing only in this text: the count below is 2 because it was
    // built, and the writer leaves it out.
    EXPECT_EQ(toJSON(root), R"({"n":"3.500000","none":"","l":[{"a":"true"}]})");
    EXPECT_EQ(dynamic_cast<engine::Array&>(*root->objectForKey("l")).count(), 2);
    EXPECT_EQ(ParseUtils::parse(nullptr), nullptr);
    EXPECT_FALSE(ParseUtils::parseDict(json("[]"), root));
}

TEST_F(SerializerTest, TurnsOneFormatIntoTheOther)
{
    // {"a":[1,null,0.5], 7:nil, "b":{}, "c":0.1, "d":inf}
    const std::string packed = "\x85\xa1"
                               "a\x93\x01\xc0\xca\x3f\0\0\0\x07\xc0\xa1"
                               "b\x80\xa1"
                               "c\xcb\x3f\xb9\x99\x99\x99\x99\x99\x9a\xa1"
                               "d\xca\x7f\x80\0\0"s;
    // From MessagePack, the null element and the member with key 7 don't reach JSON, while packing
    // the same tree again gives back each byte.
    EXPECT_EQ(toJSON(msgPack(packed)), R"({"a":[1,0.5],"b":{},"c":0.1,"d":null})");
    EXPECT_EQ(toMsgPack(msgPack(packed)), packed);

    // 0.5 fits a float exactly and takes four bytes, 0.1 needs a double. 18446744073709551615 is
    // beyond the signed 64-bit range and becomes nil.
    EXPECT_EQ(toMsgPack(json(R"({"a":[1,null,0.5],"b":{},"c":0.1,"d":-300,"e":18446744073709551615})")),
              "\x85\xa1"
              "a\x93\x01\xc0\xca\x3f\0\0\0\xa1"
              "b\x80\xa1"
              "c\xcb\x3f\xb9\x99\x99\x99\x99\x99\x9a\xa1"
              "d\xd1\xfe\xd4\xa1"
              "e\xc0"s);
    // Here the null element is kept, unlike the one that came from MessagePack above.
    EXPECT_EQ(toJSON(json(R"({ "a" : [ 1, null ] })")), R"({"a":[1,null]})");
    EXPECT_EQ(toJSON(static_cast<IDataObject*>(nullptr)), "(none)");
}

TEST_F(SerializerTest, TextsCarryTheOldCodes)
{
    // 31 is the longest text whose length fits in the code byte; 32 and 255 take two length bytes,
    // and 65536 is the first to need four. A one-byte length would do for 255, but this writer
    // doesn't use it.
    const struct
    {
        size_t length;
        std::string code;
    } cases[] = {{31, "\xbf"}, {32, "\xda\x00\x20"s}, {255, "\xda\x00\xff"s}, {65536, "\xdb\x00\x01\x00\x00"s}};
    for (const auto& [length, code] : cases)
    {
        const std::string text(length, 'x');
        const std::string packed = "\x91" + code + text;
        EXPECT_EQ(toMsgPack(json("[\"" + text + "\"]")), packed);
        EXPECT_EQ(toMsgPack(msgPack(packed)), packed);
    }
    // Other writers use a shorter code.
    EXPECT_EQ(toMsgPack(msgPack("\xd9\x20" + std::string(32, 'x'))), "\xda\x00\x20"s + std::string(32, 'x'));
}

TEST_F(SerializerTest, WritesFiles)
{
    const std::string path = std::filesystem::temp_directory_path() / "serializer-test";
    EXPECT_TRUE(m_serializer.writeToJSONFile(json("{ }"), path.c_str()));
    // The file gets no zero byte at the end, so {} is 2 bytes long.
    EXPECT_EQ(std::filesystem::file_size(path), 2u);
    EXPECT_TRUE(m_serializer.writeToMsgPackFile(json("[1]"), path.c_str()));
    std::vector<char> bytes;
    EXPECT_TRUE(m_services.getFileManager()->readFromFile(path.c_str(), bytes));
    // Unlike the JSON file, this one ends with the zero byte of the buffer.
    EXPECT_EQ(std::string(bytes.begin(), bytes.end()), "\x91\x01\0"s);
    EXPECT_FALSE(m_serializer.writeToJSONFile(json("[1]"), "/no/such/folder/file"));
    EXPECT_FALSE(m_serializer.writeToJSONFile(nullptr, path.c_str()));

    Dictionary* const dictionary = Dictionary::create();
    dictionary->setObject(engine::String::create("1.2"), "version");
    m_serializer.writeToFile(dictionary, path.c_str());
    const Dictionary* const read = m_serializer.readFromFile(path.c_str());
    ASSERT_TRUE(read);
    // The cast of a reference throws if the value came back as anything but a String.
    EXPECT_EQ(dynamic_cast<engine::String&>(*read->objectForKey("version")).text(), "1.2");
    std::filesystem::remove(path);
}
}
