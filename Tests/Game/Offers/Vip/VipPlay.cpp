#include "Engine/Render/NineSliceSprite.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Offers/Vip/VipPackPanel.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(VipPlay, EachDayHasItsPointsAndPresents)
{
    constexpr int claimPoints = 2;
    constexpr int claimPacks = 3;
    constexpr int panelTag = 7001;
    const auto open = []
    {
        engine::Node* const content =
            getApp()->getLayoutManager()->loadCCBILayout("vipPack.ccbi", nullptr, nullptr, true);
        VipPackPanel* const panel = VipPackPanel::create(content, nullptr);
        const engine::Size window = getWindow();
        content->setPosition(window.width / 2, window.height / 2);
        engine::NineSliceSprite* const board = makeNineSlice("window_board.png");
        constexpr float rim = 80;
        const engine::Size& size = content->getContentSize();
        board->setContentSize({size.width + rim, size.height + rim});
        board->setPosition(content->getPosition());
        MaskLayer* const mask = MaskLayer::node();
        mask->addChild(board);
        mask->addChild(panel);
        GameScene::sharedInstance()->addChild(mask, 100, panelTag);
    };
    Player player(R"({"vip": {"data": {"point": 290}}})");
    player.pass(1s);
    player.ask(open);
    player.pass(1s);
    player.look("vip");
    EXPECT_TRUE(player.sees("290/300"));
    EXPECT_TRUE(player.sees("2/2"));

    player.tap(claimPoints);
    player.pass(1s);
    player.look("vip-level-2");
    EXPECT_TRUE(player.sees("310/600"));
    player.saved("getVipLoginPoint");

    player.tap(claimPacks);
    player.pass(1s);
    player.look("vip-packs");
    player.tap("Use");
    player.waitFor("Take");
    player.look("vip-presents");
    player.tap("Take");
    player.pass(5s);
    player.look("vip-claimed");
    EXPECT_TRUE(player.sees("0/2"));

    player.tap("VIP");
    player.waitFor("Level 3 brings:");
    player.pass(1s);
    player.look("vip-programme");

    player.restart();
    EXPECT_EQ(player.ask([] { return VipManager::instance()->getCurrVipPoints(); }), 310);
    EXPECT_TRUE(player.ask([] { return VipManager::instance()->isDailyVipClaimed(); }));
    player.pass(24h);
    player.restart();
    EXPECT_FALSE(player.ask([] { return VipManager::instance()->isDailyVipClaimed(); }));

    // The presents come although the panel closes before the answer, and the game takes touches again.
    player.ask(open);
    player.tap(claimPacks);
    player.pass(1s);
    player.setServer(Player::Server::Slow);
    player.tap("Use");
    player.pass(1s);
    player.ask([] { GameScene::sharedInstance()->removeChildByTag(panelTag); });
    player.waitFor("Take");
    player.tap("Take");
    player.pass(5s);
    EXPECT_FALSE(player.sees("Take"));
}
