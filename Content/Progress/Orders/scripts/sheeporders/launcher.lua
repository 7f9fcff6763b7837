-- The panel of the order board: what the neighbourhood wants, what it pays, and what the player has.

require("common/window")
require("sheeporders/controller")

local panelName = "OrderBoard"
local text = window.text

--- Over the orders, to which it leads back.
local function showRewards()
    local map = OrderRewardsMapLayer:create(reachedOrderRewards(), nil)
    if not map then return end
    local shade = MaskLayer:create() -- what shows of the orders steps back
    shade:setTouchEnabled(false)
    map:addChild(shade, -2)
    GameScene:sharedInstance():addChild(map, 100)
end

local function rows()
    local rows = {}
    for place, order in ipairs(sheepOrderController.orders) do
        local act = isInBarn(order.goods) and fillOrder or replaceOrder
        rows[place] = { goods = order.goods, gains = { { "icon_coins.png", order.coins }, { "icon_xp.png", order.exp } },
            caption = act == fillOrder and "order_fill" or "order_replace", pressed = function() act(order) end }
    end
    return rows
end

local function show()
    window.list { name = "orders", title = "order_title", panel = panelName, rows = rows, empty = "order_wait", icon = 690000,
        note = function() return text("order_points", GlobalData:instance():getPlayerData():getOrderPoints()) end,
        buttons = function() return { { "order_button_rewards", showRewards } } end }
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
