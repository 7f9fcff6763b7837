/*
 * Lays grass strips along the edges of a farm area and around farmed pieces of land beyond it.
 * Setting up a border loads two pictures, derives the step from strip to strip and places either
 * straight rows or, for the lower border of a fully grown farm, ring outlines. The outlines go to
 * three parents: the lower border's batch, a batch inside the upper border and the map area
 * itself, so the upper border has to be there first. A change of theme reaches the existing
 * borders through one shared set.
 */
#include "Game/Farm/Map/Ground/GameMapBorderLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <set>
#include <utility>

using engine::Node;
using engine::Point;
using engine::Ref;
using engine::Sprite;
using engine::SpriteFrame;

namespace
{
constexpr int stripsTag = 10086;
constexpr int ringStripsTag = 10087;
constexpr int stoneRoadTag = 10008;
constexpr int stripsPerPiece = 4;
constexpr float pieceHeight = 224; ///< of a piece of 16 x 16 tiles, points

/// A strip carries the number of its picture as its tag.
enum Picture : int
{
    UpPicture = 0,
    BelowPicture = 1
};

/// The sides of a ring, as the MapTileController knows them.
enum Kind : int
{
    LeftSide = 1,
    RightSide = 2,
    Corner = 3
};

// The constructor adds and the destructor removes, so a border is listed even before it has
// strips.
Zentik::Lasting<std::set<GameMapBorderLayer*>> borders;

MapTileController* tiles()
{
    return controllers()->getMapTileController();
}

// Ring 1 has 9 pieces on each side, ring 2 has 10. The corner piece comes on top of these and
// carries the ring's number as its index.
int lastOfRing(int ring)
{
    return ring + 8;
}

struct Pictures
{
    Ref<SpriteFrame> up, below, road;
};

Ref<SpriteFrame> frameOf(Sprite* sprite)
{
    return sprite ? sprite->getDisplayFrame() : nullptr;
}

// A theme that the catalogue lacks doesn't count as plain; its own pictures are then looked for on
// disk.
bool isPlain(int themeId)
{
    const StoreData* const theme = themeId == 0 ? nullptr : GlobalData::instance()->getStoreData(themeId);
    return themeId == 0 || (theme && theme->getKind() == "default");
}

Pictures findPlainPictures()
{
    return {frameOf(Sprite::createWithFrameName("boundarygrass_up0.png")),
            frameOf(Sprite::createWithFrameName("boundarygrass_below0.png")), nullptr};
}

// Theme 12 with "_road1.png" gives farm_theme/12_misc/12_road1.png below the cache root. Null when
// that file isn't there.
Ref<SpriteFrame> findThemed(int themeId, const char* name)
{
    const std::string theme = std::to_string(themeId);
    const std::string path =
        getApp()->getResourceManager()->getCacheRootPath() + "/farm_theme/" + theme + "_misc/" + theme + name;
    return QMUtils::fileExistsAtPath(path) ? frameOf(Sprite::create(path)) : nullptr;
}

Pictures findThemedPictures(int themeId)
{
    return {findThemed(themeId, "_boundary_up.png"), findThemed(themeId, "_boundary_below.png"),
            findThemed(themeId, "_road1.png")};
}

template <class F> void forEachSprite(const Node* parent, F&& function)
{
    // A border may have no road or no ring strips, so a null parent is an ordinary case.
    if (!parent)
        return;
    for (engine::Object* const child : *parent->getChildren())
        if (auto* const sprite = dynamic_cast<Sprite*>(child))
            function(sprite);
}

Ref<Node> createBatch()
{
    const Ref<Node> batch = Node::create();
    batch->setAutoBatchEnabled(true);
    return batch;
}
}

struct GameMapBorderLayer::Look
{
    Picture picture;
    bool isFlipped;
    Point anchor;
    float rotation;
};

/// Of a piece: the two upper edges and the two lower ones.
enum GameMapBorderLayer::Edge : int
{
    // The numbers index the tables in drawEdge, so the order has to match there.
    UpperLeft = 0,
    UpperRight = 1,
    LowerLeft = 2,
    LowerRight = 3
};

