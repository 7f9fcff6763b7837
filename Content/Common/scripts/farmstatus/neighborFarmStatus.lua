-- What a visitor may know of a farm.

require("common/window")
require("farmstatus/avatarUtil")

function showNeighborInfo()
    local owner = CNeighborList:sharedNeighborList():neighbor() -- known even when the friendship has just ended
    window.list { name = "farm_info", title = "farm_info", rows = function()
        return { { icon = portraitOf(owner), name = owner:getName(), note = window.text("farm_info_level", owner:getLevel()) },
            { icon = "row_heart.png", name = window.text("farm_info_likes"), note = tostring(owner:getLikeCount()) } }
    end }
end
