/*
 * Sends the platform ids of friends in one POST request and, when the server answers with status
 * 1, announces it and asks for fresh neighbour data.
 */
#include "Game/Players/SocialNetwork/BatchAddNeighbors.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/Neighbours/Requests/GetNeighborData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"

BatchAddNeighbors::BatchAddNeighbors(engine::Array* platformIds)
{
    initWithMobile();
    setWebMethod(Zentik::WebMethodPost);
    setRequestType("batchAddNeighbors");
    addActionParams("batchAddNeighbors", true);
    // With null the request is still set up, only without ids.
    if (!platformIds)
        return;
    for (engine::Object* const entry : *platformIds)
        if (const auto* const id = dynamic_cast<engine::String*>(entry))
            addArrayEntry("pids[]", id->text().c_str());
}

void BatchAddNeighbors::process(Zentik::IDataObject* reply)
{
    if (reply->tryGetInt32("status", 0) != 1)
        return;
    // The signal goes out before the neighbour data is even requested, so its listeners can't
    // count on the new neighbours yet.
    getApp()->getEventCenter()->sigNeighborsBatchAdded();
    QMGameStateController::instance()->syncWebService(new GetNeighborData);
}
