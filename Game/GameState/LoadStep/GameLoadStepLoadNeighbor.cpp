/*
 * Settles which scene of the neighbour's farm to show, then requests the farm of m_uid with that
 * scene. The neighbour controller carries the choice from the check to the request.
 */
#include "Game/GameState/LoadStep/GameLoadStepLoadNeighbor.h"

#include "Game/Common/CControllerManager.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/Neighbor/CNeighborController.h"
#include "Game/SecondFarm/CSecondFarmController.h"
#include "Game/WebService/InitData/LoadFarm.h"

void GameLoadStepLoadNeighbor::execute()
{
    CNeighborController* const neighbors = controllers()->getNeighborController();
    // Who has no second farm yet doesn't see those of others.
    if (neighbors->getNeighborLoadingScence() == SceneTypeSecondFarm &&
        !controllers()->getSecondFarmController()->getContext()->isUnlocked())
    {
        // Must come before the request is made: LoadFarm gets its scene from this controller.
        neighbors->setNeighborLoadingScence(SceneTypeDefault);
        controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    }
    auto* const request = new LoadFarm(m_uid.c_str(), neighbors->getNeighborLoadingScence());
    request->setNextDelegate(this);
    request->send();
}
