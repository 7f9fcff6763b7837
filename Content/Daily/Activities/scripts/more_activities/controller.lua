-- The house of events. While there is a festival, balloons turn up at harvests, and a bunch of them is worth a present.
-- The server sends {"festival": {"start_time", "end_time", "found": balloons, "wanted": balloons of a bunch, "gives": {reward: count}}}
-- and, for the stories of the starry sky, {"sky_end"}.

require("ZAZiv") -- the game may ask for this file before it has loaded that one
require("common/reward")
require("common/save")
require("common/window")

local collection, balloon = 790000, 2909
local skyEnd, festival = 0, { start_time = 0, end_time = 0, found = 0, wanted = 1, gives = {} }

function parseDataLua_more_activities(text)
    local sent = cjson.decode(text)
    skyEnd, festival = sent.sky_end or 0, sent.festival or festival
end

function starry_sky_timeLeft() return math.floor(skyEnd - QMGameStateController:getServerTime()) end

--- The balloon's picture comes with what collects it.
function more_activities_addDownloadResources(batch)
    batch:addResource(getApp():getResourceManager():getResourceForMapObject(collection), false)
end

local function isOn()
    local now = QMGameStateController:getServerTime()
    return festival.start_time <= now and now < festival.end_time
end

local function isBunch() return festival.found >= festival.wanted end

--- The game reads some answers there.
local function answer(number) GlobalData:instance():setTempInt(number) end

--- Stories ask with their number, and are ready. The house asks without: 0 is closed, 1 open, and with 2 a present waits.
function more_activities_IsActivityStoryReady(story)
    if not story then answer(not isOn() and 0 or isBunch() and 2 or 1) end
end

function more_activities_IsActivityCollectMachineOpen() answer(isOn() and 1 or 0) end
function more_activities_AddActivityMaterials(_, _, count) festival.found = festival.found + count end

local function trade(cell)
    festival.found = festival.found - festival.wanted
    saveAction("tradeBalloons")
    giveRewards(festival.gives, cell)
end

function more_activities_OpenPanel()
    window.list { name = "festival", title = "festival_title", icon = "houses/activity_house.png",
        note = function() return window.text("festival_hint") end, rows = function()
            return { { icon = balloon, note = window.text("festival_found", festival.found, festival.wanted),
                caption = isBunch() and "activity_take", pressed = trade } }
        end }
end

-- The sample farm has no other events.

function more_activities_achievement_dispatch() return 1 end
function more_activities_isActivityActived() return false end
function more_activities_achievement_sprite() end
function chess_board_AddDice() end
