-- The window that the mailbox opens: what's on, how long it lasts, and the story of the week with its reward.

require("common/save")
require("common/window")

local rowHeight, firstRow = 74, 100
local ink = Color3B(90, 54, 22)
local text, sprite = window.text, window.sprite
local panelName = "CActivityPanel"

local function activities()
    return CControllerManager:instance():getActivityContext()
end

local function write(node, words, size, x, y)
    local label = Label:create(words, "", size)
    label:setColor(ink)
    label:setAnchorPoint(Point(0, 0.5))
    label:setPosition(x, y)
    node:addChild(label, 1)
end

local function timeLeft(activity)
    local digits = loadstring(activity:getActivityTimeStr())()
    local days, hours = digits.day1 * 10 + digits.day2, digits.hour1 * 10 + digits.hour2
    return string.format("%dd %02dh %d%dm", days, hours, digits.min1, digits.min2)
end

local function addRow(frame, menu, row, name, note, caption, pressed)
    local size = frame:getContentSize()
    local y = size.height - firstRow - row * rowHeight
    local cell = sprite("activity_row.png")
    cell:setPosition(size.width / 2, y)
    frame:addChild(cell)
    write(frame, name, 22, 70, y + 12)
    write(frame, note, 16, 70, y - 16)
    if caption then
        menu:addChild(window.button(text(caption), pressed, size.width - 130, y))
    end
end

local function takeReward(story)
    if story:isRewarded() then return end
    story:setRewarded(true)
    saveAction("weeklyStorySetStatus", { story_id = story:getStoryId(), type = "is_rewarded", value = 1 })
    CTaskService:instance():addTaskRewards(tonumber(story:getStoryId()))
end

local function addStory(frame, menu, row, story)
    local task = CTaskService:instance():getStoryData(story:getStoryId())
    local wanted = task:getSubTaskData(0)
    local note = string.format("%s %d/%d", wanted:getText(), story:getStoryData():getCollected(1), wanted:getTotal())
    if not story:isActivityFinished() then
        story:isFirstSeeNew()
        addRow(frame, menu, row, task:getTitle(), note, "activity_go", function()
            window.close()
            activities():goActivity(story)
        end)
    elseif story:isRewarded() then
        addRow(frame, menu, row, task:getTitle(), text("activity_done"))
    else
        story:isFirstSeeFinish()
        addRow(frame, menu, row, task:getTitle(), note, "activity_take", function()
            takeReward(story)
            showActivityLayer()
        end)
    end
end

function showActivityLayer()
    window.show("activity", "menu_item_activity", Size(640, 460), function(frame, menu)
        local row = 0
        for index = 0, activities():getAvailableActivityCount(kTagActivityWeekly, true) - 1 do
            addStory(frame, menu, row, activities():getAvailableActivity(index, kTagActivityWeekly))
            row = row + 1
        end
        for index = 0, activities():getAvailableActivityCount(kTagActivityGame, true) - 1 do
            local activity = activities():getAvailableActivity(index, kTagActivityGame)
            addRow(frame, menu, row, activity:getName(), timeLeft(activity), "activity_go", function()
                window.close()
                activities():goActivity(activity)
            end)
            row = row + 1
        end
    end, panelName)
end

--- The window shows the reward's button.
function claimWeeklyReward() showActivityLayer() end

function refreshActivityLayer()
    if window.isOpen(panelName) then showActivityLayer() end
end
