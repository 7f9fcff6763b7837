/*
 * Runs the gallery's script as a feature, feeds it a data text and asks for the results through
 * the C++ functions around it. The order is fixed: the script service is set up and reset, the
 * feature is added, its data is set, and only then is it parsed. The answers must fall back to 0
 * once the feature is shut down and deleted.
 */
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Gallery/GalleryScript.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

/// The sample feature, as the game drives it.
TEST(Gallery, TellsHowFarItsItemsAre)
{
    const Stage stage;
    GameServices services;
    CQMLuaService& lua = *services->getLuaService();
    const Scripts scripts(lua);
    lua.setBuiltInRootPath("scripts");
    lua.setEnabled(true);
    lua.reset();
    Zentik::CFeatureManager* const features = services->getFeatureManager();
    features->add(new Zentik::CFeature("gallery", false));
    // Puts the start half an hour before now, so the durations in the settings decide what is
    // finished. The brace closes the item's object.
    const std::string start = R"(, "startTime": )" + std::to_string(getServerSeconds() - 1800) + "}";
    const std::string data = R"({"points": 12, "sets": {"1": 1}, "items": {"50": {"state": 1)" + start +
                             R"(, "51": {"state": 1)" + start + R"(, "52": {"state": 3)" + start +
                             R"(}, "setting": {"levels": [0, 10, 25], "sets": {}, "items": {
        "50": {"points": 1, "duration": 3600}, "51": {"points": 1, "duration": 1800},
        "52": {"points": 1, "duration": 60}, "53": {"points": 1, "duration": 60}}}})";
    features->getFeature("gallery")->setParsingDataStr(data.c_str());
    features->performParsingForAll();

    CCollectionHouse& house = *CCollectionHouse::sharedInstance();
    // Item 50 needs 3600 seconds and is still at work after 1800. Item 51 needs 1800 and is done,
    // so it is told as 2 although 1 was saved. Item 53 has settings but no saved entry and is new;
    // 54 has neither and is unknown.
    const struct
    {
        int item;
        bool isKnown;
        int state;
    } cases[] = {{50, true, GalleryItemRegistering},
                 {51, true, 2},
                 {52, true, GalleryItemRewarded},
                 {53, true, GalleryItemNew},
                 {54, false, 0}};
    for (const auto& [item, isKnown, state] : cases)
    {
        EXPECT_EQ(house.canItemBeRegistered(item), isKnown) << item;
        EXPECT_EQ(getGalleryItemData(item, "state"), state) << item;
    }
    EXPECT_EQ(getCurrentProcessItemID(), 50);
    // Owed to item 51, which is done but not yet rewarded.
    EXPECT_TRUE(isGalleryRewarding());
    // 12 points reach the second threshold of 10 but not 25.
    EXPECT_EQ(getSelfGalleryLevel(), 2);
    EXPECT_TRUE(house.isSetRegistered(1));
    EXPECT_FALSE(house.isSetRegistered(2));

    features->shutdownAll();
    EXPECT_EQ(getCurrentProcessItemID(), 0);
    features->deleteAll();
    EXPECT_EQ(getSelfGalleryLevel(), 0);
}
