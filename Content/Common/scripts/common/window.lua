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

--- A hint, unless it is told that this says a "name", "number", "price" or "warning": those are bold.
function window.label(string, size, x, y, what)
    local node = Label:create(string, what and font or "", size)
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
    return makeButton(isGrey and "button_gray2.png" or "button_green3.png", 23, caption, pressed, x, y)
end

--- A button of the window itself.
function window.mainButton(caption, pressed, x, y, isGrey)
    return makeButton(isGrey and "button_gray1.png" or "button_green1.png", 27, caption, pressed, x, y)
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
    icon:setPosition(x or 0, y or 0)
    return icon
end

local panelName, openMenu

--- A place in the window with an item's name and icon. Gives both nodes.
function window.slot(frame, picture, id, x, y)
    local slot = window.sprite(picture)
    local size = slot:getContentSize()
    slot:setPosition(x, y)
    frame:addChild(slot)
    slot:addChild(window.label(GlobalData:instance():getStoreData(id):getName(), 18, size.width / 2, size.height - 20, "name"))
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

--- How rows look, by how many there are: the fewer, the larger. A single one shows a picture of what it speaks of.
local rowLooks = {
    { height = 196, picture = 168, name = 30, note = 25 },
    { height = 116, picture = 92, name = 25, note = 21 },
    { height = 96, picture = 76, name = 23, note = 20 }
}
local overRows, betweenRows, belowRows, footer = 56, 8, 37, 120
local rowWidth, goodsPlace, textBehindGoods = 680, 376, 250
local pressedAt = 0

function window.clock(seconds)
    return string.format("%d:%02d", math.floor(seconds / 60), math.floor(seconds % 60))
end

--- A text that begins here, and shrinks to its room.
local function write(node, words, size, x, y, room, what)
    local label = window.label(words, size, x, y, what)
    label:setAnchorPoint(Point(0, 0.5))
    label:setScale(math.min(1, room / label:getContentSize().width))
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
        cell:addChild(window.icon(id, 58, at, y + 14))
        cell:addChild(window.label(inBarn .. "/" .. needed, 21, at, y - 31, inBarn < needed and "warning" or "number"))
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
    if list.name and window.isOpen(list.panel or list.name) then window.list(list) end
end

local function pictureOf(icon, height)
    if type(icon) == "number" then return window.icon(icon, height) end
    local picture = window.sprite(icon)
    picture:setScale(height / picture:getContentSize().height)
    return picture
end

--- The picture of a row lies on a card of its own.
local function addPicture(cell, icon, side, middle)
    local card = NineSliceSprite:createWithFrameName("allpanel25.png")
    card:setContentSize(Size(side, side))
    card:setPosition(14 + side / 2, middle)
    cell:addChild(card)
    local picture = pictureOf(icon, 0.82 * side)
    picture:setScale(math.min(picture:getScale(), 0.86 * side / picture:getContentSize().width))
    picture:setPosition(side / 2, side / 2)
    card:addChild(picture)
end

--- What a row brings: { icon, count }.
local function addGain(cell, gain, middle)
    local icon = pictureOf(gain[1], 56)
    icon:setPosition(rowWidth - 150, middle)
    cell:addChild(icon)
    cell:addChild(window.label("x" .. gain[2], 24, rowWidth - 75, middle, "number"))
end

