--- The player can save several layouts of a farm: where its objects stand, or lie. The one in use is the farm itself.

local function saved()
    player.server.layouts = player.server.layouts or {}
    local name = farm == player and "first" or "second"
    player.server.layouts[name] = player.server.layouts[name] or {}
    return player.server.layouts[name]
end

--- The farm as it stands.
local function inUse()
    local layout = { map = {}, house = copy(farm.map.house) }
    for _, each in ipairs(farm.map.map) do layout.map[each.oid] = { x = each.x, y = each.y, f = each.f or 0 } end
    return layout
end

local function current()
    return tonumber(farm.cur_mirror) or 0
end

--- A layout that was never saved begins as the farm stands.
local function layoutOf(id)
    if id == current() then return inUse() end
    saved()[id] = saved()[id] or inUse()
    return saved()[id]
end

--- Objects that came since the layout was saved stay where they are.
local function arrange(layout)
    for _, each in ipairs(farm.map.map) do
        local place = layout.map[each.oid]
        if place then each.x, each.y, each.f = place.x, place.y, place.f end
    end
    farm.map.house = copy(layout.house)
end

local function change(layout, changes)
    for _, moved in ipairs(changes.map_move or {}) do
        layout.map[moved.oid] = { x = moved.x, y = moved.y, f = moved.f }
    end
    local stored = { hub = changes.hub, decoration = changes.decoration_warehouse, warehouse = changes.warehouse }
    for name, each in pairs(changes.plug or {}) do stored[name] = each end
    for name, each in pairs(stored) do
        layout.house[name] = layout.house[name] or {}
        for _, oid in ipairs(each["in"] or {}) do layout.house[name][oid] = 1 end
        for _, oid in ipairs(each.out or {}) do layout.house[name][oid] = nil end
    end
end

function request.saveMapedit(p)
    local id = tonumber(p.mirror) or current()
    local layout = layoutOf(id)
    change(layout, json(p.data))
    if id == current() then arrange(layout) else saved()[id] = layout end
end

function request.copyMirror(p)
    saved()[p.to_mirror] = copy(layoutOf(p.from_mirror))
    if p.to_mirror == current() then arrange(saved()[p.to_mirror]) end
end

function request.loadMirror(p)
    return { data = layoutOf(p.mirror_id) }
end

--- The game asks for another layout when it loads the farm.
function useLayout(id)
    if id == current() then return end
    saved()[current()] = inUse()
    arrange(layoutOf(id))
    farm.cur_mirror = id
end
