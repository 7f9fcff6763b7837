local remindAfter = 2 * 24 * 60 * 60
local reminderType = 25

--- The game pauses: the villagers may leave a reminder.
function npcSystem_scheduleNotification()
    local text = getEngine():getLocalizationManager():getString("npc_reminder")
    CNotificationCenter:scheduleNotificationOrEnqueue(remindAfter, text, reminderType)
end
