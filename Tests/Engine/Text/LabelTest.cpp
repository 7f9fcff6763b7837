/*
 * Checks how labels measure, wrap, colour and redraw their text. Many tests need no picture: they
 * compare Label::measure, the size of a created label and TextLayout with one another, so they
 * hold for whatever font is found. The others put a label on a Stage, run it and read pixels back.
 * Expected sizes are mostly measured from other texts instead of written as numbers.
 */
#include "Engine/Text/Label.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Text/Font.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
// Includes names that need not lead to any font. The tests using this list expect readable text
// from each entry, so a replacement has to step in.
const char* const fonts[] = {"GillSans-Bold.ttf", "HelveticaNeue", "ProximaNovaSoft-Semibold.ttf",
                             "Georgia.ttf",       "no such font",  "",
                             "/nowhere/font.ttf"};

// Allows each channel to be off by up to 11, for rounding and blending, and leaves alpha out.
bool isNear(const Color4B& a, const Color4B& b)
{
    const auto close = [](int x, int y) { return std::abs(x - y) < 12; };
    return close(a.r, b.r) && close(a.g, b.g) && close(a.b, b.b);
}
}

TEST(Label, MeasuresAsItIsLaidOut)
{
    // Height of a single line, the unit for the cases below. A box side of 0 sets no limit.
    const float line = Label::measure("Farm", "", 20).height;
    const struct
    {
        const char* text;
        Size box;
        float width, height; ///< 0: any
    } cases[] = {
        {"", {}, 1, 1},
        {"", {50, 0}, 50, 1},
        {"Farm", {}, 0, line},
        {"Farm", {300, 200}, 300, 200},
        {"one\ntwo", {}, 0, 2 * line},
        {"one two three four", {60, 0}, 60, 0},
        {"wordwithoutanyspace", {1, 0}, 1, 0},
        {"中文没有空格", {1, 0}, 1, 0},
        {"\n", {}, 1, 0},
        {"cut \xE6\xBC", {}, 0, line},
    };
    for (const auto& each : cases)
    {
        const Size size = Label::create(each.text, "", 20, each.box)->getContentSize();
        if (each.width)
            EXPECT_EQ(size.width, each.width) << each.text;
        if (each.height)
            EXPECT_NEAR(size.height, each.height, 1) << each.text;
        // Sizes are whole numbers, rounded up.
        EXPECT_EQ(size, Size(std::ceil(size.width), std::ceil(size.height))) << each.text;
        const Size measured = Label::measure(each.text, "", 20, each.box.width);
        // Measuring knows no box height, and reports the width of the text instead of that of the
        // box. So each side is compared only where the box leaves it open.
        if (!each.box.height)
            EXPECT_EQ(measured.height, size.height) << each.text;
        if (!each.box.width)
            EXPECT_EQ(measured.width, size.width) << each.text;
    }
    // Plenty of room must not widen the result.
    EXPECT_EQ(Label::measure("Farm", "", 20, 65535), Label::measure("Farm", "", 20));
}

TEST(Label, SizesFromDamagedLayoutsStayDrawable)
{
    Stage stage;
    // Huge, negative, tiny and undefined sizes, each with and without a huge box.
    for (const float size : {1e9f, -3e38f, 1e-30f, std::nanf("")})
        for (const Size box : {Size(), Size(3e38f, 3e38f)})
        {
            Label* const label = Label::create("Farm", "", size, box);
            stage.add(label);
            stage.run();
            // Fails for an undefined width too, since comparing with NaN is false.
            EXPECT_LE(label->getContentSize().width, 10000) << size;
            label->removeFromParent();
        }
}

