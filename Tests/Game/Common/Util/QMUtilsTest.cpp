/*
 * Checks the helpers of QMUtils: random draws, time, strings, rewards, item files, button layout
 * and calls to Java. What the results depend on is set by the tests: DeviceTime fixes clock and
 * zone, JavaMachine plays the Java side, and a temporary folder serves as the download cache. The
 * shared censor keywords are put back after use.
 */
#include "Game/Common/Util/QMUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/MenuItemLabel.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/Image.h"
#include "Engine/Scene/Node.h"
#include "Engine/Text/Label.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Game/Common/GlobalData.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace
{
constexpr int64_t second = 1000000;

/// Stops the clock, and tells where the device is.
struct DeviceTime
{
    // The call of tzset() makes the C library read the zone that was just put into TZ.
    DeviceTime(int64_t microseconds, const char* zone)
    {
        engine::Clock::set(microseconds);
        setenv("TZ", zone, 1);
        tzset();
    }
    // This runs also when a test is left early, so later tests don't inherit its time and zone.
    ~DeviceTime()
    {
        engine::Clock::set(0);
        unsetenv("TZ");
        tzset();
    }
};
}

TEST(QMUtils, DrawsByWeight)
{
    // Positions count from 1, so three weights need four slots. A weight of 100 out of 400 gives
    // about 500 of 2000 draws, and the 120 allowed is about six standard deviations.
    std::vector<int> counts(4);
    for (int i = 0; i < 2000; ++i)
        ++counts[static_cast<size_t>(QMUtils::indexFromRandomVec({300, 0, 100}))];
    EXPECT_EQ(counts[2], 0);
    EXPECT_NEAR(counts[3], 500, 120) << "draws within one second must differ";
    EXPECT_EQ(counts[1] + counts[3], 2000);

    // A weight of zero isn't drawn, so the second position wins; without a positive weight the
    // answer is -1.
    EXPECT_EQ(QMUtils::indexFromRandomVec({0, 5}), 2);
    EXPECT_EQ(QMUtils::indexFromRandomVec({}), -1);
    EXPECT_EQ(QMUtils::indexFromRandomVec({0, 0}), -1);
    EXPECT_EQ(QMUtils::idFromRandomMap({{7, 0}, {9, 4}}), 9);
    EXPECT_EQ(QMUtils::idFromRandomMap({}), 0);

    // The third number is the count of decimals, and the upper limit isn't reached: one decimal
    // from 0.5 to 0.7 gives 0.5 or 0.6. Equal limits give that limit.
    EXPECT_EQ(QMUtils::numberFromRandomTwoNum(1.5f, 1.5f, 3), 1.5f);
    EXPECT_EQ(QMUtils::numberFromRandomTwoNum(1, 2, 0), 1);
    for (int i = 0; i < 100; ++i)
    {
        const float number = QMUtils::numberFromRandomTwoNum(0.5f, 0.7f, 1);
        EXPECT_TRUE(number == 0.5f || number == 0.6f) << number;
    }
}

TEST(QMUtils, TellsTheDevicesTimeZone)
{
    // The sign in TZ runs the other way: "EAST-5:30" lies east of Greenwich, 5.5 * 3600 = 19800
    // seconds ahead. Zero is written with a minus.
    const struct
    {
        const char* zone;
        const char* text;
        int seconds;
    } cases[] = {{"EAST-5:30", "+0530", 19800}, {"WEST3", "-0300", -10800}, {"UTC0", "-0000", 0}};
    for (const auto& [zone, text, seconds] : cases)
    {
        const DeviceTime time(1600000000 * second, zone);
        EXPECT_EQ(QMUtils::getDeviceTimeZone(), text);
        EXPECT_EQ(QMUtils::getSecondsFromGMT(), seconds);
    }
}