GameMapBorderLayer::GameMapBorderLayer(GameMap* map, ShowOption option, bool expansion)
    : m_map(map), m_showOption(option), m_hasExpansion(expansion)
{
    borders->insert(this);
}

GameMapBorderLayer::~GameMapBorderLayer()
{
    borders->erase(this);
}

bool GameMapBorderLayer::init(const Point& bottom, const Point& right, const Point& left, const Point& top, int countA,
                              int countB)
{
    if (!Layer::init() || !loadPictures())
        return false;
    m_bottom = bottom;
    m_right = right;
    m_left = left;
    m_top = top;
    // At least 1, since the steps are divided by these.
    m_countA = std::max(1, countA);
    m_countB = std::max(1, countB);
    // With bottom (0, 0), right (360, 180), left (-360, 180) and both counts 36, each step is (10,
    // 5). Other directions come from flipping signs.
    m_stepA = (right - bottom) / static_cast<float>(m_countA);
    m_stepB = Point(bottom.x - left.x, left.y - bottom.y) / static_cast<float>(m_countB);

    removeAllChildren();
    m_strips = createBatch();
    addChild(m_strips, 0, stripsTag);
    if (m_showOption == LowerBorder && m_hasExpansion && MapTileController::isFullyGrown())
        addRingOutlines();
    else
        addStraightStrips();
    return true;
}

bool GameMapBorderLayer::loadPictures()
{
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
    const int themeId = GameScene::sharedInstance()->getCurrThemeID();
    Pictures pictures = isPlain(themeId) ? Pictures() : findThemedPictures(themeId);
    // If one of a theme's two pictures is missing, both are replaced, so themed and plain grass
    // don't mix.
    if (!pictures.up || !pictures.below)
        pictures = findPlainPictures();
    m_upPicture = pictures.up;
    m_belowPicture = pictures.below;
    return m_upPicture && m_belowPicture;
}

Sprite* GameMapBorderLayer::createStrip(const Look& look, const Point& position) const
{
    constexpr float size = 2.6f;
    Sprite* const strip = Sprite::create(look.picture == UpPicture ? m_upPicture : m_belowPicture);
    strip->setTag(look.picture);
    strip->setFlipX(look.isFlipped);
    strip->setAnchorPoint(look.anchor);
    strip->setRotation(look.rotation);
    // Divides the context's own scale out: if adjustedScale(1) is 2, the strip gets 1.3.
    strip->setScale(size / getApp()->getGraphicsContext()->adjustedScale(1));
    strip->setPosition(position);
    return strip;
}

void GameMapBorderLayer::addStraightStrips()
{
    struct Row
    {
        Look look;
        Point start, step;
        int count;
    };
    // Lower rows climb from the bottom corner, upper rows descend from the top one. Rows that run
    // to the right use the flipped picture, anchored at its left edge.
    const Row lower[] = {
        {{BelowPicture, false, {1, 0.2f}, -5}, m_bottom, {-m_stepA.x, m_stepA.y}, m_countB},
        {{BelowPicture, true, {0, 0.2f}, 5}, m_bottom, m_stepB, m_countA},
    };
    const Row upper[] = {
        {{UpPicture, true, {0, 0.65f}, 0}, m_top, {m_stepB.x, -m_stepB.y}, m_countB},
        {{UpPicture, false, {1, 0.6f}, 0}, m_top, {-m_stepA.x, -m_stepA.y}, m_countA},
    };
    for (const Row& row : m_showOption == LowerBorder ? lower : upper)
        for (int i = 0; i < row.count; ++i)
            m_strips->addChild(createStrip(row.look, row.start + row.step * static_cast<float>(i)));
}

// Rings

bool GameMapBorderLayer::isTileUnlocked(int ring, int index, int kind)
{
    return tiles()->isTileUnlocked(ring, index, kind);
}

