--- What stands on the farm, and where.

--- What grows or gathers from the moment when it is put down. Machines wait until they are fed.
local startsAtOnce = { trees = true, decorations = true, collectable = true }

function action.add_object(p, time)
    -- A gift plot has been plowed already, under the same number.
    if not find(p.oid) then
        local record = item(p.id)
        farm.map.map:insert { itemid = p.id, oid = p.oid, x = p.x, y = p.y, f = p.flip,
            start_time = startsAtOnce[record.type] and time or 0, limit_start_time = record.limit_config and time,
            greenhouse_oid = p.greenhouse_oid, under_construction = record.constructible and 1 or nil,
            animals = (record.max_animals or 0) > 0 and 1 or nil } -- the first one comes with its house
        farm.map.cur_max_oid = math.max(farm.map.cur_max_oid or 0, p.oid)
    end
    if p.is_gift == 1 then take(player.gifts, p.id) end
    return p.id
end

--- What stands in a greenhouse moves with it.
function action.move_object(p, time)
    local moved = object(p.oid)
    moved.x, moved.y, moved.f = p.new_x, p.new_y, p.flipped
    changeGrowth(moved, "greenhouse_oid", p.greenhouse_oid, time)
    if p.plants then fillGreenhouse(p.oid, p.plants, time) end
    return moved.itemid
end

--- Leaves its mark in no storage either. What a site got comes back as gifts, but not what was paid towards a level.
function removeObject(oid)
    local removed, place = object(oid)
    fillGreenhouse(oid, {}, actionTime())
    if item(removed.itemid).kind == "water_well" then -- no sprinkler works without it
        for _, each in ipairs(farm.map.map) do changeGrowth(each, "water_pipe", nil, actionTime()) end
    end
    farm.map.map:remove(place)
    for _, stored in pairs(farm.map.house) do stored[oid] = nil end
    for id, count in pairs(isUnfinished(removed) and delivered(removed) or {}) do
        if tonumber(id) then add(player.gifts, id, count) end
    end
    if (removed.water_pipe or 0) > 0 then add(player.gifts, removed.water_pipe) end
    return removed.itemid
end

--- A piece of the rings around a farm that is fully grown.
function action.unlockMapTile(p) player.map_expand.open[p.tile] = true end

--- What is used up is gone already.
function action.remove_object(p)
    return find(p.oid) and removeObject(p.oid)
end

function action.remove_batch_object(p)
    for _, oid in ipairs(p.oids) do removeObject(oid) end
end

--- The running expansion story names the next size, in blocks of four tiles, and the item that it takes: all that it asks
--- for or nothing, and nothing when its collecting was skipped.
function action.expand()
    local id, progress = next(player.expand_data)
    local expansion = story(id).expand
    farm.size_x, farm.size_y = 4 * expansion.size, 4 * expansion.size
    local isSkipped = false
    for _, index in ipairs(progress.skip_data or {}) do
        isSkipped = isSkipped or subtasks(id)[index + 1].action == "collect_product"
    end
    local paid, count = tostring(expansion.items):match("(%d+):(%d+)")
    paid, count = tonumber(paid), tonumber(count)
    if paid and not isSkipped and (player.storage[paid] or 0) >= count then consume(paid, count) end
    local following = nextStories(id)[1]
    player.expand_data = following and { [following] = {} } or {}
end

--- The sections with land that comes in pieces.
local function sections()
    return { player.build_area, player.second_farm and player.second_farm.expand }
end

local function piecesOf(section)
    return section.setting.expandSetting or section.setting
end

--- What the player has done for a piece of land, by the story that brings it. Nil for other stories.
function landProgress(storyId)
    for _, section in pairs(sections()) do
        for _, piece in pairs(piecesOf(section)) do
            if piece.story == storyId then
                section.story = section.story or {}
                section.story[storyId] = section.story[storyId] or {}
                return section.story[storyId]
            end
        end
    end
end

--- A piece of land takes the goods that its story asks for, but none for what was paid with premium currency.
local function payForLand(section, number)
    local id = piecesOf(section)[number].story
    local skipped = {}
    for _, index in ipairs(landProgress(id).skip_data or {}) do skipped[index + 1] = true end
    for place, task in pairs(subtasks(id)) do
        if task.type == "current_barn" and not skipped[place] then consume(task.filter, task.total) end
    end
end

function action.build_area_expand(p)
    payForLand(farm.build_area, p.expandid)
    farm.build_area.history = farm.build_area.history or list()
    farm.build_area.history:insert(p.expandid)
end

function action.sf_expand(p)
    payForLand(farm.expand, p.expandid)
    farm.expand.data = farm.expand.data or list()
    farm.expand.data:insert(p.expandid)
end

--- Of some items only the first few on the farm have charm. Parts in their slots have more of it.
catchups[#catchups + 1] = function()
    local charm, stored, counts, items = 0, {}, {}, {}
    for _, house in pairs(player.map.house or {}) do
        for oid in pairs(house) do stored[oid] = true end
    end
    for oid in pairs((player.collectable_house or {}).items or {}) do stored[oid] = true end
    for _, each in ipairs(player.map.map) do
        local record, id = item(each.itemid), each.itemid
        items[each.oid] = id
        if (record.charm_point or 0) > 0 and not stored[each.oid] and (each.under_construction or 0) == 0 then
            counts[id] = (counts[id] or 0) + 1
            local most = record.charm_point_max or 0
            if most < 1 or counts[id] <= most then charm = charm + record.charm_point end
        end
    end
    player.charm_point = charm + charmOfParts(items)
end
