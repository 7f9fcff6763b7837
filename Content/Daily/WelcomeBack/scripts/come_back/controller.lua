-- Who comes back after long is offered a story. The server sends {"story": its number} until the player has answered.

local offered

function parseDataLua_come_back(text) offered = cjson.decode(text).story end

function isCBOKForShow() return offered ~= nil end

function showOfferedStory()
    if not offered then return end
    local panel = CTaskDetailLayer:create()
    panel:setIsComeBack(true)
    panel:setupTask(offered)
    panel:setShowInQueue(true)
    CControllerManager:instance():getNodeQueueManager():pushNodeToQueue(panel, 15, 0, false, false)
end

function onAcceptTask(id)
    offered = nil
    CTaskService:instance():insertToCurrentStories(id, true)
end
function onDropTask() offered = nil end

-- Whatever else the feature could have, the sample farm has no scripts for it.

function onAddNeighbor() end
function onAddBuddy() end
function createCBHudIcon() end
