-- The cruiser lies off the island and takes passengers: with each level, journeys lead farther.

require("common/jobs")
require("common/outside")
require("feature_levels/controller")

local shipTag, secondFarmLoaded = 20260108, 2
local jobs = Jobs:new("cruises", "cruisesSetOut", "cruisesFinishOrder", 1)
local finished = 0

function parseDataLua_cruises(text)
    jobs:parse(text)
    finished = cjson.decode(text).finished
end

function countFinishedCruises() return finished end

local function rows()
    local rows = {}
    for place = 1, math.min(getFeatureLevel("cruiser") + 1, #jobs.setting.jobs) do
        local row, isDone = jobs:row(place, "cruise_go"), jobs:secondsLeft(place) == 0
        if isDone then
            local collect = row.pressed
            row.pressed = function(cell)
                finished = finished + 1
                collect(cell)
            end
        end
        rows[place] = row
    end
    return rows
end

function showCruises()
    window.list { name = "cruises", title = "cruise_name", icon = "cruiser.png", rows = rows, buttons = function()
        return { { "cruise_grow", function()
            window.close()
            CruiserLevelupController:sharedInstance():tryLevelUp()
        end } }
    end }
end

if onGameMoment then
    onGameMoment(secondFarmLoaded, function()
        local ship = placeOutside(shipTag, 530, 890, { { window.sprite("cruiser.png"), 0, 0, showCruises } })
        ship:runAction(RepeatForever:create(Sequence:create({ MoveBy:create(2, Point(0, 8)), MoveBy:create(2, Point(0, -8)) })))
    end)
end

function cruisers_showRegisterFx() end
function cruisers_hideRegisterFx() end
