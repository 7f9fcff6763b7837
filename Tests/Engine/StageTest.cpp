/*
 * Builds a small scene for each of twelve kinds of node, lays them out as a captioned sheet of 4
 * by 3 cells, saves the picture and checks that each cell got painted. Most pictures come from
 * shape functions: draw turns a shape and a colour into an image, texture wraps that, and the
 * scene functions put it into sprites, panels, timers or particles. Each scene function returns
 * one node, placed relative to the lower left corner of a 160 by 120 cell. The stage has to exist
 * before they are called, since some of them draw or load at once.
 */
#include "Tests/Support/Stage.h"
#include "Engine/Files/Files.h"
#include "Engine/Map/TiledMap.h"
#include "Engine/Menu/ControlButton.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemLabel.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Particle/ParticleSystem.h"
#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/Label.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <functional>

using namespace engine;

namespace
{
// Columns times rows gives 12 cells, as many as the test has scenes. A thirteenth would land at y
// -120, below the stage, so a new scene needs another row or column.
constexpr int columns = 4;
constexpr int rows = 3;
constexpr Size cell = {160, 120};
// The caption takes the top 18 of a cell's 120. Only what a scene paints in the 102 below counts
// in the check.
constexpr Size caption = {160, 18};
// The check compares pixels with this colour exactly, alpha included, so it has to stay opaque.
constexpr Color4B ground = {58, 92, 60, 255};

/// A shape by its distance from the edge: inside it is negative.
using Shape = std::function<float(float x, float y)>;

// Asks the shape once for each pixel and writes rows of RGBA bytes. Transparent pixels keep their
// colour too: the edge of the shape goes into alpha alone.
Image* draw(int width, int height, const Color4B& color, const Shape& shape)
{
    std::vector<uint8_t> pixels;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
        {
            // Measuring at pixel centres keeps shapes symmetric: in a disc of 40, columns 0 and 39
            // both lie 19.5 from the middle.
            const float distance = shape(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            // The edge is smoothed over one pixel: a distance of -0.5 gives full cover, 0 gives
            // half and 0.5 gives none.
            const float cover = std::clamp(0.5f - distance, 0.f, 1.f);
            // The outer 3 pixels form a darker rim. Further in, the light falls from 1.1 at the
            // first row towards 0.8 at the last.
            const float light = distance > -3 ? 0.6f : 1.1f - 0.3f * static_cast<float>(y) / static_cast<float>(height);
            // Light may exceed 1, so the result is capped: 250 times 1.1 is 275, which no longer
            // fits a byte.
            for (const uint8_t channel : {color.r, color.g, color.b})
                pixels.push_back(static_cast<uint8_t>(std::min(255.f, static_cast<float>(channel) * light)));
            pixels.push_back(static_cast<uint8_t>(static_cast<float>(color.a) * cover));
        }
    return Image::createWithPixels(pixels.data(), width, height);
}

Shape disc(float size)
{
    return [=](float x, float y) { return std::hypot(x - size / 2, y - size / 2) - size / 2; };
}

// A rounded rectangle. Only the part of a point's offset that reaches beyond the inner box, shrunk
// by the rounding, counts as distance.
Shape panel(float width, float height, float round)
{
    return [=](float x, float y)
    {
        // For 30 by 30 with a rounding of 9, the middle gives 0 - 9 = -9, the middle of a side 9 -
        // 9 = 0, and the corner point hypot(9, 9) - 9, about 3.7, so it is outside. As the result
        // never falls below -round, a rounding under 3 would make draw treat the whole panel as
        // rim.
        const float beyondX = std::max(0.f, std::abs(x - width / 2) - width / 2 + round);
        const float beyondY = std::max(0.f, std::abs(y - height / 2) - height / 2 + round);
        return std::hypot(beyondX, beyondY) - round;
    };
}

/// A leaf that shows which way is up.
Shape leaf(float width, float height)
{
    return [=](float x, float y)
    {
        // The outline is widest a third of the way along y, where the factors make about 0.96: a
        // leaf 30 wide reaches 14.4 of its 15 to either side. It narrows to nothing at both ends,
        // and faster at the start, which makes a flip visible.
        const float half = width / 2 * std::sqrt(std::max(0.f, y / height)) * (1 - y / height) * 2.5f;
        return std::abs(x - width / 2) - half;
    };
}

Texture* texture(Image* image)
{
    Texture* made = new Texture;
    return autoreleased(made, made->initWithImage(image));
}

Texture* discTexture(int size, const Color4B& color)
{
    return texture(draw(size, size, color, disc(static_cast<float>(size))));
}

// Stretches one small picture to the wanted size. Its corners take 9 on each side, so a panel less
// than 18 wide or high has no room for two of them at full size.
NineSliceSprite* panelSprite(const Size& size, const Color4B& color)
{
    NineSliceSprite* sprite = NineSliceSprite::create(texture(draw(30, 30, color, panel(30, 30, 9))));
    sprite->setPreferredSize(size);
    return sprite;
}

// Hands the node back with its own type, so it can be placed in the middle of an expression. The
// node must not be null.
template <class T> T* at(T* node, float x, float y)
{
    node->setPosition(x, y);
    return node;
}

Node* sprites()
{
    Node* box = Node::create();
    Texture* picture = texture(draw(30, 44, {240, 170, 60, 255}, leaf(30, 44)));
    for (int i = 0; i < 4; ++i)
    {
        // From left to right: plain, flipped, turned by 45 degrees and faded, at x 25, 61, 97 and
        // 133.
        Sprite* sprite = at(Sprite::create(picture), 25 + 36.f * static_cast<float>(i), 65);
        sprite->setFlipY(i == 1);
        sprite->setRotation(i == 2 ? 45 : 0);
        sprite->setOpacity(i == 3 ? 100 : 255);
        box->addChild(sprite);
    }
    Sprite* half = at(Sprite::create(picture), 80, 24);
    // The rectangle is in fractions of the picture, so this shows half of its height.
    half->setDisplayRect({0, 0.5f, 1, 0.5f});
    half->setColor({255, 120, 120});
    box->addChild(half);
    return box;
}

Node* nineSlices()
{
    Node* box = Node::create();
    box->addChild(at(panelSprite({140, 40}, {220, 190, 140, 255}), 80, 72));
    // This one and the next are narrower or lower than their two corners together, the case where
    // slices have to shrink.
    box->addChild(at(panelSprite({14, 40}, {120, 190, 240, 255}), 15, 24));
    box->addChild(at(panelSprite({60, 12}, {120, 190, 240, 255}), 70, 24));
    NineSliceSprite* faint = at(panelSprite({40, 40}, {120, 190, 240, 255}), 130, 24);
    faint->setOpacity(100);
    box->addChild(faint);
    return box;
}

Node* timers()
{
    Node* box = Node::create();
    for (int i = 0; i < 3; ++i)
    {
        ProgressTimer* timer = ProgressTimer::create(Sprite::create(discTexture(40, {240, 220, 90, 255})));
        // Gives 20, 50 and 80 percent; the last one runs the other way round.
        timer->setPercentage(20 + 30.f * static_cast<float>(i));
        timer->setReverse(i == 2);
        box->addChild(at(timer, 30 + 50.f * static_cast<float>(i), 68));
    }
    ProgressTimer* bar =
        ProgressTimer::create(Sprite::create(texture(draw(130, 16, {120, 220, 90, 255}, panel(130, 16, 7)))));
    bar->setType(ProgressTimer::Type::Bar);
    bar->setMidpoint({0, 0});
    // The bar changes along x but not along y, so 65 percent concerns its width of 130 and leaves
    // its height alone.
    bar->setBarChangeRate({1, 0});
    bar->setPercentage(65);
    box->addChild(at(bar, 80, 22));
    return box;
}

Node* clipping()
{
    Node* box = Node::create();
    for (const bool inverted : {false, true})
    {
        ClippingNode* clip = ClippingNode::create(Sprite::create(discTexture(50, {255, 255, 255, 255})));
        // The disc's picture is a square with transparent corners. The threshold keeps those
        // corners out of the stencil.
        clip->setAlphaThreshold(0.05f);
        clip->setInverted(inverted);
        for (int i = 0; i < 7; ++i)
        {
            ColorLayer* stripe = ColorLayer::create({230, 110, static_cast<uint8_t>(30 * i), 255}, 64, 6);
            // Seven stripes reach from -32 to 34, past the disc's radius of 25, so the inverted
            // clip has something left to show around the hole.
            clip->addChild(at(stripe, -32, -32 + 10.f * static_cast<float>(i)));
        }
        box->addChild(at(clip, inverted ? 120 : 40, 50));
    }
    return box;
}

Node* renderTexture()
{
    RenderTexture* target = RenderTexture::create(120, 80);
    // This scene is never added to the stage. The reference keeps it alive while it is drawn and
    // lets it go on return, when only its picture is needed.
    const Ref<Node> scene = Node::create();
    scene->addChild(at(panelSprite({110, 50}, {200, 160, 220, 255}), 60, 40));
    scene->addChild(at(Label::create("drawn once", "", 16), 60, 40));
    // What is visited between begin and end lands in the texture instead of on the screen.
    target->begin();
    scene->visit();
    target->end();
    return at(target, 80, 50);
}

Node* particles()
{
    ParticleSystem* system = ParticleSystem::create(200);
    system->setTexture(discTexture(16, {255, 255, 255, 255}));
    // With 60 a second living at most 1.5 seconds, about 90 are alive at once, well within the 200
    // the system was created for.
    system->setEmissionRate(60);
    system->setDuration(ParticleSystem::endless);
    system->setLife(1.2f);
    system->setLifeVar(0.3f);
    system->setAngle(90);
    system->setAngleVar(25);
    system->setSpeed(110);
    system->setSpeedVar(15);
    // Speed 110 against a pull of 110 rises 110 * 110 / (2 * 110) = 55 before falling; the
    // fastest, at 125, rise about 71. From y 25 they stay below the caption.
    system->setGravity({0, -110});
    system->setStartSize(14);
    system->setEndSize(4);
    system->setStartColor({1, 0.8f, 0.2f, 1});
    system->setEndColor({1, 0.1f, 0, 0});
    return at(system, 80, 25);
}

Node* map()
{
    // The map names its picture without a folder, so both files go side by side, and both have to
    // be written before the map is created.
    const std::string folder = Files::getWritablePath();
    draw(32, 16, {150, 200, 90, 255}, [](float x, float y) { return (std::abs(x - 16) / 2 + std::abs(y - 8)) - 8; })
        ->saveToFile(folder + "ground.png");
    std::string tiles;
    // Sixteen comma separated tile numbers, of which the seventh is 0. In this format that means
    // no tile, so the map has a hole in its second row, third column.
    for (int i = 0; i < 16; ++i)
        tiles += i == 0 ? "1" : i == 6 ? ",0" : ",1";
    Files::replace(folder + "ground.tmx",
                   R"(<map orientation="isometric" width="4" height="4" tilewidth="32" tileheight="16">
<tileset firstgid="1" tilewidth="32" tileheight="16"><image source="ground.png"/></tileset>
<layer width="4" height="4"><data encoding="csv">)" +
                       tiles + "</data></layer></map>");
    return at(TiledMap::create((folder + "ground.tmx").c_str()), 16, 18);
}

Node* labels()
{
    Node* box = Node::create();
    const char* const texts[] = {"Größe & Ernte", "Добро пожаловать", "مرحبا بالمزرعة", "欢迎来到农场", "ยินดีต้อนรับ"};
    // Five lines, 19 apart, end at y 12.
    float y = 88;
    for (const char* text : texts)
    {
        box->addChild(at(Label::create(text, "", 15), 80, y));
        y -= 19;
    }
    return box;
}

Node* strokes()
{
    Node* box = Node::create();
    Label* stroked = at(Label::create("Level up!", "", 28), 80, 70);
    stroked->enableStroke({120, 40, 0}, 2);
    stroked->enableShadeColor({255, 240, 120}, {255, 150, 0});
    box->addChild(stroked);
    box->addChild(at(Label::create("Two lines of text that wrap at their box", "", 13, {130, 0}), 80, 28));
    return box;
}

Node* menu()
{
    Menu* menu = Menu::create();
    // With the menu at the origin, its items are placed in the coordinates of the cell.
    menu->setPosition(0, 0);
    Sprite* picture = Sprite::create(discTexture(44, {90, 160, 240, 255}));
    Sprite* gray = Sprite::create(discTexture(44, {160, 160, 160, 255}));
    MenuItemSprite* on = MenuItemSprite::create(picture);
    // Looks the same as the first item while enabled; the gray picture is for the disabled state
    // set next.
    MenuItemSprite* off = MenuItemSprite::create(Sprite::create(discTexture(44, {90, 160, 240, 255})), nullptr, gray);
    off->setEnabled(false);
    menu->addChild(at(on, 40, 68));
    menu->addChild(at(off, 120, 68));
    menu->addChild(at(MenuItemLabel::create(Label::create("Close", "", 18)), 40, 24));
    Node* box = Node::create();
    box->addChild(menu);
    ControlButton* button =
        ControlButton::create(Label::create("Buy", "", 16), panelSprite({60, 30}, {90, 200, 110, 255}));
    button->setContentSize({70, 30});
    box->addChild(at(button, 115, 24));
    return box;
}

// Feeds the table 50 rows, far more than its window shows, and builds a new cell whenever it is
// asked for one.
struct List : TableViewDataSource
{
    Size tableCellSizeForIndex(TableView*, unsigned) override { return {130, 28}; }
    unsigned numberOfCellsInTableView(TableView*) override { return 50; }
    TableViewCell* tableCellAtIndex(TableView*, unsigned index) override
    {
        TableViewCell* row = TableViewCell::create();
        row->addChild(at(panelSprite({128, 26}, {230, 220, 190, 255}), 65, 14));
        Label* label = at(Label::create("Row " + std::to_string(index + 1), "", 14), 65, 14);
        label->setColor({90, 50, 20});
        row->addChild(label);
        return row;
    }
};

// The source comes from the caller because the table still asks it for cells after this function
// has returned.
Node* list(List* source)
{
    TableView* table = TableView::create(source, {130, 84});
    table->setFillOrder(FillOrder::TopDown);
    table->reloadData();
    // The window is three rows high. Shifting it by 12 from the top leaves 16 of the first row and
    // 12 of the fourth, so clipping shows at both ends.
    table->setContentOffset(table->getContentOffset() + Point(0, 12));
    return at(table, 15, 8);
}

Node* colors()
{
    Node* box = Node::create();
    GradientLayer* sunset = at(GradientLayer::create({250, 200, 80, 255}, {190, 60, 120, 255}), 10, 10);
    sunset->setContentSize({60, 80});
    box->addChild(sunset);
    // Half transparent, and overlapping the gradient from x 50 to 70, so that blending shows.
    box->addChild(at(ColorLayer::create({40, 60, 160, 128}, 80, 50), 50, 25));
    return box;
}
}

