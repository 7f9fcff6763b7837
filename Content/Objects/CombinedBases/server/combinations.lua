--- Bases with parts in their slots.

local function parts(base)
    farm.map.super_decoration = farm.map.super_decoration or {}
    local data = farm.map.super_decoration.data or {}
    farm.map.super_decoration.data = data
    data[base] = data[base] or {}
    return data[base]
end

--- Machines work otherwise with other parts beside them.
local function put(part, p, time)
    local slots = parts(p.base_oid)
    for _, oid in pairs { slots[1] or 0, p.component_oid } do workUntil(oid, time) end
    if not part and p.index <= 2 then loseMoreRoom(slots[1] or 0) end
    local component = object(p.component_oid)
    local seconds = makingTime(component)
    slots[p.index] = part
    keepProgress(component, seconds, time)
    for _, oid in pairs { slots[1] or 0, p.component_oid } do adjustWork(oid, time) end
end

local function place(oid, p)
    local moved = object(oid)
    moved.x, moved.y, moved.f = p.x, p.y, p.f
end

--- The base may have been dragged onto the part, which never stands mirrored there.
function action.attachSuperDecoration(p, time)
    put(p.component_oid, p, time)
    place(p.base_oid, p)
    place(p.component_oid, { x = p.x, y = p.y, f = 0 })
end

function action.detachSuperDecoration(p, time)
    put(nil, p, time)
    place(p.component_oid, p)
end

function action.decorationTrade(p)
    add(player.gifts, p.id)
end

--- What parts in their slots add to the charm of the farm, whose objects are {number: item}.
function charmOfParts(items)
    local bases, charm = player.map.super_decoration or {}, 0
    for base, slots in pairs(bases.data or {}) do
        local fitting = bases.setting and bases.setting.super_decoration and bases.setting.super_decoration[items[base]]
        for slot, part in pairs(fitting and slots or {}) do
            charm = charm + ((fitting.combine_config[slot] or {})[items[part]] or 0)
        end
    end
    return charm
end

--- What fits where is the same for all players, also for those who began before there were bases.
catchups[#catchups + 1] = function()
    local all = player.map and read("player.json").map
    if not (all and all.super_decoration) then return end
    player.map.super_decoration = player.map.super_decoration or {}
    player.map.super_decoration.setting = all.super_decoration.setting
end
