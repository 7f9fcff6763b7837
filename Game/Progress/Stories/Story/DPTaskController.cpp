/*
 * Starts at most one story per change of develop points, chosen by the thresholds in
 * "dp_story_setting". The constructor connects to the signal, so changes go unnoticed until an
 * instance exists.
 */
#include "Game/Progress/Stories/Story/DPTaskController.h"

#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

DPTaskController* DPTaskController::sharedInstance()
{
    static Zentik::Lasting<DPTaskController> one;
    return one.get();
}

DPTaskController::DPTaskController()
{
    getApp()->getEventCenter()->sigDevPointChanged.connect(this, &DPTaskController::developPointChanged);
}

DPTaskController::~DPTaskController() = default;

/// The first threshold that was crossed begins its story; the others don't.
void DPTaskController::developPointChanged(int oldPoints, int newPoints)
{
    for (const auto [name, step] : Zentik::DataMembers(getApp()->getSettingManager()->get("dp_story_setting")))
    {
        // An entry that isn't a dictionary gets story id 0 and is passed over below.
        const int threshold = step->isDictionary() ? step->tryGetInt32("DP", 0) : 0;
        const int storyId = step->isDictionary() ? step->tryGetInt32("start_id", 0) : 0;
        // Crossed means old < threshold <= new. With a threshold of 100, going from 90 to 100
        // begins the story, and going from 100 to 120 doesn't.
        if (oldPoints >= threshold || threshold > newPoints || storyId < 1)
            continue;
        CTaskService::instance()->insertToCurrentStories(storyId, true);
        return;
    }
}
