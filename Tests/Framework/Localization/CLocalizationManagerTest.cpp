/*
 * Writes small text files into a folder of its own and checks which text the localization manager
 * then answers for a key. The fixture empties the folder, points the resource manager at it and
 * names the languages and the parameter tokens. A test writes its files first and then chooses a
 * language, because the texts are read at that moment or by a reload. Lookups and the filling of
 * parameters work on what was read last.
 */
#include "Framework/Localization/CLocalizationManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

#include <climits>
#include <filesystem>
#include <fstream>

using namespace Zentik;

namespace
{
/// A binary property list with one short text.
std::string binaryList(const std::string& key, const std::string& text)
{
    // A dictionary with one entry, whose key is object 1 and whose text is object 2.
    std::string bytes = "bplist00\xD1\x01\x02";
    // The dictionary starts at byte 8, after the header, and the key at 11, after the dictionary's
    // three bytes.
    std::string offsets = "\x08\x0B";
    // The low half of the byte holds the length, so key and text may have at most 14 characters;
    // 15 would mean that the length follows.
    bytes += static_cast<char>(0x50 | key.size());
    bytes += key;
    offsets += static_cast<char>(bytes.size());
    bytes += static_cast<char>(0x50 | text.size());
    bytes += text;
    std::string trailer(32, '\0');
    trailer[6] = trailer[7] = 1; // bytes of an offset and of a reference
    trailer[15] = 3;             // objects
    // The table of offsets begins where the objects end. For "barn" and "Scheuer" that is 8 + 3 +
    // 5 + 8 = 24, and one byte is enough for it.
    trailer[31] = static_cast<char>(bytes.size());
    return bytes + offsets + trailer;
}

/// Has downloaded and packaged texts.
class CLocalizationManagerTest : public testing::Test
{
protected:
    CLocalizationManagerTest()
    {
        // The folder is the same for each test, so files of an earlier one would be read as well.
        std::filesystem::remove_all(root);
        services.getResourceManager()->setCacheRootPath((root + "/cache").c_str());
        services.getResourceManager()->setBuiltInRootPath(root.c_str());
        for (const char* const code : {"en", "de", "fr"})
            texts->addSupportLanguage(code);
        texts->setDefaultLanguage("en");
        texts->setSingleParamToken("%@");
        texts->setMultipleParamToken("__val");
    }

    /// The folder is "cache" or "loc".
    void write(const std::string& folder, const std::string& language, const std::string& content) const
    {
        const std::string path = root + "/" + folder + "/" + language + ".lproj";
        std::filesystem::create_directories(path);
        std::ofstream(path + "/Localizable.strings") << content;
    }

    Services services;
    const std::string root = engine::Files::getWritablePath() + "texts";
    CLocalizationManager* const texts = services.getLocalizationManager();
};
}

TEST_F(CLocalizationManagerTest, ReadsLinesOfKeysAndTexts)
{
    const auto accents = [](int count)
    {
        std::string text;
        while (count-- > 0)
            text += "é";
        return text;
    };
    write("loc", "en",
          "/* Signs */\n"
          "\"barn\" = \"Barn\";\n"
          "\"two\" = \"First\\nsecond\nthird\";\n"
          "\"accent\" = \"Caf\\xC3\\xA9\";\n"
          "\"broken\" = \"a \"quote\";\n"
          "\"barn\" = \"Big barn\";\n"
          "\"long\" = \"" +
              accents(2000) + "\";\n");
    ASSERT_TRUE(texts->setCurrentLanguage("en"));
    EXPECT_STREQ(texts->getString("barn", nullptr), "Big barn");
    EXPECT_STREQ(texts->getString("two", nullptr), "First\nsecond\nthird");
    EXPECT_STREQ(texts->getString("accent", nullptr), "Café");
    // The 4000 bytes are cut to 2046, which is 1023 whole letters of two bytes, so no half letter
    // stays at the end.
    EXPECT_EQ(texts->getString("long", nullptr), accents(1023));
    // The stray quote spoils this line alone. A key without a text answers itself, even when
    // another default is given.
    EXPECT_STREQ(texts->getString("broken", "other"), "broken");
    // The key's temporary string is gone after this statement, so the answer must not point into
    // it.
    const char* const missing = texts->getString(std::string("a_key_put_together_for_this_call").c_str(), nullptr);
    EXPECT_STREQ(missing, "a_key_put_together_for_this_call");
    EXPECT_STREQ(texts->getString(nullptr, "other"), "other");
}

