/*
 * Checks how a device's language is turned into the game's code, and which table, server language
 * and number format are in use after init.
 */
#include "Game/Session/Application/CQMLocalizationManager.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(CQMLocalizationManager, KnowsTheDevicesLanguages)
{
    // The region is mostly dropped, so "pt-BR" gives "pt", and Chinese keeps its script, as in
    // "zh-Hans". Arabic of another region falls to "ar-AE", and "ru-RU" stays whole.
    const struct
    {
        const char* os;
        const char* code;
    } cases[] = {{"zh-Hans-CN", "zh-Hans"}, {"zh-Hant-TW", "zh-Hant"}, {"pt-BR", "pt"}, {"ar-SA", "ar-AE"},
                 {"ar-AE", "ar-AE"},        {"ru-RU", "ru-RU"},        {"sv-SE", "sv"}, {"", ""}};
    for (const auto& [os, code] : cases)
    {
        // The old text shows that the result is replaced, even by an empty one when the device
        // names no language.
        std::string out = "old";
        CQMLocalizationManager::getRealOSLanguage(os, out);
        EXPECT_EQ(out, code) << os;
    }
}

TEST(CQMLocalizationManager, AlwaysReadsTheTableOfSimplifiedChinese)
{
    const GameServices services;
    services->getResourceManager()->setBuiltInRootPath(engine::Files::getResourcePath().c_str());
    CQMLocalizationManager* const texts = services->getLocalizationManager();
    EXPECT_STREQ(texts->getServerLanguage(), "en_US");

    // A stored "fr" does not count: after init the language is still "zh-Hans", and the server
    // language has gone from "en_US" to "zh".
    engine::UserDefaults::instance()->setString("CurrentLang", "fr");
    texts->init();
    EXPECT_EQ(texts->getCurrentLanguage(), "zh-Hans");
    EXPECT_STREQ(texts->getServerLanguage(), "zh");
    EXPECT_STREQ(texts->getString("cancel", ""), "Cancel");
    std::string number;
    texts->formatNumber(1234567, number);
    EXPECT_EQ(number, "1,234,567");
}
