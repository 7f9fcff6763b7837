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

--- What the level takes that is being built.
local function needed(building)
    local record = item(building.itemid)
    local level = (building.upgrade_level or 0) + 1
    return (record.upgrade_levels or {})[level] or level == 1 and record.materials or {}
end

--- What a building had not got yet when the game said that it is finished: it tells of the last materials afterwards.
local function late(building)
    player.server.late_materials = player.server.late_materials or {}
    local all = player.server.late_materials
    all[building.oid] = all[building.oid] or {}
    return all[building.oid]
end

--- Brings materials to a building.
function deliver(oid, id, count)
    local building = object(oid)
    local expected = math.min(count, late(building)[id] or 0)
    take(late(building), id, expected)
    add(delivered(building), id, count - expected)
end

function action.finish_spend_rp_object(p)
    local building = object(p.target_oid)
    local materials = delivered(building)
    for _, each in ipairs(needed(building)) do
        if each.id then materials[each.id] = each.qty end
    end
end

--- The game may say it twice: then nothing has been delivered since.
function action.finish_invite_object(p)
    local building = object(p.oid)
    local materials, key = delivered(building)
    if isUnfinished(building) or next(materials) then
        for _, each in ipairs(needed(building)) do
            if tonumber(each.id) then late(building)[each.id] = each.qty - (materials[each.id] or 0) end
        end
    end
    if isUnfinished(building) then
        building.under_construction = 0
        building.upgrade_level = math.max(1, building.upgrade_level or 0)
    elseif next(materials) then
        building.upgrade_level = (building.upgrade_level or 0) + 1
    end
    building[key] = {}
    return building.itemid
end

--- Coins are paid at once, or skipped.
function action.useUserHubUpgrade(p)
    local building = object(p.target_oid)
    for _, each in ipairs(needed(building)) do
        if each.id == "coins" then delivered(building).coins = each.qty end
    end
end
