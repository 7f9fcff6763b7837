-- The laboratory's barn keeps rare goods. Here the player sells them, and makes room for more.

require("common/window")

local isFromMap = false

local function lab() return LabBarnController:instance() end

local function fill(text, ...)
    local filled = window.text(text)
    for place, value in ipairs { ... } do filled = filled:gsub("__val" .. place - 1, value) end
    return filled
end

local function rows()
    local rows, goods = {}, lab():getProducts()
    for place = 0, goods:count() - 1 do
        local each = goods:objectAtIndex(place)
        local id = each:getId()
        rows[place + 1] = {
            icon = id, note = fill("labbarn_goods", each:getNum(), each:getSellFor()), caption = "labbarn_sell",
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
        name = "lab_barn", title = "sterileBox_title", panel = "LabBarnLayer", rows = rows, empty = "labbarn_empty",
        note = function() return fill("labbarn_room", lab():getCurrentUsed(), lab():getBarnVolume()) end, buttons = buttons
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
