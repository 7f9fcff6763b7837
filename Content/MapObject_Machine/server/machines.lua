--- Machines and animals. They make one product after the other while every input holds something and the tray has room.

local capacity = 3

local function isReady(machine)
    local inputs = machine.raw_materials
    for slot in ipairs(item(machine.itemid).raw_material or {}) do
        if not (inputs and inputs[slot] and inputs[slot][1]) then return false end
    end
    return inputs ~= nil and #(machine.products or {}) < capacity
end

local function start(machine, time)
    machine.start_time = isReady(machine) and time or 0
end

--- What a material of the first input becomes.
local function productOf(machine, material)
    local record = item(machine.itemid)
    for option, each in ipairs(record.raw_material and record.raw_material[1] or {}) do
        if each == material then return record.product[option] end
    end
    return record.product[1]
end

--- The product in work lies in the tray, and the next one begins.
local function finish(machine, time)
    local material
    for slot, input in ipairs(machine.raw_materials or {}) do
        local used = input:remove(1)
        if slot == 1 then material = used end
    end
    machine.products = machine.products or list()
    machine.products:insert(productOf(machine, material))
    start(machine, time)
end

local function makingTime(machine)
    return tonumber(item(machine.itemid).collect_in) or 0
end

local function goOn(machine, time)
    while (machine.start_time or 0) > 0 and machine.start_time + makingTime(machine) <= time and isReady(machine) do
        finish(machine, machine.start_time + makingTime(machine))
    end
end

local function isBeesHouse(machine)
    return item(machine.itemid).can_collect_flowers ~= nil
end

--- Bees bring enough for one product at a time.
local function ripen(house, time)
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

function action.feed_object(p, time)
    local machine = object(p.oid)
    goOn(machine, time)
    machine.raw_materials = machine.raw_materials or list()
    for slot, materials in ipairs(item(machine.itemid).raw_material) do
        machine.raw_materials[slot] = machine.raw_materials[slot] or list()
        for _, material in ipairs(materials) do
            if material == p.raw_material then
                machine.raw_materials[slot]:insert(material)
                consume(material)
                if (machine.start_time or 0) == 0 then start(machine, time) end
                return machine.itemid
            end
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

--- The game knows best what was ready.
local function collectProduct(machine, p, time)
    local left = p.remain_product_num or 0
    while #(machine.products or {}) <= left do finish(machine, time) end
    while #machine.products > left do machine.products:remove() end
    if (machine.start_time or 0) == 0 then start(machine, time) end
    store(p.last_product)
    learnMastery(machine, 1)
    return p.last_product
end
collect.gear = collectProduct
collect.animals = collectProduct
collect.buildings = collectProduct

function action.collect_extra_product(p)
    store(p.last_product)
    return p.last_product
end

function action.quick_finish_producing(p, time)
    local machine = object(p.oid)
    finish(machine, time)
    return machine.itemid
end

function action.select_raw_material(p)
    object(p.oid).current_raw_materials = p.current_raw_materials
end

function action.add_animal(p)
    local house = object(p.oid)
    house.animals = (house.animals or 0) + 1
    if p.is_gift == 1 then take(player.gifts, item(house.itemid).animal) end
end

function action.toggle_automation(p)
    local machine = object(p.oid)
    machine.automatic = machine.automatic == 1 and 0 or 1
end
