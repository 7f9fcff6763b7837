-- Who has cleaned the player's decorations, and what that brings. The player collects all of it at once.

require("common/window")

local rows = 3
local readyToCollect = 1
local currencies = { [0] = "icon_coins.png", [1] = "icon_rc.png", [9] = "icon_op.png", [10] = "kitchen_power.png" }

local function decorations()
    return CControllerManager:instance():getCollectableDecorationManager()
end

local function findReady()
    local ready, records = {}, GlobalData:instance():getMapDataArray(0)
    for place = 0, records:count() - 1 do
        local record = records:objectAtIndex(place)
        local state = decorations():getMapDecorationData(record:getObjectId())
        if state and state:getDecorationState() == readyToCollect then table.insert(ready, record) end
    end
    return ready
end

--- What lies in the warehouse is collected there.
local function collect(ready)
    window.close()
    for _, record in ipairs(ready) do
        local decoration = CGameMapHelper:getAreaByObjId(record:getObjectId())
        if decoration then
            decoration:collectRewardWithoutChild()
        else
            BuildingUI:sharedInstanceVariable(0):collectCollectableDecoration(record:getObjectId())
        end
    end
    decorations():refreshAllCombineBaseState()
end

local function rowOf(record)
    local reward = decorations():getCurrCollectReward(record:getObjectId())
    return { icon = record:getId(), name = decorations():getYesterdayCleanerName(record:getObjectId()) or "",
        note = record:getName(), gains = reward and { { currencies[reward.kind] or reward.itemId, reward.amount } } }
end

function showCleaners()
    local ready = findReady()
    window.list { name = "cleaners", title = "cleaners_title", rows = function()
        local shown = {}
        for place = 1, math.min(rows, #ready) do shown[place] = rowOf(ready[place]) end
        return shown
    end, buttons = function() return { { "cleaners_collect", function() collect(ready) end } } end }
end
