-- Sweeping at friends' farms: each takes a broom, and every day brings new ones. Enough farms a day fulfil an order.

require("common/note")
require("common/reward")
require("common/save")
require("common/window")

local broomsADay, coinsForFarm, orderedFarms = 5, 10, 3
local memoryKey = "farms_swept" -- the day, and how many farms it were

local function today() return math.floor(QMGameStateController:getServerTime() / 86400) end

local function sweptToday()
    local day, count = ServerStoredData:instance():getStringForKey(memoryKey, ""):match("(%d+) (%d+)")
    return tonumber(day) == today() and tonumber(count) or 0
end

function Neighbor_getCleanUnlockLevel() return 5 end
function Neighbor_getTicketNum() return broomsADay - sweptToday() end
function Neighbor_getMaxTicketNum() return broomsADay end
Neighbor_getMaxSweepNum = Neighbor_getTicketNum
function Neighbor_tryOpenNeighbor() return false end

--- The player has chosen farms, and sweeps them all at once.
function Neighbor_startClean()
    local friends, before, farms = CControllerManager:instance():getNeighborController(), sweptToday(), {}
    local chosen = friends:getSweepingList()
    for place = 0, chosen:count() - 1 do
        local id = chosen:objectAtIndex(place):text()
        friends:addBuddyExp(CNeighborList:sharedNeighborList():getNeighborByUid(id), false, Point(0, 0), nil, 1)
        farms[place + 1] = id
    end
    local swept = before + #farms
    ServerStoredData:instance():setStringForKey(memoryKey, today() .. " " .. swept)
    friends:signalTicketChanged()
    GameScene:sharedInstance():closeNeighborLayer()
    payReward("coins", #farms * coinsForFarm)
    if before < orderedFarms and swept >= orderedFarms then payReward("rc", 1) end
    saveAction("sweepFarms", { farms = table.concat(farms, ",") })
    showNote(window.text("clean_thanks", #farms * coinsForFarm))
end
Neighbor_startCleanMiyou = Neighbor_startClean

function Neighbor_showCleanOrder()
    local progress = math.min(sweptToday(), orderedFarms) .. "/" .. orderedFarms
    local order = { icon = "neighbours_sweep.png", name = window.text("clean_order", orderedFarms), note = window.text("clean_reward", progress) }
    showBubble(window.rows { order }, 8, nil, nil, "clean_order_button")
end
