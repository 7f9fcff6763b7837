--- The island's helicopter takes more than the neighbours do, and comes back with the pay a little later. Until then it takes no
--- other order.

local places, times, flight = 3, 2, 60

local function ourBoard() return orderBoard("helicopter_orders", places, times) end

--- What the game shows: the orders, and what the helicopter brings at which time.
local function state()
    player.helicopter = player.helicopter or {}
    return { orders = ourBoard().orders, reward = player.helicopter.reward }
end

function request.openHelicopterOrder() return state() end

function request.getHelicopterOrder(p)
    return replaceOrder(ourBoard(), p.orderid, times) and state() or { error = "order_gone" }
end
request.destroyHelicopterOrder = request.getHelicopterOrder

function request.finishHelicopterOrder(p)
    if state().reward then return { error = "helicopter_away" } end
    local order = fillOrder(ourBoard(), p.orderid)
    if not order then return { error = "order_gone" } end
    player.helicopter.reward = { coins = order.coins, dp = order.dp, back = now() + flight }
    return state()
end

function request.getHelicopterrReward()
    local brought = state().reward
    if not brought or brought.back > now() + 1 then return { error = "helicopter_away" } end
    credit("coins", brought.coins)
    credit("dp", brought.dp)
    player.helicopter.reward = nil
    return state()
end
