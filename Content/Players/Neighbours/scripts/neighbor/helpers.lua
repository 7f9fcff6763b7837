-- Which friends have helped the player's plants. What the player has seen is forgotten; the rest comes at the next tap.

require("common/window")
require("farmstatus/avatarUtil")

local rows = 3

local function findHelped()
    local helped, records = {}, GlobalData:instance():getMapDataArray(0)
    for place = 0, records:count() - 1 do
        local record = records:objectAtIndex(place)
        -- A tree in the nursery tells it when it stands on the farm again.
        local plant = record:getFriendFertilizerTime() > 0 and CGameMapHelper:getAreaByObjId(record:getObjectId())
        local friend = plant and CNeighborList:sharedNeighborList():getNeighborByUid(record:getFriendFertilizerName())
        if friend then
            table.insert(helped, { plant = plant, record = record, friend = friend,
                info = record:getFriendFertilizerInfo() })
        end
    end
    return helped
end

function showHelpers()
    local helped, lines = findHelped(), {}
    for place = 1, math.min(rows, #helped) do
        local each = helped[place]
        table.insert(lines, { icon = portraitOf(each.friend), name = each.friend:getName(),
            note = each.record:getName() .. "  " .. each.info })
    end
    window.list { name = "helpers", title = "helpers_title", rows = function() return lines end,
        note = function() return window.text("helpers_note") end, buttons = function()
            return { { "helpers_thank", window.close } }
        end }
    for place = 1, #lines do helped[place].plant:cleanNeighborFertilizeData() end
end
