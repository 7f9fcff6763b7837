/*
 * Checks how a farm scene keeps its panels and how the shared scenes are chosen. The panel tests
 * work on a scene of the fixture's own, while the last one asks for the shared scenes and changes
 * global switches, which the fixture's destructor sets back. Panels are held by Ref where they are
 * asked for their parent after closing, since the scene may have let go of them by then.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Scene/Node.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

namespace
{
class GameSceneTest : public testing::Test
{
protected:
    // The switch and the scene manager's state outlive a test, so they are reset here. This body
    // runs before the members are destroyed, while the services still stand.
    ~GameSceneTest() override
    {
        GlobalData::instance()->setFastSwitch(true);
        controllers()->getSceneManager()->setWorkingScene(SceneTypeDefault, true);
        controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    }

    engine::Node* show(const char* name)
    {
        engine::Node* const panel = engine::Node::create();
        panel->setContentSize({10, 10});
        farm->registerAndAddChild(panel, PANEL_ZORDER, name);
        return panel;
    }

    // Members are destroyed from the last to the first: the farm goes before the pool, and both
    // before the services.
    GameServices services;
    engine::AutoreleasePool pool;
    engine::Ref<GameScene> farm = engine::make<GameScene>();
};

TEST_F(GameSceneTest, ClosesPanelsByNameFromTheLastOneOn)
{
    const engine::Ref<engine::Node> first = show("First");
    const engine::Ref<engine::Node> second = show("Second");
    const engine::Ref<engine::Node> third = show("Third");
    // Second is open and named, so First beneath it stays. Further down neither listed name is
    // open, and then Second goes too.
    farm->closeAllLayers("Missing,Second");
    EXPECT_TRUE(first->getParent());

    farm->closeCurrentLayer();
    EXPECT_FALSE(third->getParent());
    EXPECT_TRUE(second->getParent());
    farm->closePanel("First");
    EXPECT_FALSE(first->getParent());

    farm->closeAllLayers("Missing,First");
    EXPECT_FALSE(second->getParent());
    // No panel is left here, and closing must bear that. First then gets a higher tag than Third
    // had, so a name shown again counts as newer.
    farm->closeCurrentLayer();
    EXPECT_GT(show("First")->getTag(), third->getTag());
}

TEST_F(GameSceneTest, APanelTakesThePlaceOfTheLastOne)
{
    const engine::Ref<engine::Node> first = show("First");
    const engine::Ref<engine::Node> second = engine::Node::create();
    farm->showPanel(second, "Second");
    EXPECT_FALSE(first->getParent());
    // A null panel replaces nothing: Second keeps its place.
    farm->showPanel(nullptr, "Third");
    EXPECT_TRUE(second->getParent());
}

TEST_F(GameSceneTest, KnowsWhatTheLargestPanelHides)
{
    // Differs from the real sizes on purpose of the check: the expected rectangles come from the
    // panels' own place and size.
    const engine::Size registered(1, 1);
    for (const char* const name : {"Small", "Large"})
        farm->registerLayer(name, true, registered);
    const auto add = [this](const char* name, const engine::Point& place, const engine::Size& size)
    {
        engine::Node* const panel = engine::Node::create();
        panel->setContentSize(size);
        panel->setPosition(place);
        farm->addChild(panel, PANEL_ZORDER, farm->findLayerTag(name));
    };
    // This panel measures 10 by 10, but its name was registered without a size, so it hides
    // nothing.
    show("WithoutSize");
    EXPECT_EQ(farm->getUICollisionRect(), engine::Rect());
    add("Large", {5, 6}, {30, 20});
    // Small comes later and Large still wins, with 30 by 20 against 4 by 4: size decides, not
    // order.
    add("Small", {1, 2}, {4, 4});
    EXPECT_EQ(farm->getUICollisionRect(), engine::Rect(5, 6, 30, 20));
    farm->closePanel("Large");
    EXPECT_EQ(farm->getUICollisionRect(), engine::Rect(1, 2, 4, 4));
    farm->closePanel("Small");
    EXPECT_EQ(farm->getUICollisionRect(), engine::Rect());
}

TEST_F(GameSceneTest, ThereIsOneForEachFarmWhereFarmsSwitchFast)
{
    // Without fast switching the home scene stands in for the second farm and for a lookup by
    // type, yet the third farm's own accessor still gives a scene owned by that farm.
    GlobalData::instance()->setFastSwitch(false);
    CSceneManager* const scenes = controllers()->getSceneManager();
    GameScene* const home = GameScene::sharedInstance();
    EXPECT_EQ(GameScene::sharedSecondInstance(), home);
    EXPECT_EQ(GameScene::getTheOtherScene(), home);
    EXPECT_EQ(GameScene::getSceneByType(SceneTypeThirdFarm), home);
    EXPECT_EQ(GameScene::sharedThirdInstance()->getOwnerScene(), SceneTypeThirdFarm);

    GlobalData::instance()->setFastSwitch(true);
    GameScene* const second = GameScene::sharedSecondInstance();
    EXPECT_NE(second, home);
    EXPECT_EQ(second->getOwnerScene(), SceneTypeSecondFarm);
    EXPECT_EQ(GameScene::getTheOtherScene(), second);
    // sharedInstance follows the working scene at once; the other scene is asked for only after
    // the current scene has been set as well.
    scenes->setWorkingScene(SceneTypeSecondFarm, true);
    EXPECT_EQ(GameScene::sharedInstance(), second);
    scenes->setCurrentScene(SceneTypeSecondFarm);
    EXPECT_EQ(GameScene::getTheOtherScene(), home);
}
}
