--- Plants from the seed lab. `player.rare_seeds.plants` has the stage of each, the potion that it got, and friends' helps.

local function plantOf(oid)
    local plants = player.rare_seeds.plants
    plants[oid] = plants[oid] or { stage = 0, fluid = 0 }
    return plants[oid]
end

function action.plantRareSeeds(p, time)
    farm.map.map:insert { itemid = p.itemid, oid = p.oid, x = p.x, y = p.y, f = p.flip, start_time = time }
    farm.map.cur_max_oid = math.max(farm.map.cur_max_oid or 0, p.oid)
    take(player.rare_seeds.seeds, p.itemid)
    plantOf(p.oid)
    return p.itemid
end

function action.useRareSeedsFluid(p)
    take(player.rare_seeds, "fluid", p.fluid)
    add(plantOf(p.oid), "fluid", p.fluid)
end

function action.rareSeedsIncNeighborFluid(p)
    local plant = plantOf(p.oid)
    for i, help in ipairs(plant.helps or {}) do
        if help.uid == p.nsnsid and help.time == p.time then
            plant.helps:remove(i)
            return add(plant, "fluid", 1)
        end
    end
end

function action.updateRareSeedsStage(p, time)
    local plant = plantOf(p.oid)
    plant.stage, plant.fluid, plant.helps = p.stage, 0, nil
    object(p.oid).start_time = time
end

function action.rareSeedsSpeed(p)
    useAide(p.kind, p.percent)
    age(object(p.oid), p.percent)
    happened(p.kind == "kettle" and "water_tree" or "fertilize", object(p.oid).itemid)
end

function action.rareSeedsCollect(p)
    local product = item(object(p.oid).itemid).product[1]
    store(product, 1)
    removeObject(p.oid)
    player.rare_seeds.plants[p.oid] = nil
    return product
end

function gift.rare_seeds(id, count) add(player.rare_seeds.seeds, id, count) end

--- A skill has brought a seed to light where this plant was harvested. What doesn't fit is lost.
function findRareSeed(plant, p)
    if p.has_rare_seed ~= 1 then return end
    local rare = player.rare_seeds
    local seed = rare.setting.found_with[item(plant.itemid).type]
    if (tonumber(rare.seeds[seed]) or 0) < rare.setting.capacity then add(rare.seeds, seed) end
end

-- Help for friends

--- The plants of a friend that the player has helped today, and how often the house of rare seeds.
local function helpedToday(id)
    local helped = (player.server.rare_helps or {})[id]
    return helped and helped.day == today() and helped or { day = today(), plants = {} }
end

--- What the list of neighbours tells.
function rareHelpsToday(id)
    local helped = helpedToday(id)
    local count = helped.house or 0
    for _ in pairs(helped.plants) do count = count + 1 end
    return count
end

local function noteHelp(id, helped)
    player.server.rare_helps = player.server.rare_helps or {}
    player.server.rare_helps[id] = helped
    befriend(id, 1)
end

--- Clover breeds seeds and animals, too, and two of her plants need potion.
visits[#visits + 1] = function(visited, id)
    if id ~= "clover" then return end
    local plants, left = {}, 2
    for _, plot in ipairs(visited.map.map) do
        if plot.itemid == 1 and left > 0 then
            plot.itemid, plot.start_time, left = 5203, now() - 100, left - 1
            plants[plot.oid] = { stage = 1, fluid = 0, helped = helpedToday(id).plants[plot.oid] }
        end
    end
    visited.skill_system = { is_lab_unlock = true, class = list { 2, 3, 4 } }
    visited.rare_seeds = { setting = player.rare_seeds.setting, fluid = player.rare_seeds.fluid, seeds = {}, plants = plants }
end

function request.rareSeedsHelp(p)
    local helped = helpedToday(p.neighbor_id)
    helped.plants[p.oid] = true
    noteHelp(p.neighbor_id, helped)
    return { error = "" }
end

function action.helpRareSeedHouse(p)
    local helped = helpedToday(p.neighbor_id)
    helped.house = (helped.house or 0) + 1
    noteHelp(p.neighbor_id, helped)
end
