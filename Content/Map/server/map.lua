--- What stands on the farm, and where.

function action.add_object(p)
    -- A gift plot has been plowed already, under the same number.
    if not find(p.oid) then
        local record = item(p.id)
        farm.map.map:insert { itemid = p.id, oid = p.oid, x = p.x, y = p.y, f = p.flip, start_time = 0,
            greenhouse_oid = p.greenhouse_oid, under_construction = record.constructible and 1 or nil }
        farm.map.cur_max_oid = math.max(farm.map.cur_max_oid or 0, p.oid)
    end
    if p.is_gift == 1 then take(player.gifts, p.id) end
    return p.id
end

--- What stands in a greenhouse moves with it.
function action.move_object(p)
    local moved = object(p.oid)
    moved.x, moved.y, moved.f = p.new_x, p.new_y, p.flipped
    moved.greenhouse_oid = p.greenhouse_oid
    for _, plant in ipairs(p.plants or {}) do object(plant.oid).greenhouse_oid = p.oid end
    return moved.itemid
end

--- Leaves its mark in no storage either. What was delivered to it comes back as gifts.
function removeObject(oid)
    local removed, place = object(oid)
    farm.map.map:remove(place)
    for _, stored in pairs(farm.map.house) do stored[oid] = nil end
    for id, count in pairs(removed.original_obtained_materials or {}) do
        if tonumber(id) then add(player.gifts, id, count) end
    end
    if (removed.water_pipe or 0) > 0 then add(player.gifts, removed.water_pipe) end
    return removed.itemid
end

--- What is used up is gone already.
function action.remove_object(p)
    return find(p.oid) and removeObject(p.oid)
end

function action.remove_batch_object(p)
    for _, oid in ipairs(p.oids) do removeObject(oid) end
end

--- The running expansion story names the next size, in blocks of four tiles, and the item that it takes unless its
--- collecting was skipped.
function action.expand()
    local id, progress = next(player.expand_data)
    local expansion = story(id).expand
    farm.size_x, farm.size_y = 4 * expansion.size, 4 * expansion.size
    local isSkipped = false
    for _, index in ipairs(progress.skip_data or {}) do
        isSkipped = isSkipped or subtasks(id)[index + 1].action == "collect_product"
    end
    local paid, count = tostring(expansion.items):match("(%d+):(%d+)")
    if paid and not isSkipped then consume(tonumber(paid), tonumber(count)) end
    local following = nextStories(id)[1]
    player.expand_data = following and { [following] = {} } or {}
end

function action.build_area_expand(p)
    farm.build_area = farm.build_area or {}
    farm.build_area.history = farm.build_area.history or list()
    farm.build_area.history:insert(p.expandid)
end

function action.sf_expand(p)
    farm.expand = farm.expand or {}
    farm.expand.data = farm.expand.data or list()
    farm.expand.data:insert(p.expandid)
end
