-- What windows of scripts are made of. `window.show` opens one over the farm, and a second one takes its place. `window.list`
-- opens one with rows, which is all that most features need.

require("common/barn")

window = {}

local closeTag = 650000 -- the buttons of a list's rows follow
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

--- It says a "name", which a hint looks like, unless told that it is a "number", "price" or "warning".
function window.label(string, size, x, y, what)
    local node = Label:create(string, "", size)
    node:setColor(letters[what or "name"])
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

--- A button in one of the window's cells. A grey one only tells what is missing.
function window.button(caption, pressed, x, y, isGrey)
    return makeButton(isGrey and "button_gray2.png" or "button_green3.png", 21, caption, pressed, x, y)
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

--- The button in the upper corner that closes a window.
function window.cross(frame, pressed)
    local size, cross = frame:getContentSize(), MenuItemSprite:create(window.sprite("button_close2.png"), nil, nil, pressed)
    cross:setPosition(size.width - 20, size.height - 20)
    return cross
end

--- The icon of an item, fitted into a place of a window.
function window.icon(id, height, x, y)
    local icon = Sprite:create("localItemResources/" .. id .. ".png")
    icon:setScale(height / icon:getContentSize().height)
    icon:setPosition(x, y)
    return icon
end

local panelName, openMenu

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

--- Where the open list has the button of a row, or with 0 its cross, for whoever points at it.
function window.placeOfButton(row) return openMenu:childByTag(closeTag + row):convertToWorldSpaceAR(Point(0, 0)) end

--- Whether a window with this name is open.
function window.isOpen(name)
    return GameScene:hasInstance() and GameScene:sharedInstance():hasLayer(name)
end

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

--- Opens a window of this size. `fill(frame, menu, size)` gets what it shows. The game knows that it is open as a panel
--- with this name, or with `panel`.
function window.show(name, title, size, fill, panel)
    window.close()
    local frame = window.board(size)
    local menu = Menu:create()
    menu:setPosition(0, 0)
    frame:addChild(menu, 1)
    window.addTitle(frame, title)
    fill(frame, menu, size)
    local cross = window.cross(frame, window.close)
    cross:setTag(closeTag)
    menu:addChild(cross)
    local room = Director:instance():getWindowSize()
    frame:setPosition(room.width / 2, room.height / 2 - 14) -- the ribbon rises over its upper edge
    local mask = MaskLayer:create()
    mask:addChild(frame)
    panelName, openMenu = panel or name, menu
    GameScene:sharedInstance():showPanel(mask, panelName)
end

-- Lists

local rowHeight, firstRow, footer = 101, 104, 82
local textPlace, goodsPlace = 124, 356 -- behind an icon
local pressedAt = 0

function window.clock(seconds)
    return string.format("%d:%02d", math.floor(seconds / 60), math.floor(seconds % 60))
end

local function write(node, words, size, x, y)
    local label = window.label(words, size, x, y)
    label:setAnchorPoint(Point(0, 0.5))
    node:addChild(label, 1)
    return label
end

--- What something takes, and how much of each the barn has.
local function addGoods(cell, goods, x, y)
    local ids = {}
    for id in pairs(goods) do table.insert(ids, tonumber(id)) end
    table.sort(ids)
    for place, id in ipairs(ids) do
        local needed, inBarn, at = goods[id] or goods[tostring(id)], countInBarn(id), x + (place - 1) * 90
        cell:addChild(window.icon(id, 54, at, y + 12))
        cell:addChild(window.label(inBarn .. "/" .. needed, 18, at, y - 30, inBarn < needed and "warning" or "number"))
    end
end

local function timeLeft(ends)
    return math.max(0, ends - QMGameStateController:getServerTime())
end

--- Keeps the time up to date, and shows the list anew when it is over.
local function countDown(words, list, ends)
    words:runAction(RepeatForever:create(Sequence:create({ Delay:create(1), CallFunction:create(function()
        if timeLeft(ends) > 0 then words:setString(window.clock(timeLeft(ends))) else window.list(list) end
    end) })))
end

--- What a button leads to may change the rows. Then another stands below the finger, where a double tap would reach it.
local function press(list, pressed, cell)
    local now = QMGameStateController:getServerTime()
    if math.abs(now - pressedAt) < 0.6 then return end
    pressedAt = now
    pressed(cell)
    if window.isOpen(list.panel or list.name) then window.list(list) end
end

local function addRow(frame, menu, list, place, row)
    local cell = window.sprite("window_row.png")
    local width, middle = frame:getContentSize().width, cell:getContentSize().height / 2
    local y = frame:getContentSize().height - firstRow - (place - 1) * rowHeight
    cell:setPosition(width / 2, y)
    frame:addChild(cell)
    local isItem = type(row.icon) == "number"
    if row.icon then
        local icon = isItem and window.icon(row.icon, 68, 62, middle) or window.sprite(row.icon)
        icon:setPosition(62, middle)
        icon:setScale(68 / icon:getContentSize().height)
        cell:addChild(icon)
    end
    local name = row.name or isItem and GlobalData:instance():getStoreData(row.icon):getName()
    local x, note = row.icon and textPlace or 290, row.ends and window.clock(timeLeft(row.ends)) or row.note
    if name then write(cell, name, 22, x, middle + (note and 15 or 0)) end
    if note then
        local words = write(cell, note, name and 18 or 20, x, middle - (name and 15 or 0))
        if row.ends then countDown(words, list, row.ends) end
    end
    if row.goods then addGoods(cell, row.goods, row.icon and goodsPlace or 55, middle) end
    if row.caption then
        local button = window.button(window.text(row.caption), function() press(list, row.pressed, cell) end, width - 125, y,
            row.isGrey)
        button:setTag(closeTag + place)
        menu:addChild(button)
    end
end

--- Opens a window with rows, one below the other, and shows it anew after each tap on a button:
--- { name, title, panel, rows = function, empty = text, note = text at the bottom, buttons = {{ caption, pressed }} there }.
--- A row may have: icon (an item or a frame), name (an item's own, unless told), note or the time when it `ends`, goods that it
--- takes as {item: count}, and a button with its caption that calls pressed(cell), which `isGrey` while it could only
--- tell what is missing.
function window.list(list)
    local rows, buttons = list.rows(), list.buttons and list.buttons() or {}
    local hasFooter = list.note or #buttons > 0
    local height = firstRow + math.max(1, #rows) * rowHeight + (hasFooter and footer - 6 or -16)
    window.show(list.name, list.title, Size(760, height), function(frame, menu, size)
        for place, row in ipairs(rows) do addRow(frame, menu, list, place, row) end
        if #rows == 0 and list.empty then
            frame:addChild(window.label(window.text(list.empty), 24, size.width / 2, size.height / 2))
        end
        if list.note then write(frame, list.note(), 22, 50, footer) end
        for place, button in ipairs(buttons) do
            menu:addChild(window.mainButton(window.text(button[1]), button[2], size.width - 125 - (#buttons - place) * 190,
                footer))
        end
    end, list.panel)
end
