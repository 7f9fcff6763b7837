/*
 * Takes a scripted feature through its whole life on a stage: it gets its data, is launched and
 * drawn, and is closed once by a tap and once by the manager. The number of the scene's children
 * tells whether it is open.
 */
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

/// The sample feature, as the game drives it.
TEST(Gallery, OpensWithItsPicturesAndCloses)
{
    Stage stage;
    GameServices services;
    CQMLuaService& lua = *services->getLuaService();
    const Scripts scripts(lua);
    lua.setBuiltInRootPath("scripts");
    lua.setEnabled(true);
    lua.reset();
    Zentik::CFeatureManager* const features = services->getFeatureManager();
    features->add(new Zentik::CFeature("gallery", false));
    features->getFeature("gallery")->setParsingDataStr(
        R"({"pictures": [{"name": "spring", "title": "Spring flowers"}, {"name": "snow", "title": "The first snow"}]})");
    features->performParsingForAll();

    const int before = stage.scene()->getChildCount();
    features->launch("gallery", nullptr);
    // The end of the download is reported by hand; after it the gallery stands on the scene as one
    // more child.
    features->getFeature("gallery")->onZipResourceDownloadSuccess(1);
    stage.run();
    stage.save("gallery");
    EXPECT_EQ(stage.scene()->getChildCount(), before + 1);
    stage.tap({370, 240});
    EXPECT_EQ(stage.scene()->getChildCount(), before);

    features->launch("gallery", nullptr);
    // This time nobody taps: the manager has to leave the scene as it was before the launch.
    features->shutdownAll();
    EXPECT_EQ(stage.scene()->getChildCount(), before);
    features->deleteAll();
}
