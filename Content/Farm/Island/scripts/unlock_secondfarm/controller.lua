-- The way to the island: the player repairs a boat, task by task, and then it sails.

require("common/save")

local story = "301"

local function isBoatReady()
    local service = CTaskService:instance()
    local plan, progress = service:getStoryData(story), service:getStory(story)
    for number = 1, plan:getSubTaskDataCount() do
        if progress:getCollected(number) < plan:getSubTaskData(number - 1):getTotal() then return false end
    end
    return true
end

local function showTasks()
    local panel = CTaskDetailLayer:create()
    panel:setupTask(story)
    panel:setShowInQueue(true)
    CControllerManager:instance():getNodeQueueManager():pushNodeToQueue(panel, 15, 0, false, false)
end

--- The farm loads anew once the boat sails: then the island is open, and the player is led there.
local function launchBoat()
    CTaskService:instance():addTaskRewards(tonumber(story))
    saveAction("launchBoat")
    CControllerManager:instance():getSecondFarmController():getContext():setNeedEnterSFGuide(true)
    getApp():startLightLoad(false)
end

function openWayToIsland()
    CControllerManager:instance():getSecondFarmController():getContext():setUnlockGuideCompleted()
    if isBoatReady() then launchBoat() else showTasks() end
end
