--- Days, hours, minutes and seconds.
function SecondsToDHMS(arguments)
    local seconds = math.floor(arguments[1])
    return math.floor(seconds / 86400), math.floor(seconds / 3600) % 24, math.floor(seconds / 60) % 60, seconds % 60
end

--- The badge with a player's level: {lv = "7", parent = node}.
function LvInfoWithParam(parameters)
    local parent = parameters:objectForKey("parent")
    local size = parent:getContentSize()
    local label = Label:create(parameters:objectForKey("lv"):text(), "", 18)
    label:enableStroke(Color3B(90, 54, 22), 2)
    label:setPosition(size.width / 2, size.height / 2)
    local star = Sprite:create("images/level_star.png")
    star:setScale(1.3 * size.width / star:getContentSize().width)
    star:setPosition(size.width / 2, size.height / 2)
    parent:removeAllChildren()
    parent:addChild(star)
    parent:addChild(label)
end

--- Materials go back to the gift box.
function FlyToGiftBox(item, count, x, y, size, delay)
    local scene = Director:instance():getRunningScene()
    local icon = scene and Sprite:create("localItemResources/" .. item .. ".png")
    if not icon then
        return
    end
    icon:setPosition(x, y)
    icon:setScale(size / icon:getContentSize().width)
    icon:setVisible(false)
    icon:runAction(Sequence:create({ Delay:create(delay), Show:create(), MoveTo:create(0.6, Point(x, y + 160)),
        RemoveSelf:create() }))
    scene:addChild(icon, 1000)
end
