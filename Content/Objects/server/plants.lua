--- Plots, crops and trees.

--- To whole seconds. Six tenths of 50 are 30, though no sum of fractions says so.
local function roundUp(seconds) return math.ceil(seconds - 0.001) end

--- Seconds that a plant takes to grow: fewer with a sprinkler, and in a greenhouse. Rare ones have a time of their own.
function growthTime(plant)
    if item(plant.itemid).kind == "rare_seeds" then return player.rare_seeds.setting.time end
    local time, saved = tonumber(item(plant.itemid).collect_in) or 0, 0
    if (plant.water_pipe or 0) > 0 then saved = sprinklerEffect() end
    local house = (plant.greenhouse_oid or 0) > 0 and find(plant.greenhouse_oid)
    if house then saved = saved + (item(house.itemid).growing_percent or 0) end
    return roundUp(time * (1 - saved))
end

--- Changes what makes a plant grow faster. It keeps the progress that it has made.
function changeGrowth(plant, name, value, time)
    if plant[name] == value then return end
    local before = growthTime(plant)
    plant[name] = value
    local after = growthTime(plant)
    if before > 0 and after ~= before and (plant.start_time or 0) > 0 then
        plant.start_time = time - math.floor((time - plant.start_time) * after / before)
    end
end

--- Makes a plant older by a part of the time that it takes to grow. What is ripe stays as it is.
function age(plant, part)
    local whole, start = growthTime(plant), plant.start_time or 0
    if start > 0 and start + whole > actionTime() then plant.start_time = start - roundUp(whole * part) end
end

--- Tells which plants stand in a greenhouse now. None do when it is gone.
function fillGreenhouse(oid, plants, time)
    local inside = {}
    for _, plant in ipairs(plants) do inside[plant.oid] = true end
    for _, each in ipairs(farm.map.map) do
        if inside[each.oid] then
            changeGrowth(each, "greenhouse_oid", oid, time)
        elseif each.greenhouse_oid == oid then
            changeGrowth(each, "greenhouse_oid", nil, time)
        end
    end
end

local function plow(p)
    farm.map.map:insert { itemid = p.id, oid = p.oid, x = p.x, y = p.y, f = 0, start_time = 0 }
    farm.map.cur_max_oid = math.max(farm.map.cur_max_oid or 0, p.oid)
    return p.id
end
action.plow_soils = plow
action.plow_water_soil = plow

local function plant(oid, seed, time)
    local plot = object(oid)
    plot.itemid, plot.start_time = seed, time
    return plot
end

function action.add_plant(p, time)
    local plot = plant(p.oid, p.plant_id, time)
    plot.greenhouse_oid = p.greenhouse_oid
    if p.is_gift == 1 then take(player.gifts, p.plant_id) end
    return p.plant_id
end

function action.plant_seeds(p, time)
    for _, soil in ipairs(p.soils) do plant(soil.oid, p.seed, time).greenhouse_oid = soil.greenHouseOid end
    if p.is_all == 1 then take(player, "gas", 10) end
    happened("add_plant", p.seed, #p.soils)
end

--- An event can double a harvest.
local function harvest(plant, p, time)
    local record = item(plant.itemid)
    local product, count = record.product[1], p.randhit == 1 and 2 or 1
    store(product, count)
    findRareSeed(plant, p)
    plant.pollinated, plant.friend_fert_time = nil, nil
    plant.start_time = record.type == "trees" and time or 0
    if record.type == "seeds" then plant.itemid, plant.frugal_powder_level = 1, nil end
    return product, count
end
collect.seeds = harvest

function action.harvest_plants(p, time)
    for _, each in ipairs(p.plants) do happened("collect_product", harvest(object(each.oid), each, time)) end
    if p.is_all == 1 then take(player, "gas", 10) end
end

--- Takes one of the player's own aides. The game writes the percentage of a super one as "1", "1.0" or "1.000000".
function useAide(kind, percent) take(player.farm_aides[kind], tonumber(percent) == 1 and 100 or 25) end

--- A plant grows by a part of its time: with an aide that stands on the map, or one of the player's.
local function help(oid, p, kind)
    local plant, percent = object(oid), p.percent
    if p.oid then
        local aide = object(p.oid)
        local record = item(aide.itemid)
        aide.times_used, percent = (aide.times_used or 0) + 1, record.percent
        if aide.times_used >= (record.uses or 1) then removeObject(aide.oid) end
    elseif player.farm_aides[kind] then
        useAide(kind, percent)
    end
    age(plant, percent)
    return plant.itemid
end
function action.fertilize(p) return help(p.plant_oid, p, "fertilizer") end
function action.water_tree(p) return help(p.tree_oid, p, "kettle") end

--- Rain helps all that grows outside.
local function rain(_, _, record)
    local nursery = farm.tree_warehouse and farm.tree_warehouse.trees or {}
    for _, each in ipairs(farm.map.map) do
        local kind = item(each.itemid).type
        if (kind == "seeds" or kind == "trees") and not nursery[each.oid] then
            age(each, record.percent)
        end
    end
end
purchase.rain = rain

--- As a gift it counts as fertilizer.
function gift.rain(id, count, record)
    rain(id, count, record)
    happened("fertilize", id, count)
end

function action.install_irrigation(p, time)
    changeGrowth(object(p.oid), "water_pipe", p.water_pipe, time)
    if p.is_gift == 1 then take(player.gifts, p.water_pipe) end
end

--- A wood tree gives wood as often as its saw is strong, until none is left.
local function cut(tree, p, time)
    local record = item(tree.itemid)
    local kind = player.farm_aides.saw
    if kind then take(kind, p.saw) end
    store(record.product[1], p.saw)
    tree.times_used, tree.start_time = (tree.times_used or 0) + p.saw, time
    if tree.times_used >= record.wood_harvest_time then removeObject(tree.oid) end
    return record.product[1], p.saw
end

function collect.trees(tree, p, time)
    return (p.saw and cut or harvest)(tree, p, time)
end
