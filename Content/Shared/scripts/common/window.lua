-- What windows of scripts are made of. `window.show` opens one over the farm, and a second one takes its place.

window = {}

local closeTag = 650000

function window.text(key)
    return getEngine():getLocalizationManager():getString(key)
end

function window.sprite(frame)
    return getEngine():getTextureManager():spriteWithFrameNameSafe(frame)
end

function window.label(string, size, x, y)
    local node = Label:create(string, "", size)
    node:setColor(Color3B(153, 51, 0))
    node:setPosition(x, y)
    return node
end

function window.button(caption, pressed, x, y)
    local item = MenuItemSprite:create(window.sprite("button_green3.png"), nil, nil, pressed)
    item:setPosition(x, y)
    local size = item:getContentSize()
    local words = window.label(caption, 20, size.width / 2, size.height / 2)
    words:setColor(Color3B(255, 255, 255))
    item:addChild(words, 1)
    return item
end

--- The icon of an item, fitted into a place of a window.
function window.icon(id, height, x, y)
    local icon = Sprite:create("localItemResources/" .. id .. ".png")
    icon:setScale(height / icon:getContentSize().height)
    icon:setPosition(x, y)
    return icon
end

local panelName

--- A place in the window with an item's name and icon. Gives both nodes.
function window.slot(frame, picture, id, x, y)
    local slot = window.sprite(picture)
    local size = slot:getContentSize()
    slot:setPosition(x, y)
    frame:addChild(slot)
    slot:addChild(window.label(GlobalData:instance():getStoreData(id):getName(), 18, size.width / 2, size.height - 20))
    local icon = window.icon(id, 70, size.width / 2, size.height / 2 + 10)
    slot:addChild(icon)
    return slot, icon
end

function window.close()
    if panelName then GameScene:sharedInstance():closePanel(panelName) end
    panelName = nil
end

--- Opens a window with the frame `name`_window.png of the sheet `name`.plist. `fill(frame, menu, size)` gets what it shows.
--- The game knows that it is open as a panel with this name, or with `panel`.
function window.show(name, title, fill, panel)
    window.close()
    getEngine():getTextureManager():loadTextureSheet(name .. ".plist")
    local frame = window.sprite(name .. "_window.png")
    local size = frame:getContentSize()
    local menu = Menu:create()
    menu:setPosition(0, 0)
    frame:addChild(menu, 1)
    frame:addChild(window.label(window.text(title), 32, size.width / 2, size.height - 48))
    fill(frame, menu, size)
    local cross = MenuItemSprite:create(window.sprite(name .. "_close.png"), nil, nil, window.close)
    cross:setPosition(size.width - 20, size.height - 20)
    cross:setTag(closeTag)
    menu:addChild(cross)
    local room = Director:instance():getWindowSize()
    frame:setPosition(room.width / 2, room.height / 2)
    local mask = MaskLayer:create()
    mask:addChild(frame)
    panelName = panel or name
    GameScene:sharedInstance():showPanel(mask, panelName)
end
