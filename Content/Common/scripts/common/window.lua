-- What windows of scripts are made of. `window.show` opens one over the farm, and a second one takes its place. `window.list`
-- of list.lua opens one with rows, which is all that most features need, and `window.cards` of cards.lua one with cards.

window = {}

window.closeTag = 650000 -- of the cross; the buttons of a list's rows follow
local font = "HelveticaNeue-Bold"
local outline = Color3B(74, 44, 18) -- of light letters, as the game's own windows have it

--- Letters have a colour by what they say, as in the game's own windows. Those of titles and buttons are white.
local letters = { name = Color3B(153, 51, 0), number = Color3B(0, 102, 0), price = Color3B(255, 102, 0), warning = Color3B(200, 40, 20) }

--- A text in the player's language. Further values take the place of "__val0", "__val1" and so on.
function window.text(key, ...)
    local text = getEngine():getLocalizationManager():getString(key)
    for place, value in ipairs { ... } do
        text = text:gsub("__val" .. place - 1, function() return value end) -- a value may have a "%" in it
    end
    return text
end

function window.sprite(frame)
    return getEngine():getTextureManager():spriteWithFrameNameSafe(frame)
end

--- A hint, unless it is told that this says a "name", "number", "price" or "warning": those are bold.
function window.label(string, size, x, y, what)
    local node = Label:create(string, what and font or "", size)
    node:setColor(letters[what or "name"])
    node:setPosition(x, y)
    return node
end

--- How wide a bold text is.
function window.widthOf(words, size) return words and Label:create(words, font, size):getContentSize().width or 0 end

--- A long text shrinks to its room.
function window.fit(label, room)
    label:setScale(math.min(1, room / label:getContentSize().width))
    return label
end

--- What stands on a button or a ribbon.
local function writeOn(node, string, size, height)
    local room = node:getContentSize()
    local words = Label:create(string, font, size)
    words:enableStroke(outline, 0.06 * size)
    window.fit(words, 0.86 * room.width):setPosition(room.width / 2, room.height * height)
    node:addChild(words, 1)
end

local function makeButton(frame, size, caption, pressed, x, y)
    local item = MenuItemSprite:create(window.sprite(frame), nil, nil, pressed)
    item:setPosition(x, y)
    writeOn(item, caption, size, 0.53)
    return item
end

--- A button in one of the window's cells. A grey one only tells what is missing.
function window.button(caption, pressed, x, y, isGrey)
    return makeButton(isGrey and "button_gray2.png" or "button_green3.png", 23, caption, pressed, x, y)
end

--- A button of the window itself.
function window.mainButton(caption, pressed, x, y, isGrey)
    return makeButton(isGrey and "button_gray1.png" or "button_green1.png", 27, caption, pressed, x, y)
end

--- The title stands on a ribbon over the upper edge.
function window.addTitle(frame, title)
    local size, words = frame:getContentSize(), window.text(title)
    local isSmall = size.width < 680 and window.widthOf(words, 28) < 210
    local ribbon = window.sprite(isSmall and "window_ribbon_small.png" or "window_ribbon.png")
    ribbon:setPosition(size.width / 2, size.height - 2)
    writeOn(ribbon, words, 28, 0.56)
    frame:addChild(ribbon, 1)
end

--- The button in the upper corner that closes a window.
function window.cross(frame, pressed)
    local size, cross = frame:getContentSize(), MenuItemSprite:create(window.sprite("button_close2.png"), nil, nil, pressed)
    cross:setPosition(size.width - 20, size.height - 20)
    return cross
end

--- A frame, stretched to this size.
function window.stretch(frame, width, height, x, y)
    local piece = NineSliceSprite:createWithFrameName(frame)
    piece:setContentSize(Size(width, height))
    piece:setPosition(x, y)
    return piece
end

--- The picture of an item, a frame or a file, fitted into a square.
function window.icon(icon, side, x, y)
    local file = tonumber(icon) and "localItemResources/" .. icon .. ".png" or icon:find("/") and icon
    local picture = file and Sprite:create(file) or window.sprite(icon)
    local size = picture:getContentSize()
    picture:setScale(side / math.max(size.width, size.height))
    picture:setPosition(x or 0, y or 0)
    return picture
