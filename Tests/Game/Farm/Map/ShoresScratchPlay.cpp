/*
 * Moves the running game to chosen spots of the island, the home farm and three friends' farms and
 * looks at each under a name; it asserts nothing. Most views go through show, which hides the HUD,
 * sets the scale and centres a point of the land. The HUD stays hidden afterwards, so a test that
 * needs one of its buttons must bring it back.
 */
#include "Engine/Scene/Director.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void show(Player& player, int x, int y, int scale, const char* name)
{
    player.ask([](int px, int py, int s)
    {
        LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
        if (hudOnScreen()) hudOnScreen()->setVisible(false);
        // The lower limit drops first, to below the smallest scale asked for here, 22 percent or
        // 0.22.
        land->setMinScale(0.05f);
        land->setScale(static_cast<float>(s) / 100);
        // Measured after scaling, which changes where the point lies. From (900, 500) in a window
        // of 1000 by 600 the land would move by (-400, -200).
        const engine::Point at = land->convertToWorldSpace(engine::Point(float(px), float(py)));
        const engine::Size w = engine::Director::instance()->getWindowSize();
        land->setPosition(land->getPosition() + engine::Point(w.width / 2, w.height / 2) - at);
        return 0;
    }, x, y, scale);
    player.pass(100ms);
    player.look(name);
}
}

TEST(ShoresScratch, Island)
{
    Player player(R"({"level": 9})");
    player.pass(2s);
    goToIsland(player);
    show(player, 1895, 1457, 38, "zz-island-all");
    show(player, 2300, 1300, 60, "zz-island-mid");
    show(player, 5116, 1759, 38, "zz-water-all");
    show(player, 1000, 1850, 60, "zz-headland");
}

TEST(ShoresScratch, Home)
{
    Player player(R"({"level": 9})");
    player.pass(2s);
    show(player, 3072, 2500, 22, "zz-home-wide");
    show(player, 3600, 3400, 38, "zz-home-all");
    show(player, 3700, 3500, 60, "zz-home-up");
    show(player, 4300, 3200, 60, "zz-home-right");
}

TEST(ShoresScratch, Friends)
{
    Player player(R"({"level": 9})");
    player.pass(2s);
    for (const char* const who : {"juniper", "reed", "hazel"})
    {
        visit(player, who, true);
        player.look(std::string("zz-friend-") + who);
        show(player, 1700, 1200, 50, (std::string("zz-friend-all-") + who).c_str());
        // The last show hid the HUD, which the tap on the way home needs.
        player.ask([] { hudOnScreen()->setVisible(true); return 0; });
        player.tap(HUDTag::backHomeItem);
        player.waitFor([] { return isOn<SceneTypeDefault>(); });
        player.pass(3s);
    }
}