TEST(QMUtils, MeasuresSpansAlsoWhereTheCountRunsOver)
{
    // The clock starts at the largest int in milliseconds and moves on by 5, past what an int
    // holds; the span still comes out as 5.
    const DeviceTime time(0x7FFFFFFFLL * 1000, "UTC0");
    const int start = QMUtils::getMilliCount();
    EXPECT_EQ(start, 0x7FFFFFFF);
    engine::Clock::set(0x80000004LL * 1000);
    EXPECT_EQ(QMUtils::getMilliSpan(start), 5);
    // The start lies 10 ahead, so the difference is -10, and 1048576000 is added to it.
    EXPECT_EQ(QMUtils::getMilliSpan(QMUtils::getMilliCount() + 10), 1048576000 - 10) << "the clock was put back";
}

TEST(QMUtils, JoinsStringsAndLeavesOutOtherObjects)
{
    const auto text = [](const char* content) { return engine::String::create(content); };
    engine::Array* const array = engine::Array::create();
    array->addObject(text("a"));
    array->addObject(engine::Integer::create(1));
    array->addObject(text("b"));
    EXPECT_EQ(QMUtils::joinString(array, ","), "a,b");
    array->addObject(engine::Integer::create(1));
    // A separator follows a string unless it is the last object of the array, so the Integer at
    // the end leaves a comma behind "b".
    EXPECT_EQ(QMUtils::joinString(array, ","), "a,b,");

    array->addObject(text("a"));
    // Strings are compared by their text, as this one is a new object. Removing "a" then takes out
    // both, which leaves 3 of 5.
    EXPECT_EQ(QMUtils::getIndexOfObject(array, text("b")), 2);
    QMUtils::removeStringFromArray(array, "a");
    EXPECT_EQ(array->count(), 3);
    EXPECT_EQ(QMUtils::getIndexOfObject(array, text("a")), -1);
}

TEST(QMUtils, CensorsNames)
{
    GlobalData* const data = GlobalData::instance();
    const std::string before = data->getCensorKeywords();
    data->setCensorKeywords("weed|bug");
    // The keywords form a pattern that ignores case and also matches inside words.
    EXPECT_EQ(QMUtils::censorString("My BUG and Weeds"), "My *** and ****s");
    std::string elevenBugs;
    for (int i = 0; i < 11; ++i)
        elevenBugs += "bug";
    // Ten matches are replaced, which makes 30 stars, and the eleventh stays.
    EXPECT_EQ(QMUtils::censorString(elevenBugs), std::string(30, '*') + "bug");
    EXPECT_EQ(QMUtils::censorString("\x03\x78\x80\x8C"), "");

    // This isn't a valid pattern, and the text comes back unchanged.
    data->setCensorKeywords("(");
    EXPECT_EQ(QMUtils::censorString("bug"), "bug");
    data->setCensorKeywords("x*");
    EXPECT_EQ(QMUtils::censorString("bug"), "bug") << "an empty match must end";
    data->setCensorKeywords(before);
}

TEST(QMUtils, ReadsPoints)
{
    const struct
    {
        const char* text;
        engine::Point point;
    } cases[] = {{"3,-4.5", {3, -4.5f}}, {"7", {7, 0}}, {"", {}}};
    for (const auto& [text, point] : cases)
        EXPECT_EQ(QMUtils::getPointFromString(engine::String::create(text)), point) << text;
}

TEST(QMUtils, NamesRewards)
{
    // A number at the start is enough for an item id, provided it isn't 0.
    const struct
    {
        const char* word;
        QMUtils::StoreItemType type;
    } cases[] = {{"rc", QMUtils::StoreItemTypeRC},         {"barn", QMUtils::StoreItemTypeBarn},
                 {"12abc", QMUtils::StoreItemTypeId},      {"0", QMUtils::StoreItemTypeInvalid},
                 {"Coins", QMUtils::StoreItemTypeInvalid}, {"", QMUtils::StoreItemTypeInvalid}};
    for (const auto& [word, type] : cases)
        EXPECT_EQ(QMUtils::getStoreItemType(word), type) << word;
    EXPECT_EQ(QMUtils::storeItemImagePath(QMUtils::StoreItemTypeGas, 3), "100254.png");
    EXPECT_EQ(QMUtils::storeItemImagePath(QMUtils::StoreItemTypeId, 3), "");
}

