/*
 * Requests a neighbour's farm in the scene chosen by the neighbour controller, with the step as
 * the request's delegate.
 */
#include "Game/Players/Visit/GameLoadStepLoadNeighbor.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/WebService/InitData/LoadFarm.h"

void GameLoadStepLoadNeighbor::execute()
{
    CNeighborController* const neighbors = controllers()->getNeighborController();
    // Who has no second farm yet doesn't see those of others.
    if (neighbors->getNeighborLoadingScence() == SceneTypeSecondFarm &&
        !controllers()->getSecondFarmController()->getContext()->isUnlocked())
    {
        // Both holders of the scene change together: the request below reads the neighbour
        // controller's, and the scene manager's would otherwise be left as it was.
        neighbors->setNeighborLoadingScence(SceneTypeDefault);
        controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault);
    }
    auto* const request = new LoadFarm(m_uid.c_str(), neighbors->getNeighborLoadingScence());
    request->setNextDelegate(this);
    request->send();
}
