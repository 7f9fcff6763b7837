-- The guests of the coffee house. They eat what the kitchen makes, pay, and are soon hungry again.

require("common/jobs")

local houseItem = 650006
local jobs = Jobs:new("endless_quest", "serveGuest", "takeGuestsPay", 2)

function parseDataLua_endless_quest(text) jobs:parse(text) end
function EQController_getPlantProgress() return 0 end

--- The house is open while somebody eats. Whoever is done has a bubble above it, until the player takes the pay.
function EQController_checkStatus()
    local house, wait = CGameMapHelper:getArea(houseItem), math.huge
    if not house then return end
    house:stopAllActions()
    house:setIdle(next(jobs.running) == nil)
    local place, job = jobs:findDone()
    if place then
        house:setBubbleHandler(showQuestLayer)
        house:showBubble(window.sprite(job.icon), 1)
        return
    end
    house:hideBubble()
    for running in pairs(jobs.running) do wait = math.min(wait, jobs:secondsLeft(running)) end
    if wait < math.huge then
        house:runAction(Sequence:create({ Delay:create(wait), CallFunction:create(EQController_checkStatus) }))
    end
end

function showQuestLayer()
    window.list { name = "endless_quest", title = "coffee_house_title", rows = function()
        EQController_checkStatus()
        return jobs:rows("coffee_house_serve")
    end }
end