TEST(QMUtils, FindsAnItemsFilesAmongTheDownloadsFirst)
{
    const std::string root = testing::TempDir() + "items";
    const GameServices services;
    services->getResourceManager()->setCacheRootPath(root.c_str());
    // Item 12 has a folder, 13 just a neighbor picture, which is found when the flag is true, and
    // 14 a broken file. Without the flag, 13 falls back to localItemResources.
    writeFile(root + "/12/maker.json", R"({"parts": ["wheel", 3]})");
    writeFile(root + "/13_neighbor.png", "picture");
    writeFile(root + "/14/maker.json", "{");
    writeFile(root + "/ground.pkmz", "compressed picture");

    EXPECT_EQ(QMUtils::getDocumentResourcePath(false, 12), root);
    EXPECT_EQ(QMUtils::getDocumentResourcePath(false, 13), "localItemResources");
    EXPECT_EQ(QMUtils::getDocumentResourcePath(true, 13), root);
    EXPECT_EQ(QMUtils::getDocumentResourcePath(false, 0), root);
    EXPECT_TRUE(QMUtils::isResourceAvailable(12));
    EXPECT_EQ(QMUtils::getAvailableResourcePath("12/maker.json", false), root + "/12/maker.json");
    // With true the answer is the folder in which the file was found, with false the whole path.
    EXPECT_EQ(QMUtils::getAvailableResourcePath("12/maker.json", true), root);
    EXPECT_EQ(QMUtils::getAvailableResourcePath("12/none.json", true), "");
    // The file ground.pkmz makes the picture available, but the path keeps the name that was asked
    // for.
    EXPECT_EQ(QMUtils::getAvailableResourcePath("ground.png", false), root + "/ground.png");

    const auto* const maker = dynamic_cast<engine::Dictionary*>(QMUtils::convertToCType(12));
    ASSERT_TRUE(maker);
    // Objects other than strings are left out by joinString(), so the 3 in the file was read as a
    // string.
    EXPECT_EQ(QMUtils::joinString(dynamic_cast<engine::Array*>(maker->objectForKey("parts")), " "), "wheel 3");
    EXPECT_FALSE(QMUtils::convertToCType(13));
    EXPECT_FALSE(QMUtils::convertToCType(14));
    // The folder goes, and the name ends at its first dot, so ".hidden" gives an empty one.
    EXPECT_EQ(QMUtils::getImageName("a/b/c.d.png")->text(), "c");
    EXPECT_EQ(QMUtils::getImageName("dir/.hidden")->text(), "");
    std::filesystem::remove_all(root);
}

TEST(QMUtils, CentresCaptionAndIconInAButton)
{
    engine::Label* const caption = engine::Label::create("", "", 12);
    engine::MenuItemLabel* const button = engine::MenuItemLabel::create(caption);
    caption->setContentSize({60, 10});
    button->setContentSize({200, 50});
    engine::Node* const icon = engine::Node::create();
    icon->setContentSize({40, 40});

    // Caption, gap and icon take 60 + 4 + 40 = 104 of the 200, which leaves 48 on either side. The
    // caption starts at 48 and the icon at 48 + 60 + 4 = 112.
    QMUtils::setIconButtonContentCenter(button, icon, -0.1f, 4);
    EXPECT_EQ(caption->getPosition(), engine::Point(48, 25));
    EXPECT_EQ(icon->getPosition(), engine::Point(112, 25));
}

