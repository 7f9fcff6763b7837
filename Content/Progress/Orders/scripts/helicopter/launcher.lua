-- The window with the helicopter's orders.

require("common/window")
require("helicopter/controller")

local helicopter = 650011

local function rows()
    if helicopterBackIn() then
        return { { icon = helicopter, name = window.text("helicopter_away"), ends = helicopterOrders.reward.back } }
    end
    local rows = {}
    for place, order in ipairs(helicopterOrders.orders) do
        local act = isInBarn(order.goods) and sendHelicopter or replaceHelicopterOrder
        rows[place] = { goods = order.goods, gains = { { "icon_coins.png", order.coins }, { "setting_button_sfpoint.png", order.dp } },
            caption = act == sendHelicopter and "helicopter_send" or "order_replace", pressed = function() act(order) end }
    end
    return rows
end

function showHelicopterOrders()
    window.list { name = "helicopter", title = "helicopter_title", icon = helicopter, rows = rows }
end

showHelicopterOrders()