local function addRow(frame, menu, list, look, row, y)
    local cell = NineSliceSprite:createWithFrameName("window_row.png")
    cell:setContentSize(Size(rowWidth, look.height))
    cell:setPosition(frame:getContentSize().width / 2, y)
    frame:addChild(cell)
    local caption = row.price or row.caption and window.text(row.caption)
    local isLarge, isItem, middle = look == rowLooks[1], type(row.icon) == "number", look.height / 2
    local x, ends = textBehindGoods, caption and rowWidth - (isLarge and 210 or 165) or rowWidth - 20
    if row.icon then
        addPicture(cell, row.icon, look.picture, middle)
        x = look.picture + 34
    end
    if row.gain then
        addGain(cell, row.gain, middle)
        ends = rowWidth - 190
    end
    if row.goods and row.icon and isLarge then
        addGoods(cell, row.goods, x + 30, middle - 40)
        middle = middle + 46
    elseif row.goods then
        addGoods(cell, row.goods, row.icon and goodsPlace or 55, middle)
        if row.icon then ends = goodsPlace - 40 end
    end
    local name = row.name or isItem and GlobalData:instance():getStoreData(row.icon):getName()
    local note = row.ends and window.clock(timeLeft(row.ends)) or row.note
    if name then write(cell, name, look.name, x, middle + (note and 0.6 * look.name or 0), ends - x, "name") end
    if note then
        local words = write(cell, note, look.note, x, middle - (name and 0.8 * look.note or 0), ends - x)
        if row.ends then countDown(words, list, row.ends) end
    end
    if caption then
        local makeIt = isLarge and window.mainButton or window.button
        local button = makeIt(caption, function() press(list, row.pressed, cell) end,
            (frame:getContentSize().width + rowWidth) / 2 - (isLarge and 108 or 85), y, row.isGrey)
        menu:addChild(button)
        return button
    end
end

local function lookOf(rows) return rowLooks[#rows < 2 and 1 or #rows < 4 and 2 or 3] end
local function heightOf(rows) return math.max(1, #rows) * (lookOf(rows).height + betweenRows) - betweenRows end

local function addRows(frame, menu, list, rows, top)
    local look = lookOf(rows)
    for place, row in ipairs(rows) do
        local button = addRow(frame, menu, list, look, row, top - (place - 1) * (look.height + betweenRows) - look.height / 2)
        if button then button:setTag(closeTag + place) end
    end
end

--- Rows as those of a list, for a paper of their own.
function window.rows(rows)
    local node, menu, height = Node:create(), Menu:create(), heightOf(rows)
    node:setContentSize(Size(rowWidth, height))
    menu:setPosition(0, 0)
    node:addChild(menu, 1)
    addRows(node, menu, {}, rows, height)
    return node
end

--- What could be here, and how it comes.
local function showEmpty(frame, list, y)
    local x, picture = frame:getContentSize().width / 2, pictureOf(list.icon, 120)
    picture:setPosition(x, y + 26)
    frame:addChild(picture)
    frame:addChild(window.label(window.text(list.empty), 25, x, y - 66))
end

--- A note alone, or buttons alone, stand in the middle.
local function addFooter(frame, menu, note, buttons)
    local width, y, step = frame:getContentSize().width, 72, 190
    local first = (width - (#buttons - 1) * step) / 2
    if note and #buttons > 0 then
        first = width - 125 - (#buttons - 1) * step
        write(frame, note, 24, 50, y, first - 150)
    elseif note then
        frame:addChild(window.label(note, 24, width / 2, y))
    end
    for place, button in ipairs(buttons) do
        menu:addChild(window.mainButton(window.text(button[1]), button[2], first + (place - 1) * step, y))
    end
end

--- Opens a window with rows, one below the other, and shows it anew after each tap on a button:
--- { name, title, panel, rows = function, note = text at the bottom, buttons = {{ caption, pressed }} there }. Where it can
--- have no rows, `empty` is what it says then, and `icon` (an item or a frame) what it shows.
--- A row may have: icon (an item or a frame), name (an item's own, unless told), note or the time when it `ends`, goods that
--- it takes as {item: count}, the `gain` that it brings as { icon, count }, and a button with its caption (or a `price`, which
--- is no key) that calls pressed(cell), and `isGrey` while it could only tell what is missing.
function window.list(list)
    local rows, buttons, note = list.rows(), list.buttons and list.buttons() or {}, list.note and list.note()
    local height = overRows + heightOf(rows) + ((note or #buttons > 0) and footer or belowRows)
    window.show(list.name, list.title, Size(rowWidth + 80, height), function(frame, menu, size)
        addRows(frame, menu, list, rows, size.height - overRows)
        if #rows == 0 and list.empty then showEmpty(frame, list, size.height - overRows - heightOf(rows) / 2) end
        addFooter(frame, menu, note, buttons)
    end, list.panel)
end
