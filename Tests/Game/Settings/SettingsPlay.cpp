/*
 * Plays the settings panel and what is reached from it or from the player's picture: switches,
 * help, clearing the cache, the farm's name and sign, accounts, languages and the support tool. A
 * typical test changes something by tapping, compares the game's own state through Player::ask(),
 * then checks what the server saved or what is left after a restart. The waits between steps
 * matter, since panels need time to open and changes reach the server later than the tap.
 */
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/CSettingLangLayer.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/Settings/SettingSwitches.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Text/NewCursorTextFiled.h"
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
// Tags of the panel's buttons, for taps that don't go by a text.
enum Button
{
    SwitchTab = 3,
    Help = 22,
    CleanCache = 100,
    Sound = 102,
    Music = 103
};

constexpr int okButton = 34; ///< beside the name

// Called inside ask() only. The result is null while no such panel hangs on the farm, so the
// settings must be open first.
NewSettingLayer* getPanel()
{
    GameScene* const farm = GameScene::sharedInstance();
    return dynamic_cast<NewSettingLayer*>(farm->childByTag(farm->findLayerTag("NewSettingLayer")));
}

void openSettings(Player& player)
{
    player.tap(HUDTag::setting);
    player.pass(1s);
}

bool isMusicOn(Player& player)
{
    return player.ask([] { return getApp()->getAudioService()->getIsAudioBackgroundEnabled(); });
}

// Writes one line for each switch that has a state, such as "+ text" for on and "- text" for off.
// Two results can be compared as a whole, and a difference names the switch it concerns.
std::string getSwitchStates(Player& player)
{
    return player.ask(
        []
        {
            std::string state;
            for (const SettingSwitch& row : getSettingSwitches())
                if (row.isOn)
                    state += std::string(row.isOn() ? "+ " : "- ") + row.text + "\n";
            return state;
        });
}
}

TEST(SettingsPlay, SwitchesCountAtOnceAndAfterARestart)
{
    Player player;
    player.pass(1s);
    openSettings(player);
    player.look("settings");
    ASSERT_TRUE(isMusicOn(player));
    player.tap(Music);
    EXPECT_FALSE(isMusicOn(player));

    player.tap(SwitchTab);
    player.pass(0.5s);
    player.look("settings-switches");
    // Taps the button that reads "On" beside this text, which turns the switch off.
    player.tapBeside("Group similar messages", "On");
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->getConfigData()->getIsCombineMessage(); }));
    player.pass(10s); // until it is saved
    EXPECT_EQ(player.getFarm()["clientInfo"]["Setting_CombineMessage"], "0");
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Switches"));

    // Both changes must survive, though only the message setting was looked up in the server's
    // farm.
    player.restart();
    player.pass(1s);
    EXPECT_FALSE(isMusicOn(player));
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->getConfigData()->getIsCombineMessage(); }));
}

TEST(SettingsPlay, EachSwitchStaysAsItWasPut)
{
    Player player;
    player.pass(1s);
    // Turns each switch to its opposite and collects those that didn't follow. The names are
    // returned instead of checked inside the lambda, so a failure lists all stuck switches at
    // once.
    const std::string stuck = player.ask(
        []
        {
            std::string texts;
            for (const SettingSwitch& row : getSettingSwitches())
            {
                if (!row.isOn || std::string_view(row.text) == "setting_nofification_halloween") // this loads the farm
                    continue;
                const bool wasOn = row.isOn();
                row.turn(!wasOn);
                if (row.isOn() == wasOn)
                    texts += std::string(row.text) + "\n";
            }
            // Writes the local settings out now, so that the restart below can't lose them.
            engine::UserDefaults::instance()->flush();
            return texts;
        });
    EXPECT_EQ(stuck, "");
    // Taken after the turning, so each switch tried differs from its starting state and a restart
    // that fell back to the defaults would be noticed.
    const std::string state = getSwitchStates(player);
    player.pass(15s);
    player.restart();
    EXPECT_EQ(getSwitchStates(player), state);
}

TEST(SettingsPlay, TheFarmWearsAFestiveGround)
{
    // The ground counts as festive once its texture is in the cache. The check before the switch
    // is turned makes sure that it wasn't loaded from the start.
    const auto isFestive = []
    {
        return engine::TextureCache::instance()->get(QMUtils::getResourcePath() + "/6000001/newground_h1.etc.ccz") !=
               nullptr;
    };
    Player player;
    player.pass(1s);
    EXPECT_FALSE(player.ask(isFestive));
    openSettings(player);
    player.tap(SwitchTab);
    player.pass(0.5s);
    player.drag({{640, 500}, {640, 420}, {640, 340}}); // a tablet shows fewer switches
    player.pass(1s);
    // The button reads "Off" as long as the switch is off, so this tap turns it on. The farm then
    // gets 20 seconds to load the new ground.
    player.tapBeside("Halloween farm", "Off");
    player.pass(20s);
    player.look("festive-farm");
    EXPECT_TRUE(player.ask(isFestive));
    player.restart();
    player.pass(1s);
    player.drag({{300, 560}, {1000, 560}});
    player.pass(1s);
    EXPECT_TRUE(player.ask(isFestive));
}

