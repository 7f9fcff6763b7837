#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaBase.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void leadTo(int itemId)
{
    for (AreaBase* const object : GameScene::sharedInstance()->getGameMapLayer()->getObjects())
        if (object->getId() == itemId)
            return GameScene::sharedInstance()->showFocusAreaBaseLayer(object, 0);
}
}

TEST(UiKitPlay, AGuideLeadsToAnObjectAndHandsItTheNextTouch)
{
    constexpr int luckyCoin = 2413;
    Player player;
    player.pass(1s);
    player.ask([](int itemId) { leadTo(itemId); }, luckyCoin);
    player.pass(2s);
    player.look("guide-to-object");
    player.tap(640, 425);
    player.pass(1s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["oid"], player.findObject(luckyCoin)["oid"].number());
    player.look("guide-gone");
}

TEST(UiKitPlay, TheMenuLeadsToTheFeatures)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.pass(1s);
    player.look("menu");
    player.tap("Calendar");
    player.pass(1s);
    player.look("menu-calendar");
}
