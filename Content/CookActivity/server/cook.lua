--- Whoever has a festival table serves a dish a day, and the guest takes one home.
local limit = 10
local served = 2601

local function eatenToday()
    local eaten = player.server.eaten
    if not eaten or eaten.day ~= today() then eaten = { day = today(), count = 0, at = {} } end
    return eaten
end

visits[#visits + 1] = function(farm, id)
    local eaten = eatenToday()
    farm.cook_activity = { can_eat_dish = eaten.count < limit and not eaten.at[id], eat_limit = limit,
        eat_count = eaten.count, eat_reward = served }
end

function request.eatDish(p)
    local eaten = eatenToday()
    local id = tostring(p.neighborid)
    if eaten.count >= limit or eaten.at[id] then return { error = "cook_activity_eaten" } end
    eaten.count, eaten.at[id] = eaten.count + 1, true
    player.server.eaten = eaten
    store(served, 1)
    return { status = 1 }
end

function request.openCookActivity()
    return { status = 1 }
end
