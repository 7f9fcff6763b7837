-- What windows of scripts are made of. `window.show` opens one over the farm, and a second one takes its place.

window = {}

local closeTag = 650000
local font = "HelveticaNeue-Bold"
local outline = Color3B(74, 44, 18) -- of light letters, as the game's own windows have it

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

--- A long text shrinks to fit.
local function writeOn(node, string, size, height)
    local room = node:getContentSize()
    local words = Label:create(string, font, size)
    words:enableStroke(outline, 0.06 * size)
    words:setScale(math.min(1, 0.9 * room.width / words:getContentSize().width))
    words:setPosition(room.width / 2, room.height * height)
    node:addChild(words, 1)
end

local function makeButton(frame, size, caption, pressed, x, y)
    local item = MenuItemSprite:create(window.sprite(frame), nil, nil, pressed)
    item:setPosition(x, y)
    writeOn(item, caption, size, 0.53)
    return item
end

--- A button in one of the window's cells.
function window.button(caption, pressed, x, y)
    return makeButton("button_green3.png", 21, caption, pressed, x, y)
end

--- A button of the window itself.
function window.mainButton(caption, pressed, x, y)
    return makeButton("button_green1.png", 25, caption, pressed, x, y)
end

--- The title stands on a ribbon over the upper edge.
function window.addTitle(frame, title)
    local size = frame:getContentSize()
    local ribbon = window.sprite(size.width > 500 and "window_ribbon.png" or "window_ribbon_small.png")
    ribbon:setPosition(size.width / 2, size.height - 2)
    writeOn(ribbon, window.text(title), 28, 0.56)
    frame:addChild(ribbon, 1)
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

--- Whether a window with this name is open.
function window.isOpen(name)
    return GameScene:hasInstance() and GameScene:sharedInstance():hasLayer(name)
end

--- Opens a window of this size. `fill(frame, menu, size)` gets what it shows. The game knows that it is open as a panel
--- with this name, or with `panel`.
function window.show(name, title, size, fill, panel)
    window.close()
    local frame = NineSliceSprite:createWithFrameName("window_board.png")
    frame:setContentSize(size)
    local menu = Menu:create()
    menu:setPosition(0, 0)
    frame:addChild(menu, 1)
    window.addTitle(frame, title)
    fill(frame, menu, size)
    local cross = MenuItemSprite:create(window.sprite("button_close2.png"), nil, nil, window.close)
    cross:setPosition(size.width - 20, size.height - 20)
    cross:setTag(closeTag)
    menu:addChild(cross)
    local room = Director:instance():getWindowSize()
    frame:setPosition(room.width / 2, room.height / 2 - 14) -- the ribbon rises over its upper edge
    local mask = MaskLayer:create()
    mask:addChild(frame)
    panelName = panel or name
    GameScene:sharedInstance():showPanel(mask, panelName)
end
