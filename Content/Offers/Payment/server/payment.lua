-- The publisher's account and payment service has a server of its own, which is played here, too. No money moves.

local function getOrders()
    player.server.orders = player.server.orders or list()
    return player.server.orders
end

--- The player has paid. The cargo comes back with an order that nobody delivered.
function request.payOrder(p)
    local order, orders = json(p.order), getOrders()
    local id = "sample-" .. #orders + 1
    orders:insert { id = id, item = order.iapId, cargo = order.through_cargo }
    return { orderId = id }
end

--- At its start the game hears of what was paid and not delivered, one order at a time.
function request.getOpenOrder()
    for _, order in ipairs(getOrders()) do
        if not order.delivered then return { order_id = order.id, through_cargo = order.cargo } end
    end
end

--- The game asks before it delivers. From 0 on an order is paid, and 1 says that it was delivered already.
function request.checkPayment(p)
    for _, order in ipairs(getOrders()) do
        if order.id == p.oid then
            order.checked = true
            return { data = { status = order.delivered and 1 or 0 } }
        end
    end
    return { data = { status = -1 } }
end

local letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/"

local function decode(base64)
    local value, bits, bytes = 0, 0, {}
    for letter in base64:gmatch("[%w+/]") do
        value, bits = value * 64 + letters:find(letter, 1, true) - 1, bits + 6
        if bits >= 8 then
            bits = bits - 8
            bytes[#bytes + 1] = string.char(math.floor(value / 2 ^ bits))
            value = value % 2 ^ bits
        end
    end
    return table.concat(bytes)
end

--- What the game puts into the gift box by itself. It counts currency in another way.
local function bring(order)
    local record, offer = item(order.item), tostring(json(decode(order.cargo)).store_id)
    if player.vip then
        addVipPoints(math.floor((record.usd_price or 0) * 100 * player.vip.setting.payment_point + 0.5))
    end
    if record.lucky_package_id then reward(record.lucky_package_id, 1) end
    local decoration = offer:match("^diydiscount%-desc%-%d+%-(%d+)$")
    if decoration then reward(decoration, 1) end
    for id, count in (offer:match("^diydiscount%-%d+:(.+)$") or ""):gmatch("(%d+)_(%d+)") do
        if item(id).type ~= "currency" then reward(id, tonumber(count)) end
    end
end

--- The game has delivered the oldest of the orders that it asked about.
function action.loadPayment()
    for _, order in ipairs(getOrders()) do
        if order.checked and not order.delivered then
            order.delivered = true
            player.pay_count = (player.pay_count or 0) + 1
            bring(order)
            return order.item
        end
    end
end
