-- The list of tasks that the player works on. It is run to open it; a tap on a task tells all about that.

require("common/note")

local homeFarm = 1
local taskOrder = 15 ---< above the farm, as tasks open elsewhere
local width, rowHeight = 420, 52

local function open(story)
    local panel = CTaskDetailLayer:create()
    panel:setAnchorPoint(Point(0.5, 0.5))
    panel:setPosition(0, 0)
    panel:setupTask(story)
    panel:setShowInQueue(true)
    CControllerManager:instance():getNodeQueueManager():pushNodeToQueue(panel, taskOrder, 0, false, false)
end

local stories = Array:create()
CTaskService:instance():getCurrStoriesByScene(stories, homeFarm)
local count = stories:count()
if count == 0 then
    showPaper(paperLabel(getEngine():getLocalizationManager():getString("mission_panel_empty"), 22, width), 3)
    return
end

local list = Node:create()
list:setContentSize(Size(width, count * rowHeight))
local menu = Menu:create()
menu:setPosition(0, 0)
list:addChild(menu)
for i = 0, count - 1 do
    local story = tostring(stories:objectAtIndex(i):getValue())
    local title = CTaskService:instance():getStoryData(story):getTitle()
    local row = MenuItemLabel:create(paperLabel(title, 24), function()
        hidePaper()
        open(story)
    end)
    row:setPosition(width / 2, (count - i - 0.5) * rowHeight)
    menu:addChild(row)
end
showPaper(list, 20)
