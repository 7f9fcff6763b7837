-- The task button folds the column of running tasks at the left, and unfolds it. A new task unfolds it, too.

local hud = GameScene:sharedInstance():getHUDLayer2()
local column = hud and hud:getTaskTableLayer()
if column then
    column:setExpanded(not column:isExpanded())
end