end

local panelName, openMenu, openWidth

--- What an item is called.
function window.nameOf(id) return GlobalData:instance():getStoreData(id):getName() end

--- A free place shows faintly what belongs there.
function window.showFree(slot, id)
    local size = slot:getContentSize()
    local icon = window.icon(id, 0.45 * size.height, size.width / 2, size.height / 2)
    icon:setOpacity(70)
    slot:addChild(icon)
end

function window.close()
    if panelName then GameScene:sharedInstance():closePanel(panelName) end
    panelName = nil
end

--- Where the open list has the button of a row, if that has one, or with 0 its cross, for whoever points at it.
function window.placeOfButton(row)
    local button = openMenu:childByTag(window.closeTag + row)
    return button and button:convertToWorldSpaceAR(Point(0, 0))
end

--- Whether a window with this name is open.
function window.isOpen(name)
    return GameScene:hasInstance() and GameScene:sharedInstance():hasLayer(name)
end

--- How wide the window is that the next one takes the place of, or 0.
function window.widthBefore() return panelName and window.isOpen(panelName) and openWidth or 0 end

--- The frame of a window with its paper, and at the foot of that the meadow that the game's own windows have.
function window.board(size)
    local frame = NineSliceSprite:createWithFrameName("window_board.png")
    frame:setContentSize(size)
    local rim, foot, width = 18, 25, size.width - 36
    local left, ground, right = window.sprite("meadow_left.png"), window.sprite("meadow_ground.png"), window.sprite("meadow_right.png")
    local side = left:getContentSize()
    local scale = math.min(1.2, width / side.width / 2.1, (size.height - 2 * rim) / side.height / 3.3)
    for _, part in ipairs { left, ground, right } do
        part:setScale(scale)
        part:setAnchorPoint(Point(0, 0))
        part:setPosition(rim, foot)
        frame:addChild(part)
    end
    ground:setPositionX(rim + side.width * scale)
    ground:setScaleX((width - 2 * side.width * scale) / ground:getContentSize().width)
    right:setPositionX(rim + width - side.width * scale)
    return frame
end

window.ribbonRises = 29 -- over the upper edge

-- How far the head rises at least, how large it is at most, and how much of it stands before the window's corner.
local headRises, mostOfHead, headBefore = 76, 144, 50

--- Whose window this is. Gives how far the picture rises over the upper edge.
local function addHead(frame, icon, room)
    local size = frame:getContentSize()
    local side = math.min(mostOfHead, room - size.height + headBefore)
    frame:addChild(window.icon(icon, side, 52, size.height - headBefore + side / 2), 2)
    return side - headBefore
end

--- How high a window can be, with or without a head.
function window.room(icon)
    return Director:instance():getWindowSize().height - 8 - (icon and headRises or window.ribbonRises)
end

window.isSpokenBelow = false -- then windows stand high, and leave room for what a guide says

--- Opens a window of this size. `fill(frame, menu, size)` gets what it shows. The game knows that it is open as a panel with this
--- name, or with `panel`. The picture of whose window it is (an item, a frame or a file) stands at its head.
function window.show(name, title, size, fill, panel, icon)
    window.close()
    local frame = window.board(size)
    local menu = Menu:create()
    menu:setPosition(0, 0)
    frame:addChild(menu, 1)
    window.addTitle(frame, title)
    fill(frame, menu, size)
    local cross = window.cross(frame, window.close)
    cross:setTag(window.closeTag)
    menu:addChild(cross)
    local room = Director:instance():getWindowSize()
    local rises = icon and addHead(frame, icon, room.height - 8) or window.ribbonRises
    frame:setPosition(room.width / 2, window.isSpokenBelow and room.height - rises - size.height / 2 or (room.height - rises) / 2)
    local mask = MaskLayer:create()
    mask:addChild(frame)
    panelName, openMenu, openWidth = panel or name, menu, size.width
    GameScene:sharedInstance():showPanel(mask, panelName)
end

require("common/cards")
