--- The skill lab: what each skill changes on the farm.

local prices = { [1] = 6, [2] = 8, [5] = 2, [11] = 10, [23] = 6, [24] = 8, [33] = 8 }

--- Parts of their time that the gas saves plants, at the first level; each further one saves a tenth more.
local ripened = { seeds = 0.4, trees = 0.3 }

function action.unlockSkillLab()
    player.skill_system.unlocked = 1
end

local function stateOf(skill)
    local skills = player.skill_system.skills
    skills[skill] = skills[skill] or { level = 1, paid = {} }
    return skills[skill]
end

local function level(skill)
    return stateOf(skill).level
end

function action.addUpgradeSkillMaterial(p)
    upgrade(stateOf(p.skill_id), "paid", player.skill_system.setting.upgrade_levels, p)
end

--- Goods of a skill count for stories and achievements like any others.
local function give(id, count)
    store(id, count)
    happened("collect_product", tonumber(id), count)
end

local cast = {}

--- Bees bring a jar of honey from each crop.
cast[1] = function(p)
    for _, oid in ipairs(p.objects) do object(oid).pollinated = 1 end
    give(item(object(p.target_oid).itemid).product[1], #p.objects)
end

--- One for each place of its tray.
cast[2] = function(p)
    give(p.product, 3)
end

cast[5] = function(p)
    object(p.oid).frugal_powder_level = level(5)
end

--- The tree is gone.
cast[11] = function(p)
    give(item(object(p.oid).itemid).product[1], 2 + level(11))
    findRareSeed(object(p.oid), p)
    removeObject(p.oid)
end

cast[23] = function(p)
    for oid in tostring(p.oids):gmatch("%d+") do
        local plant = object(tonumber(oid))
        local saved = ripened[item(plant.itemid).type]
        if saved then age(plant, saved + 0.1 * (level(23) - 1)) end
    end
end

--- The animal gives so many products, one every twenty seconds.
cast[24] = function(p, time)
    player.skill_system.hunger = player.skill_system.hunger or {}
    player.skill_system.hunger[p.oid] = { level = level(24), left_num = 2 + level(24), start_time = time }
end

--- Only the first farm has hungry animals, whichever is loaded.
local function milk(time)
    local loaded = farm
    farm = player
    local hungry = player.skill_system and player.skill_system.hunger or {}
    for oid, hunger in pairs(hungry) do
        local animal = find(tonumber(oid))
        local count = math.max(0, math.min(hunger.left_num, math.floor((time - hunger.start_time) / 20)))
        if animal and count > 0 then give(item(animal.itemid).product[1], count) end
        hunger.left_num, hunger.start_time = hunger.left_num - count, hunger.start_time + 20 * count
        if not animal or hunger.left_num == 0 then hungry[oid] = nil end
    end
    farm = loaded
end
table.insert(catchups, milk)
table.insert(arrivals, milk)

local function begin(p, time)
    take(player.skill_system, "essence", prices[p.skill_id])
    if cast[p.skill_id] then cast[p.skill_id](p, time) end
end
action.castSkill = begin

--- Out of nowhere: the machine's product, once for each level, and what it is made from.
function request.castSkill(p)
    begin(p, now())
    local goods = { [p.product_id] = level(33) }
    give(p.product_id, level(33))
    for _, materials in ipairs(item(object(p.oid).itemid).raw_material or {}) do
        goods[materials[1]] = 2
        give(materials[1], 2)
    end
    return { data = { data = goods } }
end
