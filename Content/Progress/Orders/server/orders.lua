--- The order board: three wishes at a time. Each new one takes the next turn, so nobody gets the same goods twice in a row.

local placesOnBoard = 3
local wishes = {
    { { 2003, 6 }, { 2004, 4 } },
    { { 2105, 2 } },
    { { 2004, 5 }, { 2013, 3 } },
    { { 2111, 3 }, { 2003, 4 } },
    { { 2048, 4 } },
    { { 2014, 4 }, { 2015, 2 } },
    { { 2110, 2 }, { 2105, 2 } },
}

local function newOrder(board)
    local order = { id = board.next, coins = 0, exp = 0, goods = list {} }
    for _, wish in ipairs(wishes[(board.next - 1) % #wishes + 1]) do
        local id, count = unpack(wish)
        order.goods:insert { id = id, count = count }
        order.coins = order.coins + 2 * count * item(id).sell_for
        order.exp = order.exp + count
    end
    board.next = board.next + 1
    return order
end

local function ourBoard()
    local board = player.server.order_board or { next = 1, orders = list {} }
    player.server.order_board = board
    while #board.orders < placesOnBoard do board.orders:insert(newOrder(board)) end
    return board
end

local function placeOf(board, id)
    for place, order in ipairs(board.orders) do
        if order.id == id then return place end
    end
end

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
    local board = ourBoard()
    local place = placeOf(board, p.order_id)
    if not place then return { error = "order_gone" } end
    board.orders[place] = newOrder(board)
    return { replaced = p.order_id, order = board.orders[place] }
end

function action.fillSheepOrder(p)
    local board = ourBoard()
    local place = placeOf(board, p.order_id) or error("there is no order " .. tostring(p.order_id))
    for _, each in ipairs(board.orders[place].goods) do consume(each.id, each.count) end
    board.orders:remove(place)
    player.order_points = (player.order_points or 0) + 1
    for _, step in ipairs(rewards()) do
        if step.points == player.order_points then
            for id in step.items:gmatch("%d+") do reward(id, 1) end
        end
    end
end
