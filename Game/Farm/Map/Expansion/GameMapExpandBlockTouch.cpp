/*
 * Turns a tap on a locked piece into a call of enterExpandLayer. ccTouchBegan decides whether to
 * follow the touch, ccTouchMoved marks it as a drag in m_isTouchMoved, and ccTouchEnded acts on
 * what endTouch makes of it.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/OnScreen.h"

void GameMapExpandBlock::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

GameMapExpandTile* GameMapExpandBlock::getLockedTile(engine::Touch* touch)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return nullptr;
    const MapPosition cell = map->convertToMap(map->convertTouchToNodeSpace(touch));
    GameMapExpandTile* const tile = getTileByMapPos(cell.x, cell.y);
    return tile && !tile->isUnlocked() ? tile : nullptr;
}

bool GameMapExpandBlock::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    GameMap* const map = mapOnScreen();
    if (!map || map->isAreaBaseHandledTouch() || !GlobalData::instance()->isMyFarm() ||
        map->getState() != GameMapState_normal)
        return false;
    // Only a touch on locked land is marked as handled on the map. Others are still followed, so
    // that their end can reset the transparency.
    if (getLockedTile(touch))
        map->setAreaBaseHandledTouch(true);
    m_isTouchMoved = false;
    return true;
}

void GameMapExpandBlock::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

GameMapExpandTile* GameMapExpandBlock::endTouch(engine::Touch* touch)
{
    // This comes before the checks because a drag, or a tap elsewhere, also ends the transparency
    // that enterExpandLayer gave a piece.
    setAllTilesTransparent(false);
    GameMapExpandTile* const tile = m_isTouchMoved ? nullptr : getLockedTile(touch);
    return tile && !tile->isRunningExpand() ? tile : nullptr;
}

void GameMapExpandBlock::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (GameMapExpandTile* const tile = endTouch(touch))
        enterExpandLayer(tile);
}
