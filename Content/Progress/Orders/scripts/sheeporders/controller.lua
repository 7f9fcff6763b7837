-- What the order board knows: the orders that the server has sent, and the rewards for filled ones.

require("common/barn")
require("common/data")
require("common/save")

sheepOrderController = sheepOrderController or { reopenType = false, orders = {}, rewards = {}, filled = {}, replaced = {} }
local state = sheepOrderController

-- After a reload the server's word counts: it may have refused what was filled.
if onGameMoment then
    local dataReset = 7
    onGameMoment(dataReset, function() state.filled, state.replaced = {}, {} end)
end

local function controller()
    return CControllerManager:instance():getOrderController()
end

local function refreshPanel()
    if refreshSheepOrderLayer then refreshSheepOrderLayer() end
end

--- A list that was asked for before an order was filled may still name it.
function parseOrderData(data)
    if not data then return end
    local sent = readData(data)
    state.orders, state.rewards = {}, sent.rewards
    for _, order in ipairs(sent.orders) do
        if not state.filled[order.id] then table.insert(state.orders, order) end
    end
    refreshPanel()
end

function parseRefreshOrder(reply)
    local sent = readData(reply)
    for place, order in ipairs(state.orders) do
        if order.id == sent.replaced then state.orders[place] = sent.order end
    end
    refreshPanel()
end

--- The server names the text.
function onNetworkErrorOccured(message)
    require("common/note")
    state.replaced = {}
    showNote(getEngine():getLocalizationManager():getString(message or "order_network_error"))
end

function requestOrders()
    controller():requestNewOrder(kGetNextOrderList)
end

--- Once, however often the button is tapped until the new one is there, also when a list comes meanwhile.
function replaceOrder(order)
    if state.replaced[order.id] then return end
    state.replaced[order.id] = true
    local parameters = Dictionary:create()
    parameters:setObject(String:create(tostring(order.id)), "order_id")
    controller():requestNewOrder(kRefreshAnOrder, parameters)
end

--- How many rewards the player's points have reached.
function reachedOrderRewards()
    local reached, points = 0, GlobalData:instance():getPlayerData():getOrderPoints()
    for _, reward in ipairs(state.rewards) do
        if reward.points <= points then reached = reached + 1 end
    end
    return reached
end

--- The goods go, the pay comes, and each filled order is a point on the way to the next reward. Who has asked for another order
--- can't fill the old one any more.
function fillOrder(order)
    if state.filled[order.id] or state.replaced[order.id] or not takeFromBarn(order.goods) then return end
    state.filled[order.id] = true
    for place, each in ipairs(state.orders) do
        if each == order then table.remove(state.orders, place) break end
    end
    GlobalData:instance():addGold(order.coins)
    GlobalData:instance():addExperience(order.exp)
    local player = GlobalData:instance():getPlayerData()
    player:setOrderPoints(player:getOrderPoints() + 1)
    for _, reward in ipairs(state.rewards) do
        if reward.points == player:getOrderPoints() then
            for item in reward.items:gmatch("%d+") do CGiftService:instance():addGift(tonumber(item), 1) end
        end
    end
    saveAction("fillSheepOrder", { order_id = order.id })
    CTaskService:instance():signalTaskEvent("finish_order", "order", 1, "")
    requestOrders()
end