TEST_F(CLocalizationManagerTest, PrefersDownloadedTextsAndTheChosenLanguage)
{
    write("loc", "en", R"("barn" = "Barn";)");
    write("loc", "de", "\"barn\" = \"Scheune\";\n\"well\" = \"Brunnen\";");
    ASSERT_TRUE(texts->setCurrentLanguage("de"));
    EXPECT_STREQ(texts->getString("barn", nullptr), "Scheune");

    write("cache", "de", binaryList("barn", "Scheuer"));
    // A new file alone changes nothing; reload works only after it has been asked for.
    EXPECT_FALSE(texts->reload());
    texts->setNeedReloadLocalization(true);
    EXPECT_TRUE(texts->reload());
    EXPECT_STREQ(texts->getString("barn", nullptr), "Scheuer");
    EXPECT_STREQ(texts->getString("well", nullptr), "Brunnen") << "newer than what was downloaded";

    // There are no French texts, and Polish isn't supported.
    ASSERT_TRUE(texts->setCurrentLanguage("fr"));
    EXPECT_STREQ(texts->getString("barn", nullptr), "Barn");
    EXPECT_EQ(texts->getCurrentLanguage(), "fr");
    ASSERT_TRUE(texts->setCurrentLanguage("pl"));
    EXPECT_EQ(engine::UserDefaults::instance()->getString("CurrentLang"), "en");
    EXPECT_FALSE(texts->setCurrentLanguage(""));
}

TEST_F(CLocalizationManagerTest, KeepsItsTextsWhenThereAreNoOthers)
{
    write("loc", "en", R"("barn" = "Barn";)");
    ASSERT_TRUE(texts->setCurrentLanguage("en"));
    std::filesystem::remove_all(root);
    EXPECT_FALSE(texts->setCurrentLanguage("de"));
    EXPECT_STREQ(texts->getString("barn", nullptr), "Barn");
}

TEST_F(CLocalizationManagerTest, FillsInParameters)
{
    write("loc", "en", "\"one\" = \"%@ of %@\";\n\"many\" = \"__val1 and __val0, __val1\";");
    ASSERT_TRUE(texts->setCurrentLanguage("en"));
    // Only the first token is filled, and the filled-in text is not searched again.
    EXPECT_STREQ(texts->getStringWithString("one", "%@"), "%@ of %@");
    EXPECT_STREQ(texts->getStringWithInt("one", -5), "-5 of %@");
    EXPECT_STREQ(texts->getStringWithLongLong("one", LLONG_MIN), "-9223372036854775808 of %@");
    EXPECT_STREQ(texts->getStringWithFloat("one", 1.5f), "1.500000 of %@");
    EXPECT_STREQ(texts->getStringWithString(nullptr, "x"), "");

    auto* const values = engine::Array::create();
    values->addObject(engine::String::create("Ann"));
    values->addObject(engine::String::create("Bob"));
    EXPECT_STREQ(texts->getStringWithList("many", values), "Bob and Ann, Bob");
    EXPECT_STREQ(texts->getStringWithList("many", nullptr), "many");

    // What fills a parameter is taken as it stands.
    values->removeAll();
    values->addObject(engine::String::create("Ann"));
    values->addObject(engine::String::create("__val0"));
    // Replacing one number after the other could turn the inserted "__val0" into "Ann".
    EXPECT_STREQ(texts->getStringWithList("many", values), "__val0 and Ann, __val0");
}
