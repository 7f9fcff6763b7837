-- The window of the airship's station: what flies, and what could.

require("common/window")
require("transfer/controller")

local text = window.text
local places = 4

--- The goods that the barn has most of.
local function findCargo()
    local barn, cargo = CControllerManager:instance():getBarnController():getProductDict():allKeys(), {}
    for place = 0, barn:count() - 1 do
        local id = tonumber(barn:objectAtIndex(place):text())
        if countInBarn(id) >= airshipSetting.load then table.insert(cargo, id) end
    end
    table.sort(cargo, function(one, other)
        local first, second = countInBarn(one), countInBarn(other)
        return first > second or first == second and one < other
    end)
    return cargo
end

local function rows()
    local rows = {}
    for _, ship in pairs(airships) do
        local isThere = ship.done <= QMGameStateController:getServerTime()
        table.insert(rows, { icon = ship.item, ends = not isThere and ship.done,
            note = isThere and text("sf_airship_pannel_collect", text("farm" .. ship.scene .. "_name")) })
    end
    for _, item in ipairs(findFreeAirship() and findCargo() or {}) do
        if #rows == places then break end
        table.insert(rows, { icon = item, goods = { [item] = airshipSetting.load }, caption = "airship_send",
            note = text("airship_load", airshipSetting.arrives), pressed = function() sendAirship(item) end })
    end
    return rows
end

local function grow()
    window.close()
    AirShipTrigger:sharedInstance():tryLevelup()
end

function g_AirshipOnLevelup(level) setFeatureLevel("airship", level) end

function launch_transfer()
    window.list { name = "transfer", title = "air_transport_name", rows = rows, empty = "airship_no_cargo", icon = "airship.png",
        buttons = function() return { { "airship_grow", grow } } end }
end
