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
    local plant = object(p.oid)
    take(player.farm_aides[p.kind], p.percent == 1 and 100 or 25)
    plant.start_time = plant.start_time - math.ceil(player.rare_seeds.setting.time * p.percent)
end

function action.rareSeedsCollect(p)
    local product = item(object(p.oid).itemid).product[1]
    store(product, 1)
    removeObject(p.oid)
    player.rare_seeds.plants[p.oid] = nil
    return product
end
