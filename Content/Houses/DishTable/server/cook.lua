--- Whoever has a festival table serves a dish a day, and the guest takes one home.
local festivalTable = 2661
local served = 2601
local friendship = 5 -- as the festival's script tells the game

local function limit() return 10 + vipPerk("dish_table_increase") end

local function eatenToday()
    local eaten = player.server.eaten
    if not eaten or eaten.day ~= today() then eaten = { day = today(), count = 0, at = {} } end
    return eaten
end

--- What the list of neighbours tells.
function servesDish(neighbour)
    for _, id in pairs(neighbour.grows) do
        if id == festivalTable then return not eatenToday().at[neighbour.snsid] end
    end
    return false
end

visits[#visits + 1] = function(farm, id)
    local eaten = eatenToday()
    farm.cook_activity = { can_eat_dish = eaten.count < limit() and not eaten.at[id], eat_limit = limit(),
        eat_count = eaten.count, eat_reward = served }
end

function request.eatDish(p)
    local eaten = eatenToday()
    local id = tostring(p.neighborid)
    if eaten.count >= limit() or eaten.at[id] then return { error = "cook_activity_eaten" } end
    eaten.count, eaten.at[id] = eaten.count + 1, true
    player.server.eaten = eaten
    store(served, 1)
    befriend(id, friendship)
    return { status = 1 }
end

function request.openCookActivity()
    return { status = 1, dish = served, eaten = eatenToday().count, limit = limit() }
end
