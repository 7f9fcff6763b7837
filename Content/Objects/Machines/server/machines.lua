--- Machines and animals. They make one product after the other while every input holds something and the tray has room.

local usualRoom = 3

--- What the base under a machine does for it, and each part that stands there, by slot; and which parts these are.
function upgradesOf(machine)
    for base, parts in pairs((farm.map.super_decoration or {}).data or {}) do
        local ground = parts[1] == machine.oid and find(base)
        local setting = ground and player.map.super_decoration.setting.machine_upgrade[ground.itemid]
        if setting then
            local found = { (setting[1] or {})[ground.upgrade_level or 1] or 0 }
            for slot = 2, 5 do
                local part = parts[slot] and find(parts[slot])
                found[slot] = part and (setting[slot] or {})[part.itemid]
            end
            return found, parts
        end
    end
    return {}, {}
end

local function isReady(machine)
    local inputs = machine.raw_materials
    for slot in ipairs(item(machine.itemid).raw_material or {}) do
        if not (inputs and inputs[slot] and inputs[slot][1]) then return false end
    end
    return inputs ~= nil and #(machine.products or {}) < usualRoom + (upgradesOf(machine)[2] or 0)
end

local function start(machine, time)
    machine.start_time = isReady(machine) and time or 0
end

--- What lies in an input is the number of a material, or a table when the parts beside the machine change what it becomes.
local function materialOf(fed)
    return type(fed) == "table" and fed.material or fed
end

--- Takes a material out of an input. False when it isn't there.
function takeMaterial(input, material)
    for place, fed in ipairs(input) do
        if materialOf(fed) == material then return input:remove(place) ~= nil end
    end
    return false
end

--- A recipe from the gift box by which the machine makes one thing more; "material" or "product_id" tells which.
function tokenOf(machine, key, id)
    for _, token in ipairs(item(machine.itemid).addition_token or {}) do
        if item(token)[key] == id then return item(token) end
    end
end

function action.useGearToken(p)
    player.gifts[p.id] = nil -- one is enough for all machines, so the others go with it
    player.gear_token = player.gear_token or list()
    player.gear_token:insert(p.id)
    return p.id
end

--- What a material of the first input becomes.
local function productOf(machine, fed)
    if type(fed) == "table" and fed.product then return fed.product end
    local record = item(machine.itemid)
    for option, each in ipairs(record.raw_material and record.raw_material[1] or {}) do
        if each == materialOf(fed) then return record.product[option] end
    end
    local token = tokenOf(machine, "material", materialOf(fed))
    return token and token.product_id or record.product[1]
end

--- What is left over lies in a tub beside the machine, if it is still the same one.
local function keepByproduct(machine, fed)
    if type(fed) ~= "table" or not fed.extra_product then return end
    local _, parts = upgradesOf(machine)
    local tub = parts[5] == fed.extra_oid and find(fed.extra_oid)
    if not tub then return end
    tub.products = tub.products or list()
    if #tub.products < usualRoom then tub.products:insert(fed.extra_product) end
end

--- The product in work lies in the tray, and the next one begins.
local function finish(machine, time)
    local fed
    for slot, input in ipairs(machine.raw_materials or {}) do
        local used = input:remove(1)
        if slot == 1 then fed = used end
    end
    machine.products = machine.products or list()
    machine.products:insert(productOf(machine, fed))
    keepByproduct(machine, fed)
    start(machine, time)
end

--- More animals in a coop make it faster, and so may the base under a machine.
function makingTime(machine)
    local record, saved = item(machine.itemid), upgradesOf(machine)[1] or 0
    local seconds = (record.collect_ins or {})[machine.animals or 0] or record.collect_in
    return math.floor((tonumber(seconds) or 0) * (100 - saved) / 100)
end

--- Time stands still in a warehouse.
local function goOn(machine, time)
    if (machine.store_time or 0) > 0 then time = machine.store_time end
    while (machine.start_time or 0) > 0 and machine.start_time + makingTime(machine) <= time and isReady(machine) do
        finish(machine, machine.start_time + makingTime(machine))
    end
end

local function isBeesHouse(machine)
    return item(machine.itemid).can_collect_flowers ~= nil
end

--- Before something changes about a machine, it has made what it could.
function workUntil(oid, time)
    local machine = find(oid)
    if machine and machine.raw_materials and not isBeesHouse(machine) then goOn(machine, time) end
end

--- What lies where a part gave more room is lost with that part.
function loseMoreRoom(oid)
    local machine = find(oid)
    if not machine or not upgradesOf(machine)[2] then return end
    for _, input in ipairs(machine.raw_materials or {}) do
        while #input > usualRoom do input:remove() end
    end
end