TEST(QMUtils, AsksTheJavaSide)
{
    const GameServices services;
    EXPECT_EQ(QMUtils::getDeviceGAID(), "") << "without Java";
    EXPECT_EQ(QMUtils::getTotalRAM(), 0);

    JavaMachine java;
    java.answer("NQMUtils.getProxyServer", "proxy:80");
    EXPECT_EQ(QMUtils::getProxyServer(), "proxy:80");
    java.fail("NQMUtils.getProxyServer");
    EXPECT_EQ(QMUtils::getProxyServer(), "proxy:80") << "the last one stays";
    // An empty answer replaces the proxy from before, whereas a failed call leaves it.
    java.answer("NQMUtils.getProxyServer", "");
    EXPECT_EQ(QMUtils::getProxyServer(), "");

    // Later tests talk to servers without one.
    java.answer("NQMUtils.getProxyServer", "");
    EXPECT_EQ(QMUtils::getProxyServer(), "");

    // One line break at the end is cut off and no more; other bytes pass unchanged.
    const struct
    {
        const char* digest;
        const char* signature;
    } cases[] = {{"abc\n", "abc"}, {"abc\n\n", "abc\n"}, {"abc\xC3\xA9", "abc\xC3\xA9"}, {"", ""}};
    for (const auto& [digest, signature] : cases)
    {
        java.answer("NQMUtils.GenerateSha256", digest);
        EXPECT_EQ(QMUtils::hAndroidsha256("key", "text"), signature);
    }

    // Clears the notes of the calls above, so that the list holds just the three that follow.
    java.takeNotes();
    QMUtils::uploadPurchaseEvent(4.99, "EUR");
    QMUtils::submitAchievement("first_harvest", 0.5f);
    QMUtils::maintainAlert();
    EXPECT_EQ(java.takeNotes(),
              (std::vector<std::string>{"NQMUtils.uploadPurchaseEvent(4.99, EUR)",
                                        "NQMUtils.submitAchievement(first_harvest, 0.5)", "NQMUtils.exitGame()"}));
}

TEST(QMUtils, KnowsAFullDevice)
{
    const GameServices services;
    EXPECT_FALSE(QMUtils::isDeviceNearlyFull()) << "without Java";
    const JavaMachine java;
    // The second case is 100 MiB and still counts as full. The third needs the 64-bit type, since
    // 1 << 40 is beyond an int.
    const struct
    {
        int64_t free;
        bool isFull;
    } cases[] = {{0, true}, {100 << 20, true}, {int64_t{1} << 40, false}};
    for (const auto& [free, isFull] : cases)
    {
        java.answer("NQMUtils.getAvailableSpaceInBytes", free);
        EXPECT_EQ(QMUtils::isDeviceNearlyFull(), isFull) << free;
    }
}

TEST(QMUtils, SaysWhenAPictureDoesntReachTheAlbum)
{
    // Declared before services, so it outlives the event center it is connected to.
    struct Asker : engine::has_slots
    {
        void hear(bool success) { heard.push_back(success); }
        std::vector<bool> heard;
    } asker;
    const GameServices services;
    const JavaMachine java;
    services->getEventCenter()->sigImageSaved.connect(&asker, &Asker::hear);
    constexpr uint8_t white[] = {255, 255, 255, 255};
    engine::Image* const picture = engine::Image::createWithPixels(white, 1, 1);
    // Java is asked, as the one note shows, and its failure comes back as false.
    java.fail("NQMUtils.saveImageToPhotoLibrary");
    QMUtils::saveImageToPhotoLibrary(picture);
    EXPECT_EQ(java.takeNotes().size(), 1u);
    EXPECT_EQ(asker.heard, std::vector<bool>{false}) << "refused";

    // Without its pixels the picture can't be written, so false is heard and Java isn't asked.
    picture->takePixels();
    QMUtils::saveImageToPhotoLibrary(picture);
    EXPECT_EQ(asker.heard, (std::vector<bool>{false, false})) << "not written";
    EXPECT_TRUE(java.takeNotes().empty());
}
