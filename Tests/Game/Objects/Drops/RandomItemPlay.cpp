/*
 * Drops two items with the same name into the scene and expects a single window that counts them
 * together. Both effects are made in one call to player.ask, so their prompts are pushed one right
 * after the other.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Drops/RandomItemDropDemo.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RandomItemPlay, AnItemJumpsAndIsNamedOnceForAllOfItsKind)
{
    Player player;
    player.pass(2s);
    const auto drop = []
    {
        const engine::Size window = engine::Director::instance()->getWindowSize();
        // The places are shares of the window's width: at a width of 1000 the items lie at 400 and
        // 600.
        for (const float place : {0.4f, 0.6f})
        {
            RandomItemDropDemo* const effect = RandomItemDropDemo::create();
            effect->setName("Clover leaf");
            effect->setSprite(engine::Sprite::create("localItemResources/1805.png"));
            effect->setPosition(window.width * place, window.height / 2);
            GameScene::sharedInstance()->addChild(effect, 100);
            // Comes last, when the effect has its name and picture and belongs to the scene.
            effect->pushPromptWindow();
        }
        return 0;
    };
    player.ask(drop);
    player.waitFor("You have found 2 × Clover leaf");
    player.pass(2s);
    player.look("random-item");
    player.tap("OK");
    player.pass(1s);
    // One OK must be enough. If the second item had a window of its own, the name would still be
    // on the screen.
    EXPECT_FALSE(player.sees("Clover leaf"));
}
