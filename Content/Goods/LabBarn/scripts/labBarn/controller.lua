-- The laboratory's barn keeps rare goods. Here the player sells them, and makes room for more.

require("common/window")

local house = "houses/lab_barn.png"
local isFromMap = false

local function lab() return LabBarnController:instance() end

local function rows()
    local rows, goods = {}, lab():getProducts()
    for place = 0, goods:count() - 1 do
        local each = goods:objectAtIndex(place)
        local id = each:getId() -- its last piece takes the record along
        rows[place + 1] = {
            icon = id, note = window.text("labbarn_goods", each:getNum(), each:getSellFor()), caption = "labbarn_sell",
            pressed = function() lab():sellItems(id, 1) end
        }
    end
    return rows
end

local function buttons()
    local canGrow = lab():getCurrentLevel() < lab():getMaxLevelNum()
    return canGrow and { { "labbarn_grow", function()
        window.close()
        lab():tryLabLevelUp()
    end } } or {}
end

function showLabBarn()
    window.list {
        name = "lab_barn", title = "sterileBox_title", panel = "LabBarnLayer", rows = rows, empty = "labbarn_empty", icon = house,
        note = function() return window.text("labbarn_room", lab():getCurrentUsed(), lab():getBarnVolume()) end, buttons = buttons
    }
end

function LabBarController_setIsOpenFromMap(isSo) isFromMap = isSo end
function LabBarController_getIsOpenFromMap() return isFromMap end

--- Goods were used, or there is more room.
function LabBarController_reloadItems()
    if window.isOpen("LabBarnLayer") then showLabBarn() end
end
LabBarController_updateLevel = LabBarController_reloadItems

-- Goods don't fly here.
function LabBarController_getBarnIconPos() end
function LabBarController_playFlyToLabBarnAnimation() end
