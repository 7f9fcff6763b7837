-- Which friends have helped the player's plants. What the player has seen is forgotten; the rest comes at the next tap.

require("common/window")

local rows = 3
local rowHeight = 92

local function findHelped()
    local helped, records = {}, GlobalData:instance():getMapDataArray(0)
    for place = 0, records:count() - 1 do
        local record = records:objectAtIndex(place)
        -- A tree in the nursery tells it when it stands on the farm again.
        local plant = record:getFriendFertilizerTime() > 0 and CGameMapHelper:getAreaByObjId(record:getObjectId())
        local friend = plant and CNeighborList:sharedNeighborList():getNeighborByUid(record:getFriendFertilizerName())
        if friend then
            table.insert(helped, { plant = plant, record = record, friend = friend:getName(),
                info = record:getFriendFertilizerInfo() })
        end
    end
    return helped
end

function showHelpers()
    local helped = findHelped()
    window.show("helpers", "helpers_title", Size(600, 440), function(frame, menu, size)
        for place = 1, math.min(rows, #helped) do
            local each, y = helped[place], size.height - 62 - (place - 0.5) * rowHeight
            frame:addChild(window.icon(each.record:getId(), 64, 84, y))
            frame:addChild(window.label(each.friend, 24, size.width / 2 - 10, y + 14))
            frame:addChild(window.label(each.record:getName(), 18, size.width / 2 - 10, y - 16))
            frame:addChild(window.label(each.info, 24, size.width - 90, y))
        end
        menu:addChild(window.mainButton(window.text("helpers_thank"), window.close, size.width / 2, 56))
    end)
    for place = 1, math.min(rows, #helped) do helped[place].plant:cleanNeighborFertilizeData() end
end
