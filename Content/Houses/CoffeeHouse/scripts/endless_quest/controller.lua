-- The guests of the coffee house. They eat what the kitchen makes, pay, and are soon hungry again.

require("common/jobs")
require("npc_system/controller")

local houseItem, seats = 650006, 2
local jobs = Jobs:new("endless_quest", "serveGuest", "takeGuestsPay", seats)

function parseDataLua_endless_quest(text) jobs:parse(text) end
function EQController_getPlantProgress() return 0 end

--- The house is open while somebody eats. Whoever is done has a bubble above it, until the player takes the pay.
function EQController_checkStatus()
    local house, wait = CGameMapHelper:getArea(houseItem), math.huge
    if not house then return end
    house:stopAllActions()
    if isNpcAutoBargainOn() then jobs:collectAll(house) end
    house:setIdle(next(jobs.running) == nil)
    local place, job = jobs:findDone()
    if place then
        house:setBubbleHandler(showQuestLayer)
        house:showBubble(window.icon(job.icon, 68), 1)
        return
    end
    house:hideBubble()
    for running in pairs(jobs.running) do wait = math.min(wait, jobs:secondsLeft(running)) end
    if wait < math.huge then
        house:runAction(Sequence:create({ Delay:create(wait), CallFunction:create(EQController_checkStatus) }))
    end
end

--- With each level of the guests' own house, one more eats at a time.
function showQuestLayer()
    jobs.places = seats + getGuestHouseLevel()
    window.list { name = "endless_quest", title = "coffee_house_title", icon = houseItem, rows = function()
        EQController_checkStatus()
        return jobs:rows("coffee_house_serve", noteFirstGuest)
    end, buttons = function()
        return { { "guest_center", function()
            window.close()
            showGuestHouse()
        end } }
    end }
end
