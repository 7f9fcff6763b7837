/*
 * Finds the farm scene by the type that an object reports, and through it the map and the HUD.
 */
#include "Game/Objects/MapOf.h"

#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"

GameScene* sceneOf(AreaBase* object)
{
    return GameScene::getSceneByType(object->getOwnerScene());
}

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
    const GameMap* const map = mapOf(object);
    // The map is tested before its state is asked, since it may be null; without a map the answer
    // is false.
    return object->isSelectedForMove && map && map->getState() != GameMapState_mapEdit &&
           !SkillManager::sharedInstance()->isRunningSkill();
}
