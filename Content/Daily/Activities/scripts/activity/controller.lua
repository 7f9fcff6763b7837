-- The window that the mailbox opens: what's on, how long it lasts, and the story of the week with its reward.

require("common/save")
require("common/window")

local panelName = "CActivityPanel"

local function activities()
    return CControllerManager:instance():getActivityContext()
end

local function timeLeft(activity)
    local digits = loadstring(activity:getActivityTimeStr())()
    local days, hours = digits.day1 * 10 + digits.day2, digits.hour1 * 10 + digits.hour2
    return string.format("%dd %02dh %d%dm", days, hours, digits.min1, digits.min2)
end

local function go(activity)
    window.close()
    activities():goActivity(activity)
end

local function takeReward(story)
    if story:isRewarded() then return end
    story:setRewarded(true)
    saveAction("weeklyStorySetStatus", { story_id = story:getStoryId(), type = "is_rewarded", value = 1 })
    CTaskService:instance():addTaskRewards(tonumber(story:getStoryId()))
end

local function storyRow(story)
    local task = CTaskService:instance():getStoryData(story:getStoryId())
    local wanted = task:getSubTaskData(0)
    local row = { icon = "event_week.png", name = task:getTitle() }
    if story:isRewarded() then
        row.note = window.text("activity_done")
        return row
    end
    row.note = string.format("%s %d/%d", wanted:getText(), story:getStoryData():getCollected(1), wanted:getTotal())
    if story:isActivityFinished() then
        story:isFirstSeeFinish()
        row.caption, row.pressed = "activity_take", function() takeReward(story) end
    else
        story:isFirstSeeNew()
        row.caption, row.pressed = "activity_go", function() go(story) end
    end
    return row
end

local function activityRow(activity)
    local icon = activity:getIconName()
    return { icon = icon ~= "" and icon, name = activity:getName(), note = timeLeft(activity),
        caption = activity:isValid() and "activity_go", pressed = function() go(activity) end }
end

local function addRows(list, kind, makeRow)
    for index = 0, activities():getAvailableActivityCount(kind, true) - 1 do
        table.insert(list, makeRow(activities():getAvailableActivity(index, kind)))
    end
end

local function rows()
    local list = {}
    addRows(list, kTagActivityWeekly, storyRow)
    addRows(list, kTagActivityGame, activityRow)
    return list
end

local function showFreeBonuses()
    window.close()
    GameScene:sharedInstance():showBonusIntroductionLayer()
end

function showActivityLayer()
    window.list { name = "activity", title = "menu_item_activity", panel = panelName, rows = rows, empty = "activity_none",
        icon = "event_week.png",
        buttons = function() return { { "menu_item_freebonus", showFreeBonuses } } end }
end

--- The window shows the reward's button.
function claimWeeklyReward() showActivityLayer() end

function refreshActivityLayer()
    if window.isOpen(panelName) then showActivityLayer() end
end
