/*
 * Places a surprise drop in the farm scene, at the point that setDropPoint() gave last. If no drop
 * can be made, nothing happens.
 */
#include "Game/UI/Fx/AnimationCallback.h"

#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Drops/SurpriseDropLayer.h"

void AnimationCallback::randomDrop(int itemId, int machineId, int index)
{
    SurpriseDropLayer* const drop = SurpriseDropLayer::create(itemId, machineId);
    if (!drop)
        return;
    drop->setPosition(m_dropPoint);
    drop->setSpriteZOrder(BIGGER_ZORDER);
    GameScene::sharedInstance()->addChild(drop, BIGGER_ZORDER);
    drop->setSprite(index);
}