TEST(Label, GrowsWithTextAndFontSize)
{
    const std::string text = "Wävy Größe: AVA 12,500 طماطم 番茄!";
    for (const char* font : fonts)
    {
        float last = 0;
        for (int size = 5; size <= 40; ++size)
        {
            const float width = Label::measure(text, font, static_cast<float>(size)).width;
            // Equal widths are allowed between neighbouring sizes, shrinking is not. The next
            // check keeps a constant 0 from passing.
            EXPECT_GE(width, last) << font << " " << size;
            EXPECT_GT(width, 5 * size) << font;
            last = width;
        }
    }
}

TEST(Label, BreaksLinesWhereReadersExpectIt)
{
    // Compares heights only, so it tells how many lines a text took.
    const auto height = [](const std::string& text, float width) { return Label::measure(text, "", 20, width).height; };
    const float wide = Label::measure("apples and", "", 20).width;
    EXPECT_EQ(height("apples and pears", wide), height("apples and\npears", 0));
    // One less than needed pushes "and" to the second line, which still makes two lines.
    EXPECT_EQ(height("apples and pears", wide - 1), height("apples\nand pears", 0));
    // The room fits the words exactly, so counting the spaces would add a line.
    EXPECT_EQ(height("apples and   ", wide), height("apples and", 0)) << "spaces at the end need no room";

    // No full stop at the beginning of a line.
    const float three = Label::measure("番茄好", "", 20).width;
    EXPECT_EQ(height("番茄好。番", three), height("番茄\n好。番", 0));
}

TEST(Label, MakesTheLinesOfCentredTextsAboutEquallyLong)
{
    // TextLayout evens out its lines while Label::measure fills each as far as it goes, which is
    // why the two are set against each other here.
    const auto widest = [](const std::string& text, float room) {
        return TextLayout({text, "", 20, {room, 0}}).getTextSize().width;
    };
    const auto width = [](const char* text) { return Label::measure(text, "", 20).width; };
    // Filling up would leave "gems?" alone below a long line. Evened out, the break comes after
    // "reward", and "for 27 gems?" is the widest line.
    EXPECT_EQ(widest("The reward for 27 gems?", width("The reward for 27")), width("for 27 gems?"));
    EXPECT_EQ(widest("To greenhouses", width("greenhouses")), width("greenhouses")) << "no word is split for it";

    for (const char* const text :
         {"", "  ", "a\n\nb c d", "Donaudampfschifffahrtsgesellschaft", "Ein Donaudampfschiff fährt",
          "番茄好，番茄（好）。番茄好", "طماطم جيدة جدا في المزرعة", "🌽🌽 🌽🌽🌽🌽 🌽"})
        for (float room = 1; room < 300; room += 7)
        {
            const Size even = TextLayout({text, "", 20, {room, 0}}).getTextSize();
            const Size full = Label::measure(text, "", 20, room);
            EXPECT_EQ(even.height, full.height) << text << " " << room;
            EXPECT_LE(even.width, full.width) << text << " " << room;
        }
}

TEST(Label, LeavesOutLinesThatDoNotFitButNeverAll)
{
    const Stage stage;
    const auto inkRows = [](float height)
    {
        const TextLayout layout({"■\n■\n■", "", 20, {50, height}});
        return layout.getInk().size.height;
    };
    EXPECT_LT(inkRows(30), inkRows(60));
    // A height of 5 is too low for even one line, yet shows as much as 30 does: the first line
    // stays.
    EXPECT_EQ(inkRows(30), inkRows(5));
    // No limit shows the same three lines as ample room.
    EXPECT_EQ(inkRows(0), inkRows(500));
}

TEST(Label, FindsCharactersOfAllItsLanguages)
{
    for (const char* font : fonts)
        for (const char32_t c : U"Añßž₺ЖщіÑ番農农あア가ไทعَ٣★❤אहবதქ")
            if (c)
                EXPECT_TRUE(Font::named(font).has(c)) << font << " " << static_cast<unsigned>(c);

    // Arabic letters join, and joined ones are narrower.
    const float single = Label::measure("ب", "", 100).width;
    // Three separate letters would take 3 times the width of one.
    EXPECT_LT(Label::measure("ببب", "", 100).width, 2.5f * single);
}