void GameMapBorderLayer::addRingOutlines()
{
    MapAreaBase* const area = m_map ? m_map->getMainMapArea() : nullptr;
    GameMapBorderLayer* const upper = area ? area->getAreaUpperBorder() : nullptr;
    // Strips among the map's objects aren't children of a border, so they have to be taken out one
    // by one before new ones are drawn.
    for (const Ref<Sprite>& strip : std::exchange(m_mapStrips, {}))
        strip->removeFromParent();
    // An upper border also proves that the map and its area exist, which addToMap relies on.
    if (!upper)
        return;
    upper->removeChildByTag(ringStripsTag);
    const Ref<Node> ringStrips = createBatch();
    upper->addChild(ringStrips, 0, ringStripsTag);
    m_ringStrips = ringStrips;

    // One piece further down the left side: a step of (10, 5) gives (40, -20). The right side uses
    // the mirror image.
    const Point down(m_stepB.x * stripsPerPiece, -m_stepB.y * stripsPerPiece);
    const int rings = tiles()->getLoopNum();
    for (int ring = 1; ring <= rings; ++ring)
    {
        // Ring 1 touches the farm and isn't moved; ring 3 starts 8 strip steps further out.
        const Point outward = m_stepA * static_cast<float>(stripsPerPiece * (ring - 1));
        const int pieces = lastOfRing(ring);
        const Point left = m_left - outward;
        const Point right(m_right.x + outward.x, m_right.y - outward.y);
        for (int piece = 0; piece < pieces; ++piece)
        {
            const float way = static_cast<float>(piece);
            drawTile(left + down * way, ring, piece + 1, LeftSide);
            drawTile(right + Point(-down.x, down.y) * way, ring, piece + 1, RightSide);
        }
        // The corner continues the left row by one place. Its index is the ring's number, as
        // isEdgeShown expects.
        drawTile(left + down * static_cast<float>(pieces), ring, ring, Corner);
    }
}

void GameMapBorderLayer::drawTile(const Point& position, int ring, int index, int kind)
{
    for (const Edge edge : {UpperLeft, UpperRight, LowerLeft, LowerRight})
        if (isEdgeShown(edge, ring, index, kind))
            drawEdge(edge, position, index, kind);
}

/// Grass grows where farmed land ends. The farm itself is farmed, so its neighbours in the first ring show the edge.
bool GameMapBorderLayer::isEdgeShown(Edge edge, int ring, int index, int kind)
{
    const bool isFarmed = isTileUnlocked(ring, index, kind);
    const int last = lastOfRing(ring);
    const int side = edge == UpperLeft || edge == LowerLeft ? LeftSide : RightSide; ///< whose pieces follow each other
    // Between two pieces the farmed one draws the edge, so it appears once. On the left side, the
    // upper left edge of piece 3 is tested against piece 2.
    if (edge == UpperLeft || edge == UpperRight)
    {
        if (kind == Corner)
            return isFarmed && !isTileUnlocked(ring, last, side);
        if (kind == side)
            return isFarmed && !isTileUnlocked(ring, index - 1, side);
        if (ring == 1)
            return !isFarmed;
        // Towards the farm, the last piece has no partner of its own index: in ring 2, piece 10
        // touches the corner of ring 1, while pieces 1 to 9 touch pieces 1 to 9.
        return isFarmed &&
               !(index == last ? isTileUnlocked(ring - 1, ring - 1, Corner) : isTileUnlocked(ring - 1, index, kind));
    }
    if (!isFarmed)
        return false;
    // The next ring is one piece longer: the corner of ring 1, which follows piece 9, meets piece
    // 10 of ring 2 on either side.
    if (kind == Corner)
        return !isTileUnlocked(ring + 1, last + 1, side);
    if (kind == side)
        return !isTileUnlocked(ring + 1, index, side);
    // Along the side the next piece follows, and after the last one the ring's corner.
    return !(index == last ? isTileUnlocked(ring, ring, Corner) : isTileUnlocked(ring, index + 1, kind));
}

