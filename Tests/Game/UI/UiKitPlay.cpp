/*
 * Plays the running game the way a person does: a Player lets time pass, taps, types and drags,
 * then checks which texts are on the screen and what was saved. Steps that no touch starts, such
 * as running a script, go through player.ask, which hands back the function's result. The scripts
 * share one LuaEngine, so globals that one script sets can be read by a later one.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"
#include "Game/UI/Text/CDelegatableTextField.h"
#include "Game/UI/Text/MLCursorTextField.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Leads to the first object whose item id matches; others of the same kind are ignored, and
// without a match nothing happens. The item id names a kind, while an oid names one object.
void leadTo(int itemId)
{
    for (AreaBase* const object : mapOnScreen()->getObjects())
        if (object->getId() == itemId)
            return GameScene::sharedInstance()->showFocusAreaBaseLayer(object, 0);
}

/// A panel as scripts make it: pages to turn, a name and a story to type, and a bubble with the stock.
constexpr const char* panelScript = R"(
    local scene = Director:instance():getRunningScene()
    local paper = ColorLayer:create(Color4B(253, 243, 217, 255), 900, 520)
    paper:setPosition(120, 60)
    scene:addChild(paper, 1000)

    pages = CPageScrollView:create(Size(400, 180), Node:create())
    pages:setDirection(ScrollView.Horizontal)
    pages:setPageWidth(400)
    pages:setContentSize(Size(1200, 180))
    pages:setPosition(40, 320)
    for i = 0, 2 do
        local page = Label:create("Page " .. i + 1, "", 40)
        page:setColor(Color3B(90, 54, 22))
        page:setPosition(400 * i + 200, 90)
        pages:getContainer():addChild(page)
    end
    pages:setPageNum(3)
    pages:showIndicator(true)
    pages:displayIndicators(paper, Point(40, 310))
    paper:addChild(pages)

    typed = ""
    nameField = CDelegatableTextField:textFieldWithPlaceHolder("Your name", Size(300, 40), 1, "", 30, 20, true, -1000, true)
    nameField:setPosition(640, 420)
    nameField:setColor(Color3B(153, 51, 0))
    nameField:getHandlerRegister():setTextChangeHandler(function(text) typed = typed .. text .. ";" end)
    paper:addChild(nameField)
    story = MLCursorTextField:textFieldWithPlaceHolder("Your story", "", 26, Size(360, 120), -1000)
    story:setMaxBytes(200)
    story:setPosition(640, 200)
    story:setColor(Color3B(153, 51, 0))
    paper:addChild(story)
)";

/// Where corn comes from, how much there is, and a button.
constexpr const char* bubbleScript = R"(
    local bubble = CMaterialTipsWithButtonLayer:create(2004, true, "button_close2.png")
    bubble:setPosition(Point(360, 180))
    Director:instance():getRunningScene():addChild(bubble, 1001)
)";

// The tests take 0 as success. A failed Lua assert gives another number, which is how they check
// Lua globals.
int run(const std::string& script)
{
    return engine::LuaEngine::instance()->executeString(script.c_str());
}
}

// The touch after the guide has to reach the object itself, so the saved collect_product must
// carry the oid that was tapped.
TEST(UiKitPlay, AGuideLeadsToAnObjectAndHandsItTheNextTouch)
{
    constexpr int luckyCat = 2413;
    Player player;
    player.pass(2min); // it gathers
    player.ask([](int itemId) { leadTo(itemId); }, luckyCat);
    player.pass(2s);
    player.look("guide-to-object");
    player.tapObject(static_cast<int>(player.findObject(luckyCat)["oid"].number()));
    player.pass(1s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["oid"], player.findObject(luckyCat)["oid"].number());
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
    EXPECT_TRUE(player.sees("Every fifth day brings a package!"));
    player.pass(2700ms); // today's picture is large then
    player.look("menu-calendar");
}

// The alert must still be there a second after the tap on Family, so that tap must not have opened
// anything in the menu below.
TEST(UiKitPlay, NothingBehindAnAlertOfTheMenuOpens)
{
    Player player;
    player.pass(2s);
    player.ask([] { controllers()->getCalendarController()->setOutOfDate(); });
    player.tap(HUDTag::menu);
    player.pass(1s);
    player.tap("Calendar");
    player.waitFor("The calendar begins soon.");
    player.tap("Family");
    player.pass(1s);
    EXPECT_TRUE(player.sees("The calendar begins soon."));
}

TEST(UiKitPlay, AScriptBuildsAPanelToTurnPagesAndToTypeIn)
{
    Player player;
    player.pass(1s);
    // This script leaves pages and typed as globals, which the last script of this test reads.
    EXPECT_EQ(player.ask([](const std::string& script) { return run(script); }, std::string(panelScript)), 0);
    tapFirst<CDelegatableTextField>(player);
    player.type("Anna");
    // The change handler gets the inserted piece and not the whole field, so typed becomes
    // 'Anna;胡萝卜;' while the field shows both pieces joined.
    player.type("胡萝卜");
    tapFirst<MLCursorTextField>(player);
    player.type("My first pumpkins are ripe, and the cow gives milk.");
    const engine::Point page = waitForPlace(player, "Page 1");
    // The finger moves 300 to the left on a page 400 wide, enough to turn to the second page.
    // getCurrPage() counts from 0, so the script below expects 1.
    player.drag({page + engine::Point(150, 0), page - engine::Point(150, 0)});
    player.pass(1s);
    EXPECT_EQ(player.ask([](const std::string& script) { return run(script); }, std::string(bubbleScript)), 0);
    player.pass(1s);
    EXPECT_TRUE(player.sees("Anna胡萝卜"));
    EXPECT_EQ(player.ask([](const std::string& script) { return run(script); },
                         std::string("assert(typed == 'Anna;胡萝卜;' and pages:getCurrPage() == 1, typed)")),
              0);
}

TEST(UiKitPlay, ATouchBesideAPanelClosesIt)
{
    Player player(R"({"mobile_game_config": {"invite_achieve_enable": false}})");
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Awards");
    player.waitFor("Well done 2");
    player.pass(2s);
    // A touch on the panel keeps it open: x = 183 still belongs to it, while 130, tapped
    // afterwards, lies beside it. The first point spells out std::pair so that the list's type can
    // be deduced and the others can be plain braces.
    for (const auto& [x, y] : {std::pair(183, 400), {1098, 400}, {640, 676}, {900, 110}, {190, 650}})
        player.tap(x, y); // its rim
    player.pass(1s);
    EXPECT_TRUE(player.sees("Well done 2"));
    player.tap(130, 400);
    player.pass(1s);
    EXPECT_FALSE(player.sees("Well done 2"));

    player.ask([] { GameScene::sharedInstance()->showPanel(CSendGiftTipsLayer::create(), "CSendGiftTipsLayer"); });
    player.waitFor("Send a gift");
    player.pass(2s);
    player.tap(130, 400);
    player.pass(1s);
    EXPECT_FALSE(player.sees("Send a gift"));
}
