--- The market grows with materials, coins and what the player has done. The game judges the last kind by itself.

local deeds = { level = true, vip_level = true, pkg_get = true, sell_qty = true, sell_coins = true }

function action.addUpgradeMarketMaterial(p)
    local data, setting = player.market.data, player.market.setting
    local side = p.market_type == "normal" and "normal" or "rare"
    local levels = copy(side == "normal" and setting.market_capacity or setting.market_rare_capacity)
    for _, needed in pairs(levels) do
        for deed in pairs(deeds) do needed[deed] = nil end
    end
    local state = { level = data.levels[side], paid = data.upgrade[side] }
    upgrade(state, "paid", levels, p)
    data.levels[side], data.upgrade[side] = state.level, state.paid
end
