--- Buildings that take materials until they are done, and again for each further level.

--- A warehouse keeps what it got toward its next level under another name.
local function delivered(building)
    local key = item(building.itemid).kind == "storehouse" and "obtained_materials" or "original_obtained_materials"
    building[key] = building[key] or {}
    return building[key], key
end

local function isUnfinished(building)
    return building.under_construction == 1 or building.under_construction == true
end

--- Brings materials to a building.
function deliver(oid, id, count)
    add(delivered(object(oid)), id, count)
end

function action.finish_spend_rp_object(p)
    local building = object(p.target_oid)
    local record = item(building.itemid)
    local levels = record.upgrade_levels or {}
    local materials = delivered(building)
    for _, each in ipairs(levels[(building.upgrade_level or 0) + 1] or record.materials or {}) do
        if each.id then materials[each.id] = each.qty end
    end
end

--- The game may say it twice: then nothing has been delivered since.
function action.finish_invite_object(p)
    local building = object(p.oid)
    local materials, key = delivered(building)
    if isUnfinished(building) then
        building.under_construction = 0
        building.upgrade_level = math.max(1, building.upgrade_level or 0)
    elseif next(materials) then
        building.upgrade_level = (building.upgrade_level or 0) + 1
    end
    building[key] = {}
    return building.itemid
end
