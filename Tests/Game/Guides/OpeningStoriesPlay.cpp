/*
 * Tells two opening stories over a farm that is already running and follows them to the welcome.
 * tell() adds the chosen story to the scene with the order and tag of a story, and the tests then
 * move it on by button, drag, tap or mere waiting.
 */
#include "Engine/Menu/MenuItem.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideStoryB.h"
#include "Game/Guides/CGuideStoryC.h"
#include "Game/Guides/GuideTag.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
template <class Story> void tell()
{
    GameScene::sharedInstance()->addChild(Story::create(), GuideTag::storyZOrder, GuideTag::story);
}
}

TEST(OpeningStoriesPlay, ALetterFliesFromAComicToTheFarm)
{
    Player player;
    player.pass(2s);
    player.ask([] { tell<CGuideStoryB>(); });
    player.pass(4s);
    player.look("comic-1");
    player.tap("Next");
    player.pass(2s);
    player.look("comic-2");
    // This page is turned with a finger instead of the button, by a drag from right to left.
    player.drag({{900, 360}, {700, 360}, {300, 360}});
    player.pass(2s);
    player.look("comic-3");
    player.tap(640, 360);
    player.pass(7s);
    player.look("comic-letter-lands");
    player.tap(640, 360);
    player.pass(4s);
    player.look("comic-letter-open");
    player.tap("I will");
    player.waitFor("Welcome!");
}

TEST(OpeningStoriesPlay, PicturesFadeOneIntoAnother)
{
    Player player;
    player.pass(2s);
    player.ask([] { tell<CGuideStoryC>(); });
    player.pass(2s);
    player.look("pictures-1");
    // Nothing is tapped here: the second picture has to come by itself.
    player.pass(6s);
    player.look("pictures-2");
    // Taps the first menu item inside the story, so the test depends on neither its words nor its
    // place.
    const auto goOn = [&] { tapFirst<engine::MenuItem, CGuideStoryC>(player); };
    goOn();
    player.pass(1s);
    player.look("pictures-3");
    EXPECT_TRUE(player.sees("Then a letter arrived"));
    goOn();
    player.waitFor("Welcome!");
}
