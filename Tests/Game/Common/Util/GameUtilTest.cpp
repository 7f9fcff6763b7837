/*
 * Checks the helpers for texts, blurring, touches and camera moves, and two classes that are
 * reached through Lua, CSwitchToBuilding and UserProperty. The text and blur tests need no
 * services; the others build GameServices first and then a Stage or Scripts. The camera test works
 * on shared objects, which it puts back at its end.
 */
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include "Engine/Base/Values.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/StringProcessor.h"
#include "Game/Common/Util/UserProperty.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

TEST(GameUtil, WritesTimesAndWrapsTexts)
{
    // No more than two units are written, and one that is zero is left out: 3725 seconds are 1h 2m
    // 5s and give "1h2m", while 3600 give "1h".
    const struct
    {
        int seconds;
        const char* text;
    } times[] = {{3725, "1h2m"}, {3600, "1h"}, {3599, "59m59s"}, {60, "1m"}, {59, "59s"}, {-3, "-3s"}};
    for (const auto& [seconds, text] : times)
        EXPECT_EQ(GameUtil::getTimeStrFromSecond(seconds), text);
    // The hour is dropped: 3725 - 3600 = 125 seconds, which is 02:05.
    EXPECT_EQ(GameUtil::getCountDownStr(3725)->text(), "02:05");
    EXPECT_EQ(GameUtil::getCountDownStr(-1), nullptr);

    // Runs of spaces shrink to one, and those at the end go. The width counts characters, not
    // bytes: "ääää öö" has 13 bytes but fits into 7. At width 15 a word of 18 letters stays whole,
    // and one of 20 is cut after the 18th.
    const struct
    {
        const char* text;
        int width;
        const char* wrapped;
    } lines[] = {{"aaa  bbb ccc ", 7, "aaa bbb\nccc"},
                 {"abcdefghijklmnopqrst", 15, "abcdefghijklmnopqr\nst"},
                 {"abcdefghijklmnopqr", 15, "abcdefghijklmnopqr"},
                 {"ääää öö", 7, "ääää öö"},
                 {"  ", 5, ""}};
    for (const auto& [text, width, wrapped] : lines)
        EXPECT_EQ(GameUtil::getWrapedUTF8String(text, 0, width), wrapped);
    std::string first;
    std::string second;
    StringProcessor::splitTwoParts("the windmill turns in the wind", first, second);
    EXPECT_EQ(first + "|" + second, "the windmill|turns in the");

    // Blanks at the ends go, the tab becomes a space, and letters outside ASCII are raised too.
    EXPECT_EQ(GameUtil::preprocessKeyWord(" red\tapple \n"), "RED APPLE");
    EXPECT_EQ(GameUtil::preprocessKeyWord("Zoë анна İbrahim 苹果"), "ZOË АННА IBRAHIM 苹果");
    EXPECT_EQ(GameUtil::split("a,,b,", ','), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(GameUtil::WstringToString(GameUtil::StringToWstring("Käse 奶酪")), "Käse 奶酪");
}

TEST(GameUtil, BlursWithoutChangingWhatIsOneColour)
{
    constexpr int width = 5;
    constexpr int height = 3;
    std::vector<unsigned char> pixels(width * height * 4, 200);
    std::vector<unsigned char> blurred(pixels.size());
    const auto blur = [&](int radius)
    { GameUtil::GaussianFilter(pixels.data(), blurred.data(), engine::PixelFormat::RGBA8888, width, height, radius); };
    // A radius larger than the picture must not darken its edges; a difference of 2 is allowed for
    // rounding.
    blur(9);
    for (const int value : blurred)
        EXPECT_NEAR(value, 200, 2);

    // Pixel 7 is row 1, column 2, as a row has 5 pixels of 4 bytes.
    pixels[4 * 7] = 0; // the red of the middle
    // A radius below zero copies the pixels as they are.
    blur(-4);
    EXPECT_EQ(blurred, pixels);
    // The dark spot spreads evenly: the middle takes red from its neighbours, 6 and 8 lose the
    // same amount, and the corner, being farther off, loses less.
    blur(2);
    EXPECT_GT(blurred[4 * 7], 0);
    EXPECT_LT(blurred[4 * 6], 200);
    EXPECT_EQ(blurred[4 * 6], blurred[4 * 8]);
    EXPECT_GT(blurred[0], blurred[4 * 6]);
}

TEST(GameUtil, FindsAndBlocksTouches)
{
    const GameServices services;
    Stage stage;
    auto* const button = engine::MenuItem::create();
    button->setContentSize({40, 20});
    // The button lies around its position: 40 by 20 at (100, 100) covers x from 80 to 120 and y
    // from 90 to 110.
    button->setPosition(100, 100);
    stage.add(button);
    EXPECT_TRUE(containsTouchLocation(engine::Point(119, 109), button));
    EXPECT_TRUE(GameUtil::isTouchedNode(button, 81, 91));
    EXPECT_FALSE(GameUtil::isTouchedNode(button, 121, 100) || containsTouchLocation(engine::Point(79, 100), button));

    const int before = stage.scene()->getChildCount();
    // Blocks are counted, so two calls need two unblocks.
    GameUtil::blockTouch();
    GameUtil::blockTouch();
    GameUtil::unblockTouch();
    EXPECT_EQ(stage.scene()->getChildCount(), before + 1) << "still blocked once";
    GameUtil::unblockTouch();
    EXPECT_EQ(stage.scene()->getChildCount(), before);
}

TEST(CSwitchToBuilding, TakesItsDelegateFromScripts)
{
    const GameServices services;
    const Scripts scripts(*services->getLuaService());
    engine::openScriptModule(scripts.stack.getState(), "Game");
    scripts.run(R"(
        local tip = CWorkshopToProductionHouse:create('There is no such house')
        note(CSwitchToBuilding:create(10, 46, MapPosition(1, 2), tip):getProduct())
        CSwitchToBuilding:purge())");
    EXPECT_EQ(scripts.takeNotes(), "46;");
}

TEST(UserProperty, IsWhatTheScriptsSay)
{
    const GameServices services;
    const Scripts scripts(*services->getLuaService());
    std::string text = "kept";
    bool isFrame = false;
    UserProperty::getName("shell", text);
    EXPECT_EQ(text, "kept");
    EXPECT_FALSE(UserProperty::isUserProperty("shell"));

    // The two values of getIcon fill text and isFrame, and the number from getName arrives as "7".
    scripts.run(R"(UserProperty = { shells = 3,
        isUserProperty = function(self, key) return key == 'shell' end,
        getIcon = function(self, key) return key .. '.png', true end,
        getName = function() return 7 end,
        getQty = function(self) return self.shells end,
        add = function(self, key, count) self.shells = self.shells + count end,
        deduct = function() error('none left') end })");
    EXPECT_TRUE(UserProperty::isUserProperty("shell"));
    UserProperty::getIcon("shell", text, isFrame);
    EXPECT_EQ(text, "shell.png");
    EXPECT_TRUE(isFrame);
    UserProperty::getName("shell", text);
    EXPECT_EQ(text, "7");
    UserProperty::add("shell", -1);
    // The error raised in Lua doesn't reach the test and changes nothing: the quantity is 3 - 1 =
    // 2 from add() alone.
    UserProperty::deduct("shell", 1);
    EXPECT_EQ(UserProperty::getQty("shell"), 2);
}

