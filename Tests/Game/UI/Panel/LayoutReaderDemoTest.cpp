/*
 * Puts a small layout where downloads are kept and has LayoutReaderDemo load it, with its size and
 * its child.
 */
#include "Game/UI/Panel/LayoutReaderDemo.h"

#include "Engine/Base/Array.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Stage.h"

TEST(LayoutReaderDemo, ShowsADownloadedLayoutWhichMayNameItself)
{
    const GameServices services;
    Stage stage;
    const std::filesystem::path root = std::filesystem::temp_directory_path() / "layout-demo";
    services->getResourceManager()->setCacheRootPath(root.c_str());
    // There is no layout in the folder yet, so nothing can be created.
    EXPECT_FALSE(LayoutReaderDemo::create());

    // The layout has a child of the very class that loads it, so loading must not go round in
    // circles.
    const LayoutFile file(R"({"root": {"size": [90, 60], "children": [{"class": "LayoutReaderDemo", "tag": 3}]}})");
    std::filesystem::create_directories(root / "0_demo");
    std::filesystem::copy_file(file.path(), root / "0_demo/0.ccbi", std::filesystem::copy_options::overwrite_existing);
    LayoutReaderDemo* const demo = LayoutReaderDemo::create();
    ASSERT_TRUE(demo);
    EXPECT_EQ(demo->getContentSize(), engine::Size(90, 60));
    const auto* const shown = static_cast<engine::Node*>(demo->getChildren()->first());
    EXPECT_TRUE(dynamic_cast<LayoutReaderDemo*>(shown->childByTag(3)));
    stage.add(demo);
    stage.run();
    // Otherwise the next run would find the layout, and the first create() would no longer give
    // null.
    std::filesystem::remove_all(root);
}
