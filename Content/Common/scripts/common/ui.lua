require("common/note")

--- The player has chosen another look for a building.
function ui_tryChangeBuildingSkin(building)
    building:loadBuildingSkin()
end

--- Shows lines of text or icons, one below the other, above the place that was tapped.
function showTapTipsWithNodeArray(lines, x, y, _, seconds)
    local width, height = 0, 0
    for i = 0, lines:count() - 1 do
        local size = lines:objectAtIndex(i):getContentSize()
        width, height = math.max(width, size.width), height + size.height
    end
    local list = Node:create()
    list:setContentSize(Size(width, height))
    for i = 0, lines:count() - 1 do
        local line = lines:objectAtIndex(i)
        height = height - line:getContentSize().height
        line:setAnchorPoint(Point(0, 0))
        line:setPosition(0, height)
        list:addChild(line)
    end
    showBubble(list, seconds, x, y)
end
