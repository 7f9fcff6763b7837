--- Buildings that take materials until they are done, and again for each further level.

--- What has been put in towards the next level. Some objects look for it under one key and some under the other, so both
--- hold the same.
local function setDelivered(building, materials)
    building.obtained_materials, building.original_obtained_materials = materials, materials
    return materials
end

function delivered(building)
    return setDelivered(building, building.obtained_materials or building.original_obtained_materials or {})
end

function isUnfinished(building)
    return building.under_construction == 1 or building.under_construction == true
end

--- A finished building has the first level, also one that was never built.
local function levelOf(building)
    return isUnfinished(building) and 0 or math.max(1, building.upgrade_level or 0)
end

--- What the level takes that is being built.
local function needed(building)
    local record = item(building.itemid)
    local level = levelOf(building) + 1
    return (record.upgrade_levels or {})[level] or level == 1 and record.materials or {}
end

--- What a building had not got yet when the game said that it is finished: it tells of the last materials afterwards.
local function late(building)
    player.server.late_materials = player.server.late_materials or {}
    local all = player.server.late_materials
    all[building.oid] = all[building.oid] or {}
    return all[building.oid]
end

local function isComplete(building)
    local materials = delivered(building)
    for _, each in ipairs(needed(building)) do
        if not each.id or not isReached(each.id, each.qty, materials[each.id]) then return false end
    end
    return next(materials) ~= nil
end

--- Buildings of which the game said that they have a new level before it brought anything for it.
local function early()
    player.server.early_levels = player.server.early_levels or {}
    return player.server.early_levels
end

--- Brings materials to a building.
function deliver(oid, id, count)
    if item(id).kind == "friend_tree_exp" then return feedFriendTree(id, count) end
    local building = object(oid)
    local expected = math.min(count, late(building)[id] or 0)
    take(late(building), id, expected)
    add(delivered(building), id, count - expected)
    if early()[oid] and not isUnfinished(building) and isComplete(building) then
        early()[oid] = nil
        building.upgrade_level = levelOf(building) + 1
        setDelivered(building, {})
    end
end

function action.finish_spend_rp_object(p)
    local building = object(p.target_oid)
    local materials = delivered(building)
    for _, each in ipairs(needed(building)) do
        if each.id then materials[each.id] = each.qty end
    end
end

--- The game may say it twice: then nothing has been delivered since. Workers build a warehouse, without materials.
function action.finish_invite_object(p)
    local building = object(p.oid)
    local materials = delivered(building)
    if isUnfinished(building) and item(building.itemid).kind ~= "storehouse" or next(materials) then
        for _, each in ipairs(needed(building)) do
            if tonumber(each.id) then late(building)[each.id] = each.qty - (materials[each.id] or 0) end
        end
    end
    if isUnfinished(building) then
        building.under_construction = 0
        building.upgrade_level = levelOf(building)
    elseif next(materials) then
        building.upgrade_level = levelOf(building) + 1
    else
        early()[building.oid] = 1
    end
    setDelivered(building, {})
    return building.itemid
end

--- Coins are paid at once, or skipped. So are events.
function action.useUserHubUpgrade(p)
    local building = object(p.target_oid)
    for _, each in ipairs(needed(building)) do
        if each.id == (p.event or "coins") then delivered(building)[each.id] = each.qty end
    end
end
