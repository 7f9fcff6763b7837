-- The helicopter of the island: it takes goods for an order, and comes back with what they have brought.
-- The server sends {"orders": [{"id", "goods": {item: count}, "coins", "dp"}], "reward": {"coins", "dp", "back": when it is there}}.

require("common/barn")
require("common/data")
require("common/reward")
require("common/window")

helicopterOrders = { orders = {} }

local state = helicopterOrders
local finish, getReward = 0, 3 -- as the port numbers its requests
local parked, ordersWait, rewardWaits, away = 0, 1, 2, 3

local function port() return CHeliport:sharedInstance() end

--- Seconds until it is back, or nil while it waits for goods.
function helicopterBackIn()
    return state.reward and math.max(0, state.reward.back - QMGameStateController:getServerTime())
end

--- On a neighbour's island it only stands there.
local function showStatus()
    local isOurs = GlobalData:instance():isMyFarm()
    local left = isOurs and helicopterBackIn()
    port():stopAllActions()
    if not left then
        port():updateHeliport(parked)
        if isOurs then port():updateHeliport(ordersWait) end
    elseif left == 0 then
        port():updateHeliport(rewardWaits)
    else
        port():updateHeliport(away)
        port():runAction(Sequence:create({ Delay:create(left), CallFunction:create(showStatus) }))
    end
end

local function take(sent)
    state.orders, state.reward = sent.orders or state.orders, sent.reward
end

function parseDataLua_helicopter(text) take(cjson.decode(text)) end

--- The server has what the player did; now the game has it, too.
function parseOrderRequest(reply, kind, id)
    local orders, brought = state.orders, state.reward
    take(readData(reply))
    if kind == finish then
        for _, order in ipairs(orders) do
            if order.id == id then takeFromBarn(order.goods) end
        end
        window.close()
        port():helicopterOff()
        showStatus()
    elseif kind == getReward then
        payReward("coins", brought.coins)
        payReward("dp", brought.dp)
        showStatus()
    elseif window.isOpen("helicopter") then
        showHelicopterOrders()
    end
    return true
end

function replaceHelicopterOrder(order) port():requestGetNewOrder(order.id, 0) end
function sendHelicopter(order) port():requestFinishOrder(order.id) end

--- The game pauses: the player may want to know when it is back.
function remindOfHelicopter()
    local left, reminderType = helicopterBackIn(), 18
    if left and left > 0 and GlobalData:instance():getConfigData():getIsHelicopterNotificationEnabled() then
        CNotificationCenter:scheduleNotificationOrEnqueue(left, window.text("helicopter_reminder"), reminderType)
    end
end

-- What the port asks

function getPortBindingTile() return 0 end
function getRewardingItemId() return 0 end
function scheduleUpdateAirport() showStatus() end
function unscheduleUpdateAirport() port():stopAllActions() end
function enterHelicopterGuide() return false end

function getAward()
    local brought = state.reward
    if not brought then return false, 0, 0, 0, 0 end
    return true, brought.coins, brought.dp, 0, 0
end

--- A tap on the island's counter of building points.
function helicopter_showDPGuide()
    require("common/note")
    showNote(getEngine():getLocalizationManager():getString("dev_points_tap_tips"))
end