TEST(GameUtil, BringsAPlaceOfTheFarmToAPartOfTheWindow)
{
    /// Notes the end of a move.
    struct Guide : engine::Object
    {
        void arrive() { ++arrivals; }
        int arrivals = 0;
    };
    const GameServices services;
    Stage stage;
    CSceneManager& scenes = *controllers()->getSceneManager();
    scenes.setCurrentScene(SceneTypeSecondFarm); // There the camera goes wherever the map is.
    const auto camera = engine::Ref<LayerPanZoom>(LayerPanZoom::create());
    camera->setContentSize({2000, 1200});
    camera->setMinScale(0.1f);
    camera->setMaxScale(2);
    camera->setPanBoundsRect({0, 0, 480, 320});
    GameScene* const farm = GameScene::sharedInstance();
    farm->setPanZoomLayer(camera.get());
    stage.add(farm);
    auto* const barn = engine::Node::create();
    barn->setPosition(900, 600);
    camera->addChild(barn);
    stage.run();

    const auto expectAt = [&](float x, float y)
    {
        const engine::Point place = barn->convertToWorldSpaceAR({});
        EXPECT_NEAR(place.x, x, 0.1f);
        EXPECT_NEAR(place.y, y, 0.1f);
    };
    const auto guide = engine::Ref<Guide>::adopt(new Guide);
    // The fractions are parts of a window of 480 by 320: 0.25 * 480 = 120 and 0.5 * 320 = 160.
    // With a duration of 0 the camera is there without another run of the stage.
    sceneMoveToNode(barn, 0.25f, 0.5f, 0, 0.8f);
    expectAt(120, 160);
    EXPECT_EQ(camera->getScale(), 0.8f);
    // This move takes time, so the stage has to run before the place is checked. The wanted scale
    // of 9 is held at the maximum, 2.
    sceneMoveToNode(barn, 0.5f, 0.75f, 0.5f, 9, {guide.get(), &Guide::arrive});
    stage.run(40);
    expectAt(240, 240);
    EXPECT_EQ(camera->getScale(), 2) << "no nearer than the camera goes";
    EXPECT_EQ(guide->arrivals, 1);
    // The farm scene and the scene manager are shared, so the camera is taken out and the kind of
    // scene set back for later tests.
    farm->removeFromParent();
    farm->setPanZoomLayer(nullptr);
    scenes.setCurrentScene(SceneTypeDefault);
}
