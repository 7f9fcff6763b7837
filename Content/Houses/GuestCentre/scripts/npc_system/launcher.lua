require("common/note")
require("helicopter/controller")

local remindAfter = 2 * 24 * 60 * 60
local reminderType = 25

--- The game pauses: the villagers may leave a reminder, and the helicopter, which the game doesn't ask.
function npcSystem_scheduleNotification()
    local text = getEngine():getLocalizationManager():getString("npc_reminder")
    CNotificationCenter:scheduleNotificationOrEnqueue(remindAfter, text, reminderType)
    remindOfHelicopter()
end

-- The sample's guests aren't counted by what they spend, nor do they come for an event.

function getNpcHighestRevenue() return 0 end
function getNpcHighestScore() return 0 end
function g_getNpcLevelStarIdx2Int() return 0, 0 end
function getCurrentTimeLimitedId() return 0 end

--- Their house has a new level; that of an event tells the one before.
function onNpcSystemLevelUp(level, limited)
    local centre = (limited and CNpcLimitedLevelUpController or CNpcLevelUpController):sharedInstance()
    centre:setCurrentLevel(limited and level + 1 or level)
    centre:getLevelupContext():updateAreaBase()
end

--- A tap on the bar with the charm of the paths.
function showNpcLspRewardLayer()
    local text = getEngine():getLocalizationManager():getString("landscape_points")
    local charm = RoadController:sharedInstance():getlandscapeValue()
    showNote((text:gsub("%%@", charm)))
end
