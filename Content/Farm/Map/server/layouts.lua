--- The player can save several layouts of a farm: where its objects stand, or lie. The one in use is the farm itself.

local storages = { "hub", "decoration", "warehouse", "surface", "plug", "construction" }

local function storageOf(house, oid)
    for _, name in ipairs(storages) do
        if house[name] and house[name][oid] then return name end
    end
end

local function putInto(house, name, oid)
    local from = storageOf(house, oid)
    if from then house[from][oid] = nil end
    if not name then return end
    house[name] = house[name] or {}
    house[name][oid] = 1
end

local function saved()
    player.server.layouts = player.server.layouts or {}
    local name = farm == player and "first" or "second"
    player.server.layouts[name] = player.server.layouts[name] or {}
    return player.server.layouts[name]
end

--- What the bases of the farm in use hold, by their slots.
local function combinations()
    farm.map.super_decoration = farm.map.super_decoration or {}
    return farm.map.super_decoration.data or {}
end

--- Trees in the nursery and things in the house of collections stand nowhere, whichever layout is in use.
local function isInside(oid)
    local nursery, collection = farm.tree_warehouse or {}, farm.collectable_house or {}
    return (nursery.trees or {})[oid] or (collection.items or {})[oid]
end

--- The farm as it stands.
local function inUse()
    local layout = { map = {}, house = copy(farm.map.house), super_decoration = copy(combinations()) }
    for _, each in ipairs(farm.map.map) do
        if not isInside(each.oid) then layout.map[each.oid] = { x = each.x, y = each.y, f = each.f or 0 } end
    end
    return layout
end

local function current()
    return tonumber(farm.cur_mirror) or 0
end

local function sizeOf(each, flipped)
    local isKnown, record = pcall(item, each.itemid)
    local x, y = isKnown and record.size_x or 1, isKnown and record.size_y or 1
    if flipped == 1 then x, y = y, x end
    return x, y
end

--- The base that holds a part, and its slot.
local function baseOf(bases, oid)
    for base, parts in pairs(bases) do
        for slot, part in pairs(parts) do
            if part == oid then return base, slot end
        end
    end
end

local function isFree(layout, new)
    local width, depth = sizeOf(new, new.f)
    for _, each in ipairs(farm.map.map) do
        local place = layout.map[each.oid]
        if place and not storageOf(layout.house, each.oid) and not baseOf(layout.super_decoration, each.oid) then
            local otherWidth, otherDepth = sizeOf(each, place.f)
            if new.x < place.x + otherWidth and place.x < new.x + width and new.y < place.y + otherDepth and
                place.y < new.y + depth then
                return false
            end
        end
    end
    return true
end

--- A layout that was never saved begins as the farm stands. What has come to the farm since a layout was saved stands there
--- as it does now, or waits in the hub until the player finds a place for it.
local function layoutOf(id)
    if id == current() then return inUse() end
    local layout = saved()[id] or inUse()
    saved()[id] = layout
    layout.super_decoration = layout.super_decoration or copy(combinations())
    local bases = layout.super_decoration
    -- What a base held that has been sold since has no place, either.
    for base, parts in pairs(copy(bases)) do
        for slot, part in pairs(parts) do
            if not find(base) then layout.map[part] = nil end
            if not find(part) then bases[base][slot] = nil end
        end
        if not find(base) then bases[base] = nil end
    end
    for _, each in ipairs(farm.map.map) do
        if not layout.map[each.oid] and not isInside(each.oid) then
            local storage = storageOf(farm.map.house, each.oid)
            local base, slot = baseOf(combinations(), each.oid)
            if base and not (bases[base] or {})[slot] and not storageOf(layout.house, base) then
                bases[base] = bases[base] or {}
                bases[base][slot] = each.oid
            elseif not storage and not isFree(layout, each) then
                storage = "hub"
            end
            putInto(layout.house, storage, each.oid)
            layout.map[each.oid] = { x = each.x, y = each.y, f = each.f or 0 }
        end
    end
    return layout
end

--- Time stands still for what is stored.
local function arrange(layout)
    for _, each in ipairs(farm.map.map) do
        local place = layout.map[each.oid]
        if place and not isInside(each.oid) then
            each.x, each.y, each.f = place.x, place.y, place.f
            local before, after = storageOf(farm.map.house, each.oid), storageOf(layout.house, each.oid)
            if before and not after and each.store_time then
                if (each.start_time or 0) > 0 then each.start_time = each.start_time + now() - each.store_time end
                each.store_time = nil
            elseif after and not before then
                each.store_time = now()
            end
            putInto(farm.map.house, after, each.oid)
        end
    end
    combinations()
    farm.map.super_decoration.data = copy(layout.super_decoration)
end

--- A base takes its parts along. In the hub they stay in their slots.
local function store(layout, name, oid)
    putInto(layout.house, name, oid)
    if name == "hub" then return end
    for _, part in pairs(layout.super_decoration[oid] or {}) do putInto(layout.house, name, part) end
    layout.super_decoration[oid] = nil
end

local function change(layout, changes)
    for _, moved in ipairs(changes.map_move or {}) do
        layout.map[moved.oid] = { x = moved.x, y = moved.y, f = moved.f }
    end
    local stored = { hub = changes.hub, decoration = changes.decoration_warehouse, warehouse = changes.warehouse }
    for name, each in pairs(changes.plug or {}) do stored[name] = each end
    -- An object may go from the hub into a warehouse.
    for _, each in pairs(stored) do
        for _, oid in ipairs(each.out or {}) do putInto(layout.house, nil, oid) end
    end
    for name, each in pairs(stored) do
        for _, oid in ipairs(each["in"] or {}) do store(layout, name, oid) end
    end
end

function request.saveMapedit(p)
    local id = tonumber(p.mirror) or current()
    local layout = layoutOf(id)
    change(layout, json(p.data))
    if id == current() then arrange(layout) end
end

function request.copyMirror(p)
    saved()[p.to_mirror] = copy(layoutOf(p.from_mirror))
    if p.to_mirror == current() then arrange(saved()[p.to_mirror]) end
end

--- What lies in a warehouse there isn't shown.
function request.loadMirror(p)
    local layout = copy(layoutOf(p.mirror_id))
    local counts = { decoration = 0, warehouse = 0 }
    for oid in pairs(copy(layout.map)) do
        local storage = storageOf(layout.house, oid)
        if counts[storage] then counts[storage] = counts[storage] + 1 end
        if storage and storage ~= "hub" or isInside(oid) or not find(oid) then layout.map[oid] = nil end
    end
    layout.house_cnt = counts
    return { data = layout }
end

--- The game asks for another layout when it loads the farm.
function useLayout(id)
    if id == current() then return end
    saved()[current()] = inUse()
    arrange(layoutOf(id))
    farm.cur_mirror = id
end