void GameMapBorderLayer::drawEdge(Edge edge, const Point& position, int index, int kind)
{
    // Where a side begins, the strips look like the upper rows of addStraightStrips, so that
    // border seems to run on. Two entries are enough, as isFarmsEnd holds for upper edges only.
    constexpr Look first[] = {{UpPicture, false, {1, 0.6f}, 0}, {UpPicture, true, {0, 0.65f}, 0}};
    constexpr Look looks[] = {{BelowPicture, true, {1.1f, 0.77f}, 5},
                              {BelowPicture, false, {0, 0.7f}, -5},
                              {BelowPicture, false, {1, 0.2f}, -5},
                              {BelowPicture, true, {0, 0.2f}, 5}};
    const Point steps[] = {{-m_stepA.x, -m_stepA.y}, {m_stepB.x, -m_stepB.y}, {-m_stepA.x, m_stepA.y}, m_stepB};
    const bool isUpper = edge == UpperLeft || edge == UpperRight;
    const int side = edge == UpperLeft || edge == LowerLeft ? LeftSide : RightSide;
    const bool isFarmsEnd = isUpper && index == 1 && kind == side;
    // Upper edges run down from the top corner, lower ones up from the bottom corner, a piece's
    // height below.
    const Point start = isUpper ? position : position - Point(0, pieceHeight);
    for (int i = 0; i < stripsPerPiece; ++i)
    {
        Sprite* const strip =
            createStrip(isFarmsEnd ? first[edge] : looks[edge], start + steps[edge] * static_cast<float>(i));
        // Decides the parent. For a piece on the left side, the upper left edge goes to the upper
        // border's batch, the lower right one to this border's own, and the other two among the
        // map's objects. A corner's upper edges go to the upper border, its lower ones to the map.
        const bool followsSide = kind == side || kind == Corner;
        if (isUpper == followsSide)
            (isUpper ? m_ringStrips.get() : m_strips.get())->addChild(strip);
        else
            addToMap(strip);
    }
}

/// Strips in front of farmed land hide what stands behind them.
void GameMapBorderLayer::addToMap(Sprite* strip)
{
    MapAreaBase* const area = m_map->getMainMapArea();
    const MapPosition tile = area->convertToMap(strip->getPosition());
    // The sum of the tile coordinates is the drawing order, so the strip is sorted by its place on
    // the map.
    area->addChild(strip, tile.x + tile.y);
    m_mapStrips.emplace_back(strip);
}

// What scripts and themes add

void GameMapBorderLayer::addStoneRoad()
{
    // A second call replaces the road. The script gets the new, empty batch and the area's top
    // corner.
    removeChildByTag(stoneRoadTag);
    const Ref<Node> road = createBatch();
    addChild(road, 0, stoneRoadTag);
    CLuaHelper::executeGlobalFunction("map_expand/controller.lua", "map_expand_addStoneRoad",
                                      {{road, "Node"}, m_top.x, m_top.y});
}

void GameMapBorderLayer::applyTheme(int themeId)
{
    Pictures pictures;
    if (isPlain(themeId))
    {
        pictures = findPlainPictures();
        pictures.road = frameOf(Sprite::create(QMUtils::getAvailableResourcePath("road1.png")));
    }
    else
        pictures = findThemedPictures(themeId);
    // Unlike in loadPictures nothing falls back here: with one of the three pictures missing, the
    // borders keep their present look.
    if (!pictures.up || !pictures.below || !pictures.road)
        return;

    const Ref<Sprite> up = Sprite::create(pictures.up);
    const Ref<Sprite> below = Sprite::create(pictures.below);
    const auto dress = [&pictures](Sprite* strip)
    { strip->setDisplayFrame(strip->getTag() == BelowPicture ? pictures.below : pictures.up); };
    for (GameMapBorderLayer* const border : std::set<GameMapBorderLayer*>(*borders))
    {
        border->applyThemeOnMap(up, below);
        forEachSprite(border->childByTag(stoneRoadTag),
                      [&pictures](Sprite* stone) { stone->setDisplayFrame(pictures.road); });
        forEachSprite(border->childByTag(stripsTag), dress);
        // These sit in an upper border, though a lower one has made them.
        forEachSprite(border->childByTag(ringStripsTag), dress);
    }
}

void GameMapBorderLayer::applyThemeOnMap(Sprite* up, Sprite* below)
{
    for (const Ref<Sprite>& strip : m_mapStrips)
        strip->setDisplayFrame((strip->getTag() == BelowPicture ? below : up)->getDisplayFrame());
}

static const auto binding = engine::ScriptClass<GameMapBorderLayer, engine::Layer>("Game", "GameMapBorderLayer")
                                .function("applyTheme", &GameMapBorderLayer::applyTheme);
