#include "Game/UI/Fx/AnimationCallback.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Drops/SurpriseDropLayer.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineData.h"

void AnimationCallback::randomDrop(int itemId, int machineId, int index)
{
    const CollectMachineData* const machine = controllers()->getCollectController()->getCollectMachineData(machineId);
    SurpriseDropLayer* drop = nullptr;
    if (machine && machine->isActivityCollectData())
    {
        const ActivityBuilding* const building = ActivityBuilding::getInstance();
        if (!building)
            return;
        drop = SurpriseDropLayer::create(itemId, machineId, building->convertToWorldSpace({0, 0}));
    }
    else
        drop = SurpriseDropLayer::create(itemId, machineId);
    if (!drop)
        return;
    drop->setPosition(m_dropPoint);
    drop->setSpriteZOrder(BIGGER_ZORDER);
    GameScene::sharedInstance()->addChild(drop, BIGGER_ZORDER);
    drop->setSprite(index);
}
