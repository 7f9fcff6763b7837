-- The panel of the order board: what the neighbourhood wants, what it pays, and what the player has.

require("common/window")
require("sheeporders/controller")

local rowHeight, firstRow, footer = 104, 110, 84
local panelName = "OrderBoard"
local text = window.text

local function write(node, words, size, x, y, anchor)
    local label = window.label(words, size, x, y)
    label:setAnchorPoint(Point(anchor or 0.5, 0.5))
    node:addChild(label, 1)
    return label
end

local function addGoods(cell, each, x, y)
    local inBarn = CControllerManager:instance():getBarnController():getProductCount(each.id)
    cell:addChild(window.icon(each.id, 54, x, y + 12))
    local count = write(cell, inBarn .. "/" .. each.count, 18, x, y - 30)
    count:setColor(inBarn < each.count and Color3B(200, 40, 20) or Color3B(0, 110, 20))
end

local answeredAt = 0

--- The next order moves to the place of an answered one, where a double tap would answer it, too.
local function answer(act, order)
    local now = QMGameStateController:getServerTime()
    if math.abs(now - answeredAt) < 0.6 then return end
    answeredAt = now
    act(order)
end

local function deliver(order)
    fillOrder(order)
    refreshSheepOrderLayer()
end

local function addRow(frame, menu, order, y)
    local cell = window.sprite("orders_row.png")
    local width, middle = frame:getContentSize().width, cell:getContentSize().height / 2
    cell:setPosition(width / 2, y)
    frame:addChild(cell)
    for place, each in ipairs(order.goods) do addGoods(cell, each, place * 90 - 35, middle) end
    write(cell, string.format(text("order_pay"), order.coins, order.exp), 20, 290, middle, 0)
    if canFillOrder(order) then
        menu:addChild(window.button(text("order_fill"), function() answer(deliver, order) end, width - 125, y))
    else
        menu:addChild(window.button(text("order_replace"), function() answer(replaceOrder, order) end, width - 125, y))
    end
end

--- Over the orders, to which it leads back.
local function showRewards()
    local map = OrderRewardsMapLayer:create(reachedOrderRewards(), nil)
    if map then GameScene:sharedInstance():addChild(map, 100) end
end

local function show()
    local orders = sheepOrderController.orders
    window.show("orders", "order_title", Size(760, 500), function(frame, menu, size)
        for place, order in ipairs(orders) do
            addRow(frame, menu, order, size.height - firstRow - (place - 1) * rowHeight)
        end
        if #orders == 0 then write(frame, text("order_wait"), 24, size.width / 2, size.height / 2) end
        local points = GlobalData:instance():getPlayerData():getOrderPoints()
        write(frame, string.format(text("order_points"), points), 22, 50, footer, 0)
        menu:addChild(window.mainButton(text("order_button_rewards"), showRewards, size.width - 125, footer))
    end, panelName)
end

function showSheepOrderLayer()
    CControllerManager:instance():getOrderController():stopOrderBoardAutoShake()
    sheepOrderController.reopenType = false
    show()
    requestOrders()
end

--- What has changed shows at once, unless the player has closed the panel.
function refreshSheepOrderLayer()
    if window.isOpen(panelName) then show() end
end

function onUseOrderRefreshToken()
    showSheepOrderLayer()
end
