-- The list of what makes machines better: each yard with its level, and the way to the next one.

require("common/window")

function machine_showGuide() end

--- The panel leads back to the list.
local function improve(yard)
    window.close()
    GameScene:sharedInstance():showIncompleteLevelUpUI(IncompleteLevelUpUI:new(yard, true), "IncompleteLevelUpUI")
end

--- What works on the yard, or else the yard itself.
local function iconOf(yard)
    local machineSlot = 1
    local parts = CControllerManager:instance():getCombineController():getCombineData(yard:getObjectId())
    local machine = parts and CGameMapHelper:getAreaByObjId(parts:getItemInSlot(machineSlot))
    return (machine or yard):getId()
end

local function addYards(found, id)
    local yards = CGameMapHelper:getAreasToArrayById(id)
    for place = 0, yards:count() - 1 do
        local yard = yards:objectAtIndex(place)
        local record = yard.m_areaData
        local level, most = record:getUpgradeLevel(), record:getMaxUpgradeLevel() + 1 -- it counts the steps
        local isBest = level >= most
        table.insert(found, {
            icon = iconOf(yard), note = window.text(isBest and "machine_list_best" or "machine_list_level", level, most),
            caption = not isBest and "machine_list_improve" or nil, pressed = function() improve(yard) end
        })
    end
end

function ShowAllMachineUpgradeLayer()
    window.list { name = "machineUpgrades", title = "machine_list_title", empty = "machine_list_empty", icon = 2241, rows = function()
        local kinds, found = CControllerManager:instance():getCombineController():getUpgraderList(), {}
        for place = 0, kinds:count() - 1 do addYards(found, kinds:objectAtIndex(place):getValue()) end
        return found
    end }
end
