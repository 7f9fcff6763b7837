--- Bases with parts in their slots.

local function parts(base)
    farm.map.super_decoration = farm.map.super_decoration or {}
    local data = farm.map.super_decoration.data or {}
    farm.map.super_decoration.data = data
    data[base] = data[base] or {}
    return data[base]
end

local function place(p)
    local part = object(p.component_oid)
    part.x, part.y, part.f = p.x, p.y, p.f
end

function action.attachSuperDecoration(p)
    parts(p.base_oid)[p.index] = p.component_oid
    place(p)
end

function action.detachSuperDecoration(p)
    parts(p.base_oid)[p.index] = nil
    place(p)
end

function action.decorationTrade(p)
    add(player.gifts, p.id)
end
