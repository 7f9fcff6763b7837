-- The panel of the order board: what the neighbourhood wants, what it pays, and what the player has.

require("common/note")
require("sheeporders/controller")

local rowWidth, rowHeight = 660, 92
local panelTag = 690000

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

local function write(node, words, size, x, y, anchor)
    local label = paperLabel(words, size)
    label:setAnchorPoint(Point(anchor or 0.5, 0.5))
    label:setPosition(x, y)
    node:addChild(label, 1)
    return label
end

local function addButton(menu, frame, words, x, y, pressed)
    local button = MenuItemSprite:create(getEngine():getTextureManager():spriteWithFrameNameSafe(frame), nil, nil, pressed)
    local size = button:getContentSize()
    button:setPosition(x, y)
    write(button, words, 20, size.width / 2, size.height / 2):setColor(Color3B(255, 255, 255))
    menu:addChild(button)
end

local function addRow(list, menu, order, y)
    local barn = CControllerManager:instance():getBarnController()
    for place, each in ipairs(order.goods) do
        local x = 40 + (place - 1) * 90
        local icon = IconNode:create(Size(56, 56))
        icon:setIcon(1, each.id)
        icon:setAnchorPoint(Point(0.5, 0.5))
        icon:setPosition(x, y + 10)
        list:addChild(icon)
        local count = write(list, barn:getProductCount(each.id) .. "/" .. each.count, 18, x, y - 30)
        if barn:getProductCount(each.id) < each.count then count:setColor(Color3B(200, 40, 20)) end
    end
    write(list, string.format(text("order_pay"), order.coins, order.exp), 18, 290, y, 0)
    if canFillOrder(order) then
        addButton(menu, "button_green3.png", text("order_fill"), rowWidth - 75, y, function()
            fillOrder(order)
            refreshSheepOrderLayer()
        end)
    else
        addButton(menu, "button_green3.png", text("order_replace"), rowWidth - 75, y, function() replaceOrder(order) end)
    end
end

local function show()
    local state = sheepOrderController
    local list, menu = Node:create(), Menu:create()
    local height = math.max(1, #state.orders) * rowHeight + 110
    list:setContentSize(Size(rowWidth, height))
    menu:setPosition(0, 0)
    list:addChild(menu, 1)
    write(list, text("order_title"), 30, rowWidth / 2, height - 22)
    for place, order in ipairs(state.orders) do addRow(list, menu, order, height - 10 - place * rowHeight) end
    if #state.orders == 0 then write(list, text("order_wait"), 22, rowWidth / 2, height - 10 - rowHeight) end
    local points = GlobalData:instance():getPlayerData():getOrderPoints()
    write(list, string.format(text("order_points"), points), 20, 10, 24, 0)
    addButton(menu, "button_green3.png", text("order_button_rewards"), rowWidth - 75, 24, function()
        hidePaper()
        local map = OrderRewardsMapLayer:create(reachedOrderRewards(), nil)
        if map then GameScene:sharedInstance():addChild(map, 100) end
    end)
    list:setTag(panelTag)
    showBubble(list, 600)
end

function showSheepOrderLayer()
    CControllerManager:instance():getOrderController():stopOrderBoardAutoShake()
    sheepOrderController.reopenType = false
    show()
    requestOrders()
end

--- What has changed shows at once, unless the player has closed the panel.
function refreshSheepOrderLayer()
    if isInBubble(panelTag) then show() end
end

function onUseOrderRefreshToken()
    showSheepOrderLayer()
end
