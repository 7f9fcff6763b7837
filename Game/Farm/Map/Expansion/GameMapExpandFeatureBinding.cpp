/*
 * Lets scripts tie an unlock handler to a piece of land and point the player to it. Both calls
 * look the tile up through the map tile controller's block. When there is no block, or the block
 * returns no such tile, they do nothing and report nothing.
 */
#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/AreaBase.h"

namespace
{
// Callers count tiles from 1 and the block counts from 0, so number 1 asks for tile 0.
GameMapExpandTile* findTile(int number)
{
    GameMapExpandBlock* const block = controllers()->getMapTileController()->getGameMapExpandBlock();
    return block ? block->getTile(number - 1) : nullptr;
}
}

void GameMapExpandFeatureBinding::setDelegateExpandTile(int tileNumber)
{
    if (GameMapExpandTile* const tile = findTile(tileNumber))
        tile->setFeatureDelegate(this);
}

void GameMapExpandFeatureBinding::guideUnlockTile(int tileNumber)
{
    GameMapExpandTile* const tile = findTile(tileNumber);
    if (!tile)
        return;
    // The camera moves only if an object other than a tree stands on the tile. The arrow appears
    // either way.
    if (AreaBase* const object = tile->getContainAreaBase())
        sceneMoveToNode(object, 0.5f, 0.5f, 0.5f, 0);
    tile->showWaitExpandArrow();
}

static const auto binding = engine::ScriptClass<GameMapExpandFeatureBinding>("Game", "GameMapExpandFeatureBinding")
                                .method("setDelegateExpandTile", &GameMapExpandFeatureBinding::setDelegateExpandTile)
                                .method("guideUnlockTile", &GameMapExpandFeatureBinding::guideUnlockTile);
