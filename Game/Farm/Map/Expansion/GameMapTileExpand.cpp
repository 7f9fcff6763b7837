/*
 * Builds the rings of land around the farm, draws their diamonds in two batches and finds the
 * piece that covers a tile. initExpand creates the pieces as child nodes and keeps plain pointers
 * to them, in a list for drawing and in a map keyed by tile id. getTileUnit runs the same layout
 * backwards, so the two must agree on piece size, ring starts and numbering. The map and the tile
 * sizes have to be set before initExpand, because the pieces take their places and corners from
 * them.
 */
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cmath>

namespace
{
constexpr int gridUnit = 4;   ///< tiles
// A piece measures 4 units of gridUnit tiles in GameMapTileExpandUnit, which must come to the same
// 16.
constexpr int pieceSize = 16; ///< tiles
constexpr int plainRoom = 20;

MapTileController* tiles()
{
    return controllers()->getMapTileController();
}

/// Where the farm ends, and the rings begin.
int getInnerEdge()
{
    return GlobalData::instance()->getMaxMapGridSize() * gridUnit;
}
}

GameMapTileExpand::GameMapTileExpand()
{
    m_plainBatch.setQuadsNum(plainRoom);
    m_blinkBatch.setQuadsNum(1);
}

GameMapTileExpand::~GameMapTileExpand() = default;

void GameMapTileExpand::setMap(GameMap* map)
{
    m_map = map;
}

void GameMapTileExpand::initExpand(int, int)
{
    // The list is emptied before the children go, so a second call starts afresh and keeps no
    // pointer to a removed piece.
    for (GameMapTileExpandUnit* const unit : std::exchange(m_units, {}))
        unit->removeFromParent();
    m_unitsByName.clear();
    // This is 0 until the farm is fully grown. Then no piece is made and isRectInMap refuses every
    // position.
    m_ringCount = tiles()->getLoopNum();
    for (int ring = 1; ring <= m_ringCount; ++ring)
    {
        const int start = getInnerEdge() + (ring - 1) * pieceSize;
        // Rounds up. With an inner edge of 144 tiles the first ring has 9 pieces on a side, and
        // the second starts at 160 and has 10. MapTileController::canUnlockTile counts on these
        // numbers.
        const int pieces = (start + pieceSize - 1) / pieceSize;
        for (int piece = 1; piece <= pieces; ++piece)
        {
            const int along = (piece - 1) * pieceSize;
            addUnit(start, along, ring, piece, GameMapTileExpandUnit::Left);
            addUnit(along, start, ring, piece, GameMapTileExpandUnit::Right);
        }
        // A corner uses its ring number as index too, so the second one is M2-2.
        addUnit(start, start, ring, ring, GameMapTileExpandUnit::Corner);
    }
}

void GameMapTileExpand::addUnit(int x, int y, int ring, int index, int side)
{
    MapAreaBase* const area = m_map ? m_map->getMainMapArea() : nullptr;
    // Without the area there is no screen position, and the piece is left out.
    if (!area)
        return;
    const auto unit = engine::Ref<GameMapTileExpandUnit>::adopt(new GameMapTileExpandUnit(this));
    unit->setBaseMapPosition(x, y);
    // Must come before initTile, which already asks for the lock state by tile id.
    unit->setCoord(ring, index, side);
    unit->setPosition(area->convertToScreen(x, y));
    unit->initTile();
    addChild(unit);
    m_units.push_back(unit);
    m_unitsByName[unit->getTileId()] = unit;
}

// Drawing

void GameMapTileExpand::render()
{
    m_plainBatch.clear();
    m_blinkBatch.clear();
    // One clock serves the whole blinking batch. If several pieces blink, the last in the list
    // sets it.
    float blinkTime = 0;
    for (GameMapTileExpandUnit* const unit : m_units)
        unit->render(m_plainBatch, m_blinkBatch, blinkTime);

    // The result is the ground times one plus the source colour, so black changes nothing and
    // brighter corners lighten the ground more.
    constexpr engine::BlendFunc brighten{GL_DST_COLOR, GL_ONE};
    engine::gl::pushMatrix();
    applyTransform();
    engine::ShaderProgram* const pulse = engine::ShaderCache::instance()->get("blink_color");
    if (m_blinkBatch.getCount() > 0 && pulse)
    {
        engine::SpriteBatcher::instance()->flush();
        pulse->use();
        // Swings between 0 and 3, once for about every 1.26 of blinkTime.
        pulse->setUniform(pulse->uniformLocation("time"), (std::sin(blinkTime * 5 + 1) * 0.5f + 0.5f) * 3);
    }
    m_blinkBatch.draw({nullptr, brighten, pulse});
    m_plainBatch.draw({nullptr, brighten});
    engine::gl::popMatrix();
}

// Which piece

bool GameMapTileExpand::isRectInMap(const MapPosition& position)
{
    const int inner = getInnerEdge();
    const int outer = inner + m_ringCount * pieceSize;
    const int farthest = std::max(position.x, position.y);
    // With an inner edge of 144 and two rings, (150, 20) is inside, while (143, 143) is still farm
    // and (176, 5) is beyond.
    return std::min(position.x, position.y) >= 0 && farthest >= inner && farthest < outer;
}

GameMapTileExpandUnit* GameMapTileExpand::getTileUnit(const MapPosition& position)
{
    if (!isRectInMap(position))
        return nullptr;
    // Both sides of a ring end where its corner begins.
    const int inner = getInnerEdge();
    // With an inner edge of 144, (165, 40) lies in ring 2, which starts at 160. Since y is below
    // 160 it is on the left side, at index 40 / 16 + 1 = 3, so the name is L2-3.
    const int ring = (std::max(position.x, position.y) - inner) / pieceSize + 1;
    const int start = inner + (ring - 1) * pieceSize;
    int index = ring;
    int side = GameMapTileExpandUnit::Corner;
    if (position.y < start)
    {
        index = position.y / pieceSize + 1;
        side = GameMapTileExpandUnit::Left;
    }
    else if (position.x < start)
    {
        index = position.x / pieceSize + 1;
        side = GameMapTileExpandUnit::Right;
    }
    const auto found = m_unitsByName.find(MapTileController::ringPieceName(ring, index, side));
    return found == m_unitsByName.end() ? nullptr : found->second;
}

GameMapTileExpandUnit* GameMapTileExpand::getUnlockableTile()
{
    // The list runs from the inner ring outwards, with left and right pieces in turn and the
    // corner last, so inner land is offered first.
    const auto found =
        std::find_if(m_units.begin(), m_units.end(),
                     [](GameMapTileExpandUnit* unit) {
                         return !unit->isUnlocked() &&
                                tiles()->canUnlockTile(unit->getCoordX(), unit->getCoordY(), unit->getPosType());
                     });
    return found == m_units.end() ? nullptr : *found;
}

void GameMapTileExpand::onTileClicked(const MapPosition& position)
{
    if (GameMapTileExpandUnit* const unit = getTileUnit(position))
        unit->onClicked();
}

void GameMapTileExpand::updateStatus(const std::string& tileId)
{
    const auto found = m_unitsByName.find(tileId);
    // Names without a piece are ignored.
    if (found != m_unitsByName.end())
        found->second->updateStatus();
}

static const auto binding = engine::ScriptClass<GameMapTileExpand, engine::Layer>("Game", "GameMapTileExpand")
                                .method("getTileUnit", &GameMapTileExpand::getTileUnit)
                                .method("getUnlockableTile", &GameMapTileExpand::getUnlockableTile)
                                .method("updateStatus", &GameMapTileExpand::updateStatus);
