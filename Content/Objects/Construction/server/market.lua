--- The market grows with materials, coins and what the player has done. It looks again from time to time, since the game
--- doesn't tell when the last condition has come true.

local function look(side, p)
    local data, setting = player.market.data, player.market.setting
    local state = { level = data.levels[side], paid = data.upgrade[side] }
    upgrade(state, "paid", side == "normal" and setting.market_capacity or setting.market_rare_capacity, p)
    data.levels[side], data.upgrade[side] = state.level, state.paid
end

function action.addUpgradeMarketMaterial(p)
    local side = p.market_type == "normal" and "normal" or "rare"
    look(side)
    look(side, p)
end

catchups[#catchups + 1] = function()
    if not player.market then return end
    look("normal")
    look("rare")
    -- Somebody whom the player doesn't know yet.
    local customer = request.getRandomPlayer()[1]
    player.market.data.customer = customer and { snsid = customer.snsid, name = customer.username }
end

--- The player looks at the customer's farm.
function request.emartStrangerVisit(p)
    local visited = farmOf(p.stranger_snsid)
    return { size_x = visited.size_x, size_y = visited.size_y, map = visited.map, build_area = visited.build_area,
        neighbor_message = "Your carrots are the best!", accept_friend = true }
end
