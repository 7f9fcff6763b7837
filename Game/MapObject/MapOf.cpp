#include "Game/MapObject/MapOf.h"

#include "Game/FarmScene/GameScene.h"
#include "Game/MapObject/AreaBase.h"

GameMap* mapOf(AreaBase* object)
{
    return GameScene::getSceneByType(object->getOwnerScene())->getGameMapLayer();
}
