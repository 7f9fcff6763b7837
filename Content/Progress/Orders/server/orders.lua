--- Wishes for goods, a few at a time. Each new one takes the next turn, so nobody gets the same goods twice in a row.

local wishes = {
    { [2003] = 6, [2004] = 4 },
    { [2105] = 2 },
    { [2004] = 5, [2013] = 3 },
    { [2111] = 3, [2003] = 4 },
    { [2048] = 4 },
    { [2014] = 4, [2015] = 2 },
    { [2110] = 2, [2105] = 2 }
}

--- The next order of a board. For more than the usual amount it pays more.
local function newOrder(board, times)
    local order = { id = board.next, coins = 0, exp = 0, dp = 0, goods = {} }
    for id, count in pairs(wishes[(board.next - 1) % #wishes + 1]) do
        order.goods[id] = count * times
        order.coins = order.coins + 2 * count * times * item(id).sell_for
        order.exp = order.exp + count * times
        order.dp = order.dp + times
    end
    board.next = board.next + 1
    return order
end

--- A board, with all its places filled.
function orderBoard(name, places, times)
    local board = player.server[name] or { next = 1, orders = list {} }
    player.server[name] = board
    while #board.orders < places do board.orders:insert(newOrder(board, times or 1)) end
    return board
end

local function placeOf(board, id)
    for place, order in ipairs(board.orders) do
        if order.id == id then return place end
    end
end

--- Another order in place of this one. nil when that is gone.
function replaceOrder(board, id, times)
    local place = placeOf(board, id)
    if place then board.orders[place] = newOrder(board, times or 1) end
    return place and board.orders[place]
end

--- Takes the goods, and the order from its board. nil when it is gone.
function fillOrder(board, id)
    local place = placeOf(board, id)
    if not place then return nil end
    for each, count in pairs(board.orders[place].goods) do consume(each, count) end
    return board.orders:remove(place)
end

-- The order board

local function ourBoard() return orderBoard("sheep_orders", 3) end

local function rewards()
    local steps = list {}
    for points, items in pairs((player.sheeporders or {}).order_points or {}) do
        steps:insert { points = tonumber(points), items = items }
    end
    table.sort(steps, function(one, other) return one.points < other.points end)
    return steps
end

function request.getNextOrderInfo()
    return { data = { orders = ourBoard().orders, rewards = rewards() } }
end

function request.refreshOrder(p)
    local order = replaceOrder(ourBoard(), p.order_id)
    if not order then return { error = "order_gone" } end
    return { replaced = p.order_id, order = order }
end

function action.fillSheepOrder(p)
    if not fillOrder(ourBoard(), p.order_id) then error("there is no order " .. tostring(p.order_id)) end
    happened("finish_order", "order", 1)
    player.order_points = (player.order_points or 0) + 1
    for _, step in ipairs(rewards()) do
        if step.points == player.order_points then
            for id in step.items:gmatch("%d+") do reward(id, 1) end
        end
    end
end
