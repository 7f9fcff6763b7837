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

--- Who asks for a mission, by its first story. Those of the starry sky follow no first one. On the upper left corner, since the
--- rest has a text.
function icon_util_show_limit_task_banner(node, firstStory)
    show(node, "localItemResources/missions/" .. (firstStory > 0 and firstStory or "sky") .. ".png")
    local height, head = node:getContentSize().height, node:childByTag(tag)
    head:setScale(1.2 * head:getScale())
    head:setPosition(0.6 * height, height)
end

function icon_util_show_limit_task_npc(node)
    show(node, "localItemResources/59102.png")
end
