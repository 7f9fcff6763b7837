/*
 * Scatters flowers at random, and stones and wood at fixed places, then hides whatever the farm's
 * land covers. There is one shared layer: createInstance builds it on first use, and init fills a
 * single batch with the sprites. The pieces aren't tested against the map until update runs, so it
 * has to be called after creation and again when the land changes.
 */
#include "Game/Farm/Map/Ground/GameMapMiscLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr int flowerCount = 130;
constexpr const char* flowers[] = {"green-flo1.png", "pink flo.png", "red-flo.png", "white-flo.png", "white-flo1.png"};

struct Piece
{
    const char* picture;
    Point place;
};
constexpr Piece pieces[] = {
    {"stone.png", {-1000, -500}},  {"stone.png", {800, -1500}},  {"stone.png", {1200, -700}},
    {"stone.png", {-1500, -1500}}, {"stone1.png", {0, -1000}},   {"stone1.png", {900, -500}},
    {"stone1.png", {-200, -700}},  {"stone2.png", {-800, -800}}, {"stone2.png", {1800, -1200}},
    {"stone2.png", {-200, -2000}}, {"wood.png", {-1400, -1300}}, {"wood.png", {1300, -1700}},
    {"wood.png", {500, -1400}},    {"wood.png", {-100, -900}},   {"wood2.png", {400, -1500}},
    {"wood2.png", {-1800, -900}},  {"wood2.png", {-400, -1700}},
};
}

GameMapMiscLayer* GameMapMiscLayer::createInstance(GameMap* map)
{
    static constinit Zentik::Lasting<engine::Ref<GameMapMiscLayer>> one;
    // A later call returns the existing layer, whatever map it is given.
    if (!*one)
        *one = engine::make<GameMapMiscLayer>(map);
    return *one;
}

bool GameMapMiscLayer::init(GameMap*)
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
    m_pieces = Node::create();
    m_pieces->setAutoBatchEnabled(true);
    addChild(m_pieces);

    for (int i = 0; i < flowerCount; ++i)
    {
        const char* const flower = flowers[engine::Random::next() % std::size(flowers)];
        const float x = cgMath::Rand(-2600, 2400);
        const float y = cgMath::Rand(-2000, -200);
        // A single missing picture fails the whole layer.
        if (!add(flower, Point(x, y)))
            return false;
    }
    return std::all_of(std::begin(pieces), std::end(pieces),
                       [this](const Piece& piece) { return add(piece.picture, piece.place); });
}

bool GameMapMiscLayer::add(const char* picture, const Point& place)
{
    Sprite* const sprite = Sprite::createWithFrameName(picture);
    if (!sprite)
        return false;
    sprite->setPosition(place);
    m_pieces->addChild(sprite);
    return true;
}

void GameMapMiscLayer::update(GameMap* map)
{
    // The batch is filled by add alone, so its children are sprites and the cast holds.
    for (engine::Object* const piece : *m_pieces->getChildren())
        check(static_cast<Node*>(piece), map);
}

void GameMapMiscLayer::check(Node* piece, GameMap* map)
{
    const Point place = piece->getPosition();
    const auto [width, height] = piece->getContentSize();
    // Reaches a full width and height to either side, a box twice the sprite's size: for 40 x 30
    // at (100, -500), x is 60 or 140 and y is -530 or -470.
    const Point corners[] = {{width, height}, {width, -height}, {-width, height}, {-width, -height}};
    // One corner on the map is enough to hide the piece; with none there, it is shown again.
    piece->setVisible(std::none_of(std::begin(corners), std::end(corners),
                                   [&](const Point& corner)
                                   { return map->isRectInMap(m_pieces->convertToWorldSpace(place + corner)); }));
}
