/*
 * Finds the scene, map and HUD to which a map object belongs, and tells whether the player is
 * putting the object down. The lookups all start from the object's owner scene type and go through
 * sceneOf, so objects of different farms get their own map and HUD. Nothing is stored; each call
 * looks again.
 */
#include "Game/MapObject/MapOf.h"

#include "Game/FarmScene/GameScene.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/Skill/SkillManager.h"

GameScene* sceneOf(AreaBase* object)
{
    return GameScene::getSceneByType(object->getOwnerScene());
}

// The object and its scene must exist, since both are used unchecked. The map itself may be null,
// which callers have to test.
GameMap* mapOf(AreaBase* object)
{
    return sceneOf(object)->getGameMapLayer();
}

engine::Node* hudOf(AreaBase* object)
{
    return sceneOf(object)->getHUDLayer();
}

bool isPutDownByPlayer(AreaBase* object)
{
    // Looked up even for an object that isn't selected, so the scene must exist in that case too.
    const GameMap* const map = mapOf(object);
    // The order matters: map is tested before its state is read, so a farm without a map gives
    // false. The skill manager is asked last, only once the other conditions hold.
    return object->isSelectedForMove && map && map->getState() != GameMapState_mapEdit &&
           !SkillManager::sharedInstance()->isRunningSkill();
}
