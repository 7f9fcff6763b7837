-- What a visitor may know of a farm.

require("common/window")

local gardener = 59102

function showNeighborInfo()
    local owner = CNeighborList:sharedNeighborList():neighbor() -- known even when the friendship has just ended
    window.list { name = "farm_info", title = "farm_info", rows = function()
        return { { icon = gardener, name = owner:getName(), note = window.text("farm_info_level", owner:getLevel()) },
            { icon = "row_heart.png", name = window.text("farm_info_likes"), note = tostring(owner:getLikeCount()) } }
    end }
end
