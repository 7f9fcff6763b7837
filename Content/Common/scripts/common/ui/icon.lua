-- Icons in panels: each fills its node.

local tag = 7001

local function show(node, picture)
    local icon = Sprite:create(picture)
    if not icon then
        return
    end
    local room, size = node:getContentSize(), icon:getContentSize()
    icon:setScale(math.min(room.width / size.width, room.height / size.height))
    icon:setPosition(room.width / 2, room.height / 2)
    node:removeChildByTag(tag)
    node:addChild(icon, 1, tag)
end

function icon_util_show_item_icon(node, item)
    show(node, "localItemResources/" .. item .. ".png")
end

function icon_util_show_item_icon_by_path(node, path)
    show(node, path)
end

--- Missions with a time limit have one picture for all.
function icon_util_show_limit_task_icon(node)
    show(node, "localItemResources/59102.png")
end

--- On the upper left corner, since the rest has a text.
function icon_util_show_limit_task_banner(node)
    show(node, "localItemResources/59102.png")
    local height = node:getContentSize().height
    node:childByTag(tag):setPosition(0.6 * height, height)
end

function icon_util_show_limit_task_npc(node)
    show(node, "localItemResources/59102.png")
end