TEST(Label, ColoursLettersStrokeAndShadeApart)
{
    constexpr Color4B red = {255, 0, 0, 255}, green = {0, 255, 0, 255}, blue = {0, 0, 255, 255}, black = {0, 0, 0, 255};
    // Two pixels to the point, while positions below stay in points.
    Stage stage({100, 100}, {200, 200});
    Label* label = Label::create("█", "DejaVuSans.ttf", 40);
    label->setPosition({50, 50});
    stage.add(label);
    // The block fills its label, so 2 left of this edge is ground without a stroke and lies inside
    // a stroke of 4.
    const float edge = 50 - label->getContentSize().width / 2;
    const Size size = label->getContentSize();

    label->setColor({255, 0, 0});
    stage.run();
    EXPECT_TRUE(isNear(stage.pixel(50, 50), red));
    EXPECT_TRUE(isNear(stage.pixel(edge - 2, 50), black));

    label->enableStroke({0, 0, 255}, 4);
    // The stroke lies outside the size, so adding one does not move a layout.
    EXPECT_EQ(label->getContentSize(), size);
    stage.run();
    EXPECT_TRUE(isNear(stage.pixel(50, 50), red));
    EXPECT_TRUE(isNear(stage.pixel(edge - 2, 50), blue));

    // Half faded letters let the ground shine through, not the stroke.
    label->setOpacity(128);
    stage.run();
    // Half of 255 over black leaves 128. Had the blue stroke been drawn beneath the letter, blue
    // would show here.
    EXPECT_TRUE(isNear(stage.pixel(50, 50), {128, 0, 0, 255}));
    EXPECT_TRUE(isNear(stage.pixel(edge - 2, 50), {0, 0, 128, 255}));

    label->setOpacity(255);
    label->disableStroke();
    label->enableShadeColor({0, 255, 0}, {255, 0, 0});
    stage.run();
    // y grows upwards, so 62 is near the top, where the first shade colour belongs.
    EXPECT_GT(stage.pixel(50, 62).g, stage.pixel(50, 38).g + 50);
    EXPECT_GT(stage.pixel(50, 38).r, stage.pixel(50, 62).r + 50);

    label->disableShadeColor();
    label->setColor({0, 255, 0});
    label->setString("");
    stage.run();
    EXPECT_TRUE(isNear(stage.pixel(50, 50), black));
    label->setString("█");
    stage.run();
    EXPECT_TRUE(isNear(stage.pixel(50, 50), green));
}

TEST(Label, DrawsItselfAgainAfterALostContext)
{
    Stage stage;
    Label* label = Label::create("Farm", "", 60);
    label->enableStroke({255, 0, 0}, 2);
    label->setPosition({240, 160});
    stage.add(label);
    stage.run();
    const std::vector<uint8_t> before = gl::readPixels(0, 0, 480, 320);

    // The new context knows nothing of the old one: the remembered state is dropped first, then
    // shaders and textures are loaded again, before anything is drawn.
    stage.loseContext();
    gl::invalidateState();
    ShaderCache::instance()->reloadDefaults();
    TextureCache::instance()->reloadAll();
    stage.run();
    // Every byte must match. Comparing inside EXPECT_TRUE keeps the pixels out of the failure
    // message.
    EXPECT_TRUE(gl::readPixels(0, 0, 480, 320) == before);
}

// Labels alike in text, font and size use the same texture object; changing the size of one must
// give it another and leave the first alone.
TEST(Label, SharesItsPictureWithItsLikes)
{
    const Stage stage;
    Label* first = Label::create("Buy", "", 20);
    Label* second = Label::create("Buy", "", 20);
    EXPECT_EQ(first->getTexture(), second->getTexture());
    second->setFontSize(21);
    EXPECT_NE(first->getTexture(), second->getTexture());
}
