-- The farms that take part in the contest can be looked at.

require("common/window")
require("market/controller")

local entries = {}
local chosen -- the one that the player looks at

--- The server's data: {"entries": [{"snsid", "name", "charm"}]}.
function parseDataLua_farm_contest(text) entries = cjson.decode(text).entries end

--- The menu asks whether it offers the contest. The way back from a farm ends at home, so it begins there, too.
function isFBCEnabled()
    return CControllerManager:instance():getSceneManager():getCurrentScene() == SceneTypeDefault
end

local function visit(entry)
    window.close()
    chosen = entry
    CControllerManager:instance():getNeighborController():setPrevSceneBeforeVisitNeighbor(SceneTypeDefault)
    getApp():startFCVisitLoad(entry.snsid, -1, false)
end

--- The most charming farm is the first. The player's own is among them when he always takes part.
local function participants()
    local farms, session = { unpack(entries) }, GlobalData:instance()
    if session:getConfigData():getAlwaysAutoParticipateFarmCom() then
        local player = session:getPlayerData()
        table.insert(farms, { name = player:getName(), charm = player:getCharmPoint() })
        table.sort(farms, function(one, other) return one.charm > other.charm end)
    end
    return farms
end

function openFarmContest()
    window.list { name = "farm_contest", title = "beauty_contest_tutorial_title", empty = "contest_empty", icon = "contest_farm.png", rows = function()
        local rows = {}
        for place, entry in ipairs(participants()) do
            local medal = place <= 3 and place or 0 -- gold, silver and bronze
            table.insert(rows, { icon = "contest_farm" .. medal .. ".png", name = entry.name,
                note = window.text("contest_charm", entry.charm), caption = entry.snsid and "contest_visit",
                pressed = function() visit(entry) end })
        end
        return rows
    end }
end

--- The data of the chosen farm has come.
function parseFCVisitData()
    GlobalData:instance().s_isFCVisit = true
    enterStrangersFarm { name = chosen.name, message = window.text("contest_charm", chosen.charm) }
end

--- It is on the screen.
function fcVisitLoadingFinished() end

function getFCLabStatusData() return false, "" end
function getFCLabBarnLevel() return 0 end
