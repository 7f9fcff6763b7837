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
end
