/*
 * Takes pictures of the farm in the running game, decorates them, and compares what was saved with
 * what was on the screen. The helpers read a screenshot or the file handed to the phone's album as
 * an image, and difference turns two images into one number for a chosen part. Checks come in
 * pairs: the changed part has to differ, and the rest has to stay the same. Two further tests
 * cover the simple camera with sharing and a leftover finger, and captures started from Lua.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/TextInput.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Photos/CScreenShotEditorLayer.h"
#include "Game/Photos/CScreenShotLayer.h"
#include "Host/Phone.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <numbers>

using namespace std::chrono_literals;
using engine::Image;
using engine::Point;
using engine::Rect;
using engine::Ref;

namespace
{
// The numbers by which taps find the buttons. They have to agree with those the photo layers and
// the settings give them.
enum Button
{
    Camera = 10,
    Save = 12,
    Share = 13,
    ShowLevel = 14,
    EmojiTool = 15,
    TextTool = 17,
    Undo = 26,
    Erase = 27,
    OpenPreview = 28,
    ClosePreview = 29,
    ShareOnWall = 31,
    OpenCamera = 101
};

constexpr Rect everything{0, 0, 1, 1};

/// How much two pictures differ in a part of them, from 0 to 255. Parts are shares of the size, from the top left.
int difference(const Image& first, const Image& second, const Rect& part, bool flipped = false)
{
    // The same 3600 places are compared whatever the sizes, so a screenshot and a saved picture
    // needn't have equal dimensions. Details finer than the grid can be missed.
    constexpr int samples = 60; // a side
    const auto channel = [](const Image& image, float x, float y, int index)
    {
        const int column = std::min(static_cast<int>(x * static_cast<float>(image.getWidth())), image.getWidth() - 1);
        // The limit matters when flipped: y = 0 becomes 1, which would be the row below the last.
        const int row = std::min(static_cast<int>(y * static_cast<float>(image.getHeight())), image.getHeight() - 1);
        // The index runs from 0 to 2, so a fourth byte for alpha only widens the step between
        // pixels and is never compared.
        return int{image.getPixels()[(row * image.getWidth() + column) * (image.hasAlpha() ? 4 : 3) + index]};
    };
    int sum = 0;
    for (int i = 0; i < samples * samples; ++i)
    {
        // The remainder gives the column and the quotient the row: i = 61 is column 1 of row 1.
        const float x = part.origin.x + part.size.width * static_cast<float>(i % samples) / samples;
        const float y = part.origin.y + part.size.height * static_cast<float>(i / samples) / samples;
        for (int index = 0; index < 3; ++index)
            sum += std::abs(channel(first, x, y, index) - channel(second, x, flipped ? 1 - y : y, index));
    }
    // Whole-number division: a result of 0 means an average below 1, not that every byte is equal.
    return sum / (samples * samples * 3);
}

/// Reads what the player sees.
Ref<Image> lookAt(Player& player)
{
    // look has to write its picture to the place that is read here, so the name is used for both.
    const std::string name = "parts/photo";
    player.look(name);
    return Image::create(SOURCE_FOLDER "/build/pictures/" + name + ".png");
}

/// The way of a finger that draws a heart.
std::vector<Point> heart(const Point& middle, float size)
{
    std::vector<Point> way;
    constexpr int steps = 40;
    // The last step is included, so the finger comes back to its start and the outline is closed.
    for (int step = 0; step <= steps; ++step)
    {
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(step) / steps;
        const float up = 13 * std::cos(angle) - 5 * std::cos(2 * angle) - 2 * std::cos(3 * angle) - std::cos(4 * angle);
        // The curve is 32 units wide, hence size / 32. Screen y grows downwards, hence -up: at
        // step 0, up is 5, and with a size of 130 the notch lies about 20 above the middle.
        way.push_back(middle + Point(16 * std::pow(std::sin(angle), 3.0f), -up) * (size / 32));
    }
    return way;
}

/// Taps the button and reads what has gone to the album.
Ref<Image> save(Player& player)
{
    // Earlier calls are thrown away, so that a picture saved before can't be taken for this one.
    player.takeCalls();
    player.tap(Save);
    player.waitFor("The picture is in your album.");
    player.pass(5s); // the words go
    const std::string call = "saveImageToPhotoLibrary(";
    // The path is what stands between the opening bracket and the last character, the closing one.
    for (const std::string& made : player.takeCalls())
        if (const size_t found = made.find(call); found != std::string::npos)
            return Image::create(made.substr(found + call.size(), made.size() - found - call.size() - 1));
    // Without such a call the result is empty, so callers check it before they compare.
    return {};
}

void openCamera(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::setting);
    player.pass(1s);
    player.tap(OpenCamera);
    player.pass(1s);
}
}

TEST(ScreenShotPlay, APictureOfTheFarmIsDecoratedAndKept)
{
    Player player;
    openCamera(player);
    // The farm is moved first, so the picture has to show the current view and not the one after
    // the start.
    player.drag({{600, 400}, {700, 440}});
    player.pass(1s);
    const Ref<Image> farm = lookAt(player);
    player.tap(ShowLevel);
    player.look("photo-aim");
    player.tap(ShowLevel);

    player.tap(Camera);
    player.pass(2s);
    player.look("photo-help");
    player.back();
    player.pass(1s);
    const Ref<Image> plain = save(player);
    ASSERT_TRUE(farm && plain);
    EXPECT_LT(difference(*farm, *plain, everything), 8) << "the farm as it was seen, without the interface";
    // Upside down the same two pictures have to differ clearly; otherwise the small difference
    // above would prove little.
    EXPECT_GT(difference(*farm, *plain, everything, true), 20);

    player.drag(heart({300, 170}, 130));
    player.tap(EmojiTool);
    player.pass(0.5s);
    // Takes the place of an emoji from the strip in the editor, so the test doesn't depend on its
    // layout.
    const Point emoji = findPlace(player,
                                  [] {
                                      return findVisible<engine::Sprite>(
                                          findVisible<engine::ScrollView>(findVisible<CScreenShotEditorLayer>()));
                                  });
    // The repeated point keeps the finger on the emoji for a few steps before it moves into the
    // picture.
    player.drag({emoji, emoji, emoji, emoji, {563, 270}});
    player.look("photo-editor");
    const Ref<Image> decorated = save(player);
    const Rect middle(0.47f, 0.47f, 0.06f, 0.06f);
    const Rect drawn(0.08f, 0.13f, 0.3f, 0.35f);
    ASSERT_TRUE(decorated);
    EXPECT_GT(difference(*plain, *decorated, middle), 30);
    // The limit is low because a thin line covers little of its part.
    EXPECT_GT(difference(*plain, *decorated, drawn), 3);

    // Undo takes back the latest step, the emoji. The heart drawn before it has to stay untouched.
    player.tap(Undo);
    const Ref<Image> undone = save(player);
    ASSERT_TRUE(undone);
    EXPECT_EQ(difference(*plain, *undone, middle), 0);
    EXPECT_EQ(difference(*decorated, *undone, drawn), 0);

    player.tap(TextTool);
    player.drag({{745, 613}, {800, 613}}); // to yellow
    const Rect label(0.2f, 0.38f, 0.07f, 0.07f);
    const Ref<Image> before = lookAt(player);
    // A tap on the picture opens a label for text, and leaving it empty has to remove it without a
    // trace.
    player.tap(300, 300);
    EXPECT_GT(difference(*before, *lookAt(player), label), 10);
    player.tap(400, 150); // beside it, without a word
    player.pass(0.5s);
    EXPECT_EQ(difference(*before, *lookAt(player), label), 0);
    player.tap(300, 450);
    player.type("Our farm");
    player.look("photo-text");
    // A phone's keyboard lifts the label that it covers. In the picture it stays where it was put.
    player.ask([] { engine::TextInput::keyboard(true, 500, 0.1f); });
    player.pass(0.5s);
    const Ref<Image> typing = save(player);
    player.pass(0.5s);
    const Ref<Image> typed = save(player);
    ASSERT_TRUE(typing && typed);
    // A small shift of the label could vanish in the average of the whole picture. In a hundred
    // parts with a full grid each, it shows.
    constexpr int parts = 10; // a side
    for (int i = 0; i < parts * parts; ++i)
    {
        const Rect part(0.1f * static_cast<float>(i % parts), 0.1f * static_cast<float>(i / parts), 0.1f, 0.1f);
        EXPECT_EQ(difference(*typing, *typed, part), 0) << i;
    }
    player.tap(OpenPreview);
    player.pass(1s);
    player.look("photo-preview");
    player.tap(ClosePreview);
    player.pass(1s);
    // Erasing asks first, hence the tap on "OK".
    player.tap(Erase);
    player.tap("OK");
    player.pass(1s);
    player.back();
    // The shop button is back, so the editor has closed and the farm's interface is shown again.
    player.waitFor(HUDTag::shop);
}

TEST(ScreenShotPlay, ASimplePictureIsKeptOrShared)
{
    Player player;
    player.pass(2s);
    // Shown under this name, by which the layer is looked up again further down.
    player.ask([] { GameScene::sharedInstance()->showLayer(CScreenShotLayer::create(), "CScreenShotLayer"); });
    player.pass(1s);
    player.tap(Camera);
    player.pass(2s);
    player.look("photo-simple");
    EXPECT_TRUE(save(player));
    player.tap(Share);
    player.pass(1s);
    player.look("photo-share");
    player.tap(ShareOnWall);
    player.waitFor("This couldn't be shared.");
    player.back();
    player.pass(1s);
    player.ask(
        []
        {
            GameScene* const farm = GameScene::sharedInstance();
            // The lookup gives a plain node, so the cast holds only while the layer with that name
            // is a CScreenShotLayer and still open.
            static_cast<CScreenShotLayer*>(farm->childByTag(farm->findLayerTag("CScreenShotLayer")))->shareImage();
        });
    player.pass(1s);
    player.look("photo-words");
    player.back();
    player.waitFor(HUDTag::shop);

    // A finger still holds the farm when the camera goes. The next one must not pinch with it.
    player.ask([] { GameScene::sharedInstance()->showScreenShotLayer(); });
    player.pass(1s);
    player.ask([] { phone::touch(phone::TouchPhase::Began, 0, 600, 400); });
    player.pass(0.1s);
    const auto countFingers = [] { return GameScene::sharedInstance()->getPanZoomLayer()->gettouches()->count(); };
    // Makes sure that the touch arrived; otherwise the 0 at the end would prove nothing.
    EXPECT_EQ(player.ask(countFingers), 1);
    player.back();
    player.waitFor(HUDTag::shop);
    // The finger is lifted only after the camera has gone, and the farm still has to forget it.
    player.ask([] { phone::touch(phone::TouchPhase::Ended, 0, 600, 400); });
    player.pass(0.1s);
    EXPECT_EQ(player.ask(countFingers), 0);
}

TEST(ScreenShotPlay, ScriptsAddToAPictureAndTakeItAgain)
{
    Player player;
    player.pass(2s);
    player.ask(
        []
        {
            // photo is a global variable of the script, so that the second script can use the same
            // editor. The stamp goes to the middle of the window, where the comparison below looks
            // for it.
            engine::LuaEngine::instance()->executeString(R"(
                local stamp = Sprite:create("images/portrait_frame.png")
                local window = Director:instance():getWindowSize()
                stamp:setPosition(window.width / 2, window.height / 2)
                local nodes = Array:create()
                nodes:addObject(stamp)
                photo = CScreenShotEditorLayer:createAndShow()
                photo:quickCapture(nodes, true))");
        });
    player.pass(2s);
    player.back();
    player.pass(1s);
    const Ref<Image> stamped = save(player);
    player.drag({{200, 100}, {420, 160}});
    // The second capture has no nodes and the flag off, so both the stamp and the level have to be
    // missing from it.
    player.ask([] { engine::LuaEngine::instance()->executeString("photo:quickCapture(nil, false)"); });
    player.pass(2s);
    const Ref<Image> again = save(player);
    ASSERT_TRUE(stamped && again);
    EXPECT_GT(difference(*stamped, *again, {0.47f, 0.47f, 0.06f, 0.06f}), 30);
    EXPECT_GT(difference(*stamped, *again, {0.15f, 0, 0.2f, 0.1f}), 20) << "the player's level";
}