TEST(SettingsPlay, ScrollingTheSwitchesTurnsNoneOfThem)
{
    Player player;
    player.pass(1s);
    openSettings(player);
    player.tap(SwitchTab);
    player.pass(0.5s);
    const std::string state = getSwitchStates(player);
    // Finds the place of one toggle, so that the drags below start on or near a button that could
    // react.
    const engine::Point toggle = player.ask(
        [] {
            return Hands::get().waitForPlace(Hands::ButtonOf{"Show where to get materials", "On"});
        });
    // Each drag begins a little lower and moves 80 up: with 20 it goes from 20 below the toggle's
    // place to 60 above it. Wherever the finger comes down, the movement must count as scrolling
    // and not as a tap.
    for (const int below : {0, 10, 20, 30, 40})
    {
        const engine::Point start = toggle + engine::Point(0, static_cast<float>(below));
        player.drag({start, start - engine::Point(0, 40), start - engine::Point(0, 80)});
        player.pass(1s);
    }
    EXPECT_EQ(getSwitchStates(player), state);
}

TEST(SettingsPlay, HelpIsNearAndKnowsWhoAsks)
{
    Player player;
    player.pass(1s);
    openSettings(player);
    player.tap(Help);
    player.pass(1s);
    player.look("support");
    // Drops earlier calls, so that the address found below comes from the tap on "Answers".
    player.takeCalls();
    player.tap("Answers");
    player.pass(0.1s);
    bool isAsked = false;
    // Both parts must be in the same call: the help page opened with a language, and the player's
    // name passed along.
    for (const std::string& call : player.takeCalls())
        isAsked |= call.find("https://help.localhost/FAQ?lang=") != std::string::npos &&
                   call.find("&uname=Rosalie&") != std::string::npos;
    EXPECT_TRUE(isAsked);
    player.back();
    player.pass(1s);

    player.ask(
        []
        {
            GameScene::sharedInstance()->showCIssueReportLayer();
            return true;
        });
    player.pass(1s);
    player.look("issue-report");
    player.takeCalls();
    player.tap("Connection");
    player.pass(0.1s);
    // The topic that was tapped has to appear in the subject of the message.
    const std::vector<std::string> calls = player.takeCalls();
    EXPECT_TRUE(std::any_of(calls.begin(), calls.end(),
                            [](const std::string& call)
                            { return call.find("Meadowrun feedback (Connection)") != std::string::npos; }));
}

TEST(SettingsPlay, DeletingTheCacheEndsTheGameOnceAllIsSaved)
{
    Player player;
    player.pass(1s);
    openSettings(player);
    // Makes a change that isn't saved yet, so that deleting the cache has something to lose. The
    // last check looks for it in the server's farm.
    player.ask([] { GlobalData::instance()->getConfigData()->setIsCombineMessage(false); });
    // Confirms the deletion and watches for the exit call for 110 steps of 0.1 seconds, about 11
    // seconds in all. True means that the game has asked to be closed.
    const auto clean = [&player]
    {
        player.tap(CleanCache);
        player.waitFor("Delete");
        player.takeCalls();
        player.tap("Delete");
        for (int step = 0; step < 110; ++step)
        {
            player.pass(0.1s);
            const std::vector<std::string> calls = player.takeCalls();
            if (std::find(calls.begin(), calls.end(), "NQMUtils.exitGame()") != calls.end())
                return true;
        }
        return false;
    };
    // Holds up the gateway that saves go through, so the exit must not come while clean() is
    // watching.
    player.getServer().answer("/mobilegateway.php", {.status = {}, .delay = 25'000});
    EXPECT_FALSE(clean()) << "what isn't saved would be lost";
    // Takes the obstacle away. The 30 seconds that follow give the game time to get its save
    // through before the second try.
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.pass(30s);
    EXPECT_TRUE(clean());
    EXPECT_EQ(player.getFarm()["clientInfo"]["Setting_CombineMessage"], "0");
    // The platform's exit call is merely recorded here, so the test ends the game itself.
    player.kill();
}

TEST(SettingsPlay, TheFirstNewNameIsFreeAndTheSecondIsPaid)
{
    Player player;
    player.pass(1s);
    // Opens the name panel, adds to the name already in the field and confirms. It returns with
    // the question still open, so that a test can look at it before agree() answers.
    const auto rename = [&player](const char* name, const char* question)
    {
        player.tap(HUDTag::avatarIcon);
        player.pass(1s);
        player.look("farm-name");
        tapFirst<NewCursorTextFiled>(player);
        player.type(name);
        player.tap(okButton);
        player.waitFor(question);
        player.pass(0.5s);
    };
    const auto agree = [&player]
    {
        player.tap("OK");
        player.pass(1s);
    };
    // The price is measured against this: the first change leaves it untouched, the second takes
    // 5.
    const int before = player.ask(getGems);
    rename("a", "The first time is free");
    player.look("farm-name-asks");
    agree();
    // The typed "a" is appended to the old name, which gives "Rosaliea".
    EXPECT_EQ(player.saved("setPlayerName")["name"], "Rosaliea");
    EXPECT_EQ(player.ask(getGems), before);
    rename(" porn", "5 of your gems");
    agree();
    // The blank in front is kept and the four letters of the bad word become four stars, so the
    // filter works on the name before it is stored.
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getName(); }), "Rosaliea ****");
    EXPECT_EQ(player.ask(getGems), before - 5);

    player.tap(HUDTag::avatarIcon);
    player.pass(1s);
    tapFirst<NewCursorTextFiled>(player);
    // Empties the field directly, so that the wide blank typed next is the whole name. It must be
    // refused like an empty one.
    player.ask([] { dynamic_cast<CursorTextField*>(engine::TextInput::getAttached())->setText(""); });
    player.type("\u3000"); // the blank of Chinese keyboards
    player.tap(okButton);
    player.waitFor("A name needs");
}