--- A full machine goes on when it gets more room, and stands still when it loses that.
function adjustWork(oid, time)
    local machine = find(oid)
    if machine and machine.raw_materials and not isBeesHouse(machine)
        and ((machine.start_time or 0) == 0 or not isReady(machine)) then start(machine, time) end
end

--- A base makes a machine faster. It keeps the progress that it had at the pace before.
function keepProgress(machine, secondsBefore, time)
    local seconds = makingTime(machine)
    if seconds ~= secondsBefore and (machine.start_time or 0) > 0 then
        machine.start_time = time - math.floor((time - machine.start_time) / secondsBefore * seconds)
    end
end

--- Bees bring enough for one product at a time.
local function ripen(house, time)
    if (house.store_time or 0) > 0 then time = house.store_time end
    if (house.start_time or 0) > 0 and house.start_time + makingTime(house) <= time then finish(house, time) end
end

catchups[#catchups + 1] = function(time)
    for _, each in ipairs(farm.map.map) do
        if isBeesHouse(each) then
            ripen(each, time)
        elseif each.raw_materials then
            goOn(each, time)
        end
    end
end

function action.pollinate(p, time)
    object(p.plant_oid).pollinated = 1
    local house = object(p.oid)
    ripen(house, time)
    house.start_time = time
end

--- What the parts beside a machine make of a material for its first input.
local function changedByParts(machine, p)
    local upgrades, parts = upgradesOf(machine)
    local recipe, tub = upgrades[3] or {}, upgrades[5]
    local isOther, leavesMore = recipe[1] == p.raw_material, tub and p.hasExtraProducts == 1
    -- The game takes a plain number after a table for more of the same.
    local waiting = machine.raw_materials[1]
    if not isOther and not leavesMore and type(waiting[#waiting]) ~= "table" then return p.raw_material end
    local fed = { material = p.raw_material, product = isOther and recipe[2] or productOf(machine, p.raw_material) }
    if leavesMore then fed.extra_product, fed.extra_oid = tub.id > 0 and tub.id or fed.product, parts[5] end
    return fed
end

function action.feed_object(p, time)
    local machine = object(p.oid)
    goOn(machine, time)
    machine.raw_materials = machine.raw_materials or list()
    for slot, materials in ipairs(item(machine.itemid).raw_material) do
        machine.raw_materials[slot] = machine.raw_materials[slot] or list()
        local fed = slot == 1 and changedByParts(machine, p) or p.raw_material
        local isTaken = slot == 1 and ((upgradesOf(machine)[3] or {})[1] == p.raw_material
            or tokenOf(machine, "material", p.raw_material) ~= nil)
        for _, material in ipairs(materials) do isTaken = isTaken or material == p.raw_material end
        if isTaken then
            machine.raw_materials[slot]:insert(fed)
            consume(p.raw_material)
            if (machine.start_time or 0) == 0 then start(machine, time) end
            return machine.itemid
        end
    end
    error("it takes no " .. tostring(p.raw_material))
end

--- Each product that the player collects brings the mastery of its machine forward.
function learnMastery(machine, count)
    if not item(machine.itemid).machine_mastery then return end
    player.machine_mastery = player.machine_mastery or {}
    player.machine_mastery[machine.itemid] = (player.machine_mastery[machine.itemid] or 0) + count
end

--- The game knows best what was ready, and takes its newest product. It shows the end of each work first, so one more may lie
--- here already: that stays.
local function collectProduct(machine, p, time)
    workUntil(machine.oid, time)
    local left = p.remain_product_num or 0
    while #(machine.products or {}) <= left do finish(machine, time) end
    machine.products:remove(left + 1)
    if (machine.start_time or 0) == 0 then start(machine, time) end
    store(p.last_product)
    learnMastery(machine, 1)
    return p.last_product
end
collect.gear = collectProduct
collect.animals = collectProduct
collect.buildings = collectProduct

function action.collect_extra_product(p, time)
    workUntil(p.machine_oid, time)
    local tray, left = object(p.oid).products, p.remain_product_num or 0
    if tray and #tray > left then tray:remove(left + 1) end
    store(p.last_product)
    return p.last_product
end

--- Here the work may have ended already: the game shows that a little later.
function action.quick_finish_producing(p, time)
    local machine = object(p.oid)
    if (machine.start_time or 0) > 0 then finish(machine, time) end
    return machine.itemid
end

function action.select_raw_material(p)
    object(p.oid).current_raw_materials = p.current_raw_materials
end

function action.add_animal(p, time)
    local house = object(p.oid)
    workUntil(p.oid, time)
    house.animals = (house.animals or 0) + 1
    if p.is_gift == 1 then take(player.gifts, item(house.itemid).animal) end
end

function action.toggle_automation(p)
    local machine = object(p.oid)
    machine.automatic = machine.automatic == 1 and 0 or 1
end
