-- Who has cleaned the player's decorations, and what that brings. The player collects all of it at once.

require("common/window")

local rows = 3
local rowHeight = 101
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

local function addRow(frame, record, width, y)
    local row = window.sprite("window_row.png")
    row:setPosition(width / 2, y)
    frame:addChild(row)
    frame:addChild(window.icon(record:getId(), 68, 102, y))
    local cleaner = decorations():getYesterdayCleanerName(record:getObjectId()) or ""
    frame:addChild(window.label(cleaner, 24, width / 2 - 10, y + 14, "name"))
    frame:addChild(window.label(record:getName(), 18, width / 2 - 10, y - 16))
    local reward = decorations():getCurrCollectReward(record:getObjectId())
    if not reward then return end
    local icon = currencies[reward.kind] and window.sprite(currencies[reward.kind]) or window.icon(reward.itemId, 48, 0, 0)
    icon:setPosition(width - 172, y)
    frame:addChild(icon)
    frame:addChild(window.label("x" .. reward.amount, 24, width - 110, y, "number"))
end

function showCleaners()
    local ready = findReady()
    local shown = math.min(rows, #ready)
    window.show("cleaners", "cleaners_title", Size(760, 176 + shown * rowHeight), function(frame, menu, size)
        for place = 1, shown do addRow(frame, ready[place], size.width, size.height - 54 - (place - 0.5) * rowHeight) end
        menu:addChild(window.mainButton(window.text("cleaners_collect"), function() collect(ready) end, size.width / 2, 64))
    end)
end