TEST(SettingsPlay, SignsAtTheGateOpenWithTheVipLevel)
{
    // The id of the chosen sign, asked for after the choice and again after the restart.
    const auto getSign = [] { return VipManager::instance()->getSelFarmSignId(); };
    Player player(R"({"vip": {"data": {"point": 2400}}})"); // level 6, which all signs have that show at first
    player.pass(1s);
    player.tap(HUDTag::avatarIcon);
    player.pass(1s);
    player.tap("Choose");
    player.waitFor("Put up this sign?");
    player.tap("OK");
    player.pass(1s);
    player.look("farm-sign");
    const int sign = player.ask(getSign);
    EXPECT_GT(sign, 0);
    // The server must be told the same id that the game now uses.
    EXPECT_EQ(player.saved("updateFarmSignId")["id"], sign);

    // Moves the row 800 to the left, to bring the signs for higher levels into view.
    player.drag({{1000, 450}, {600, 450}, {200, 450}});
    player.pass(1s);
    // The player has level 6, so this sign leads to the question about VIP and from there to the
    // VIP panel. The choice made before must stay, which the check after the restart confirms.
    player.tap("Opens at VIP level 10");
    player.waitFor("This takes a higher VIP level.");
    player.tap("Yes");
    player.waitFor("VIP level 6");
    player.pass(1s);
    player.look("farm-sign-vip");
    player.restart();
    EXPECT_EQ(player.ask(getSign), sign);
}

// Opens further panels over the settings and closes them again. Since the back key and the login
// act on what lies on top, each part starts by making sure that the settings are open.
TEST(SettingsPlay, AccountsLanguagesAndTheSupportToolOpenOverThePanel)
{
    Player player;
    player.pass(1s);
    openSettings(player);
    player.ask(
        []
        {
            getPanel()->showPlatformPanel();
            return true;
        });
    player.pass(1s);
    player.look("settings-accounts");
    player.tap("Log in");
    player.pass(3s);
    // Logging in loads the farm again, which takes the old settings panel with it. It is therefore
    // opened anew below.
    player.waitForFarm();
    player.pass(1s);

    openSettings(player);

    player.ask(
        []
        {
            CSettingLangLayer* const languages = CSettingLangLayer::create();
            // The owner is set before the layer joins the panel, so it is known by the time the
            // layer is on the stage.
            languages->setOwner(getPanel());
            getPanel()->addChild(languages, 1);
            return true;
        });
    player.pass(1s);
    player.back();
    player.pass(1s);

    // The version leads support staff to another player's farm.
    player.tap("1.0.0");
    player.pass(1s);
    // For an ordinary player the version is plain text: no dialog opens until support is enabled
    // in the configuration.
    EXPECT_FALSE(player.sees("Cancel"));
    player.ask(
        []
        {
            GlobalData::instance()->getConfigData()->setCSEnabled(true);
            return true;
        });
    player.tap("1.0.0");
    player.waitFor("Cancel");
    player.pass(0.5s);
    // Nothing has been typed, so "OK" must leave the dialog open. The tap on "Cancel" that follows
    // depends on it.
    player.tap("OK");
    player.pass(0.5s);
    player.tap("Cancel");
    player.pass(0.5s);
    EXPECT_FALSE(player.sees("Cancel"));
    player.back();
    player.pass(1s);
    // After the dialog and the panel are closed, the settings must open again as usual and show
    // the farm's ID.
    openSettings(player);
    player.waitFor("Farm ID");
}
