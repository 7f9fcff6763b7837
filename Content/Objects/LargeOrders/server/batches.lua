--- A machine can make many of one product at a stretch.

local function batches()
    player.batch_product = player.batch_product or {}
    player.batch_product.map_batch_objects = player.batch_product.map_batch_objects or list()
    return player.batch_product.map_batch_objects
end

local function find(id)
    for place, batch in ipairs(batches()) do
        if batch.batch_id == tostring(id) then return batch, place end
    end
    error("there is no batch " .. tostring(id), 2)
end

--- What lies in the machine is used first.
function action.start_batch_product(p, time)
    local machine = object(p.oid)
    local record, option = item(machine.itemid), 1
    for place, product in ipairs(record.product) do
        if product == p.product_id then option = place end
    end
    local extra = upgradesOf(machine)[3] or {}
    local token = tokenOf(machine, "product_id", p.product_id)
    for slot, materials in ipairs(record.raw_material or {}) do
        local material, left = materials[option] or materials[1], p.qty
        if slot == 1 and extra[2] == p.product_id then material = extra[1] end
        if slot == 1 and token then material = token.material end
        local input = (machine.raw_materials or {})[slot] or list()
        while left > 0 and takeMaterial(input, material) do left = left - 1 end
        consume(material, left)
    end
    machine.batch_id = tostring(p.batch_id)
    batches():insert { batch_id = tostring(p.batch_id), oid = p.oid, item_id = machine.itemid, product_id = p.product_id,
        qty = p.qty, scene = p.scene, start_time = time, collect_in_time = makingTime(machine), store_time = 0 }
end

function action.fast_batch_product(p, time)
    local batch = find(p.batch_id)
    batch.start_time = time - batch.qty * batch.collect_in_time
end

function action.end_batch_product(p)
    local batch, place = find(p.batch_id)
    for _, machine in ipairs(farm.map.map) do
        if machine.batch_id == batch.batch_id then
            machine.batch_id = nil
            learnMastery(machine, batch.qty)
        end
    end
    store(batch.product_id, batch.qty)
    batches():remove(place)
    return batch.product_id, batch.qty
end

--- The machine goes into a warehouse, where it doesn't work.
function holdBatch(id, time)
    for _, batch in ipairs(batches()) do
        if batch.batch_id == id then batch.store_time = time end
    end
end

--- It was there for so long.
function delayBatch(id, seconds)
    for _, batch in ipairs(batches()) do
        if batch.batch_id == id then batch.start_time, batch.store_time = batch.start_time + seconds, 0 end
    end
end

--- The level is the number of batches at once.
function action.level_up_batch_product(p)
    local feature = player.batch_product
    local state = { level = feature.max_batch_num, paid = feature.user_batch_level }
    p.itemid, p.itemnum = p.item_id or p.id, p.num
    upgrade(state, "paid", feature.batch_level_conf, p)
    feature.max_batch_num, feature.user_batch_level = state.level, state.paid
end

--- Materials out of the gift box that no object gets are for larger orders.
function gift.materials(id, count)
    action.level_up_batch_product { type = "gift", item_id = id, num = count }
end