TEST(Stage, ShowsAllKindsOfNodes)
{
    Stage stage(Size(cell.width * columns, cell.height * rows));
    // Added first, so it lies beneath the scenes.
    stage.add(ColorLayer::create(ground));

    List source;
    const struct
    {
        const char* name;
        Node* node;
    } kinds[] = {{"sprites", sprites()},
                 {"nine-slices", nineSlices()},
                 {"timers", timers()},
                 {"clipping", clipping()},
                 {"render texture", renderTexture()},
                 {"particles", particles()},
                 {"tiled map", map()},
                 {"scripts", labels()},
                 {"strokes, shades", strokes()},
                 {"menu, button", menu()},
                 {"table", list(&source)},
                 {"colours", colors()}};
    // Cells fill from the top row down, and y grows upwards: the rows start at 240, 120 and 0. The
    // check below has to walk in the same order to match names with cells.
    Point corner(0, cell.height * (rows - 1));
    for (const auto& [name, node] : kinds)
    {
        ASSERT_TRUE(node) << name;
        Node* box = at(Node::create(), corner.x, corner.y);
        box->addChild(node);
        box->addChild(at(Label::create(name, "", 11), cell.width / 2, cell.height - caption.height / 2));
        stage.add(box);
        corner.x += cell.width;
        if (corner.x >= cell.width * columns)
            corner = {0, corner.y - cell.height};
    }
    // The particles need this time to spread before the picture is taken.
    stage.run(60);
    stage.save("all-kinds-of-nodes");

    // Each kind left something between its caption and the ground below.
    corner = {0, cell.height * (rows - 1)};
    for (const auto& each : kinds)
    {
        // Stage coordinates serve as pixel coordinates here, which needs a stage with one pixel to
        // the point.
        const auto pixels =
            gl::readPixels(static_cast<int>(corner.x), static_cast<int>(corner.y), static_cast<int>(cell.width),
                           static_cast<int>(cell.height - caption.height));
        int touched = 0;
        for (size_t i = 0; i < pixels.size(); i += 4)
            touched += Color4B(pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) != ground;
        // A cell has 160 * 102 = 16320 pixels below its caption, so about 3 percent must differ
        // from the ground.
        EXPECT_GT(touched, 500) << each.name;
        corner.x += cell.width;
        if (corner.x >= cell.width * columns)
            corner = {0, corner.y - cell.height};
    }
}
