#pragma once

#include "Game/Common/CControllerManager.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Tests/Play/Player.h"

#include <string>

/// As a tap in the column of stories does once the story was introduced.
inline void openStory(Player& player, const std::string& id)
{
    player.ask(
        [](const std::string& storyId)
        {
            CTaskDetailLayer* const panel = CTaskDetailLayer::create();
            panel->setupTask(storyId);
            panel->setShowInQueue(true);
            controllers()->getNodeQueueManager()->pushNodeToQueue(panel, 15, 0, false, false);
        },
        id);
}
