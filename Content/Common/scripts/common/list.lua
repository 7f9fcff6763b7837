-- Windows with rows, one below the other, and rows for a paper of their own. They are as wide as the rows need, and the fewer
-- these are, the larger is each.

require("common/barn")

local margin, betweenRows, overRows, belowRows = 40, 8, 58, 40
local highestRow, lowestRow, padding, cardWidth, gainWidth = 132, 80, 14, 84, 120
local pressedAt = 0
window.footer = 112 -- its height

function window.clock(seconds)
    return string.format("%d:%02d", math.floor(seconds / 60), math.floor(seconds % 60))
end

--- A text that begins here.
local function write(node, words, size, x, y, room, what)
    local label = window.label(words, size, x, y, what)
    label:setAnchorPoint(Point(0, 0.5))
    node:addChild(window.fit(label, room), 1)
    return label
end

--- Goods that something takes, by their numbers.
local function sorted(goods)
    local ids = {}
    for id in pairs(goods or {}) do table.insert(ids, tonumber(id)) end
    table.sort(ids)
    return ids
end

--- What something takes, and how much of each the barn has: a green card is enough.
local function addGoods(cell, goods, x, y, height)
    for place, id in ipairs(sorted(goods)) do
        local needed, inBarn = goods[id] or goods[tostring(id)], countInBarn(id)
        local card = window.stretch(inBarn < needed and "window_lacks.png" or "window_enough.png", cardWidth - 8, height,
            x + (place - 0.5) * cardWidth, y)
        local middle = (cardWidth - 8) / 2
        local count = window.label(inBarn .. "/" .. needed, 22, middle, 19, inBarn < needed and "warning" or "number")
        card:addChild(window.icon(id, height - 42, middle, height / 2 + 13))
        card:addChild(window.fit(count, cardWidth - 18))
        cell:addChild(card)
    end
end

--- What a row brings, one below the other.
local function addGains(cell, gains, x, look)
    local step = 0.74 * look.height / #gains
    local side = math.min(56, 0.85 * step)
    for place, gain in ipairs(gains) do
        local y = look.height / 2 + ((#gains + 1) / 2 - place) * step
        cell:addChild(window.icon(gain[1], side, x + 28, y))
        write(cell, tostring(gain[2]), look.name, x + 62, y, look.gain - 66, "number")
    end
end

local function timeLeft(ends)
    return math.max(0, ends - QMGameStateController:getServerTime())
end

--- Shows the time until then, and keeps it up to date.
function window.countDown(words, ends, ended, progress)
    words:setString(window.clock(timeLeft(ends)))
    words:runAction(RepeatForever:create(Sequence:create({ Delay:create(1), CallFunction:create(function()
        if timeLeft(ends) == 0 then return ended() end
        words:setString(window.clock(timeLeft(ends)))
        if progress then progress() end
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

local function nameOf(row) return row.name or type(row.icon) == "number" and window.nameOf(row.icon) end
local function noteOf(row) return row.ends and window.clock(timeLeft(row.ends)) or row.note end
local function captionOf(row) return row.price or row.caption and window.text(row.caption) end

--- How large everything in these rows is: the fewer there are, the larger. All have the same columns: a picture (or else the
--- goods), words, goods, what the row brings, a button.
local function measure(rows, room)
    local height = math.min(#rows < 2 and 1.3 * highestRow or highestRow, room / math.max(1, #rows) - betweenRows)
    local look = { height = height, isLarge = height > 120, name = 14 + 0.105 * height, note = 12 + 0.09 * height,
        picture = 0, words = 0, goods = 0, gain = 0, button = 0 }
    for _, row in ipairs(rows) do
        if row.icon then look.picture = 0.82 * height + 20 end
        if row.gains then look.gain = gainWidth end
        if captionOf(row) then look.button = look.isLarge and 182 or 144 end
        look.goods = math.max(look.goods, #sorted(row.goods) * cardWidth)
        local words = math.max(window.widthOf(nameOf(row), look.name), window.widthOf(noteOf(row), look.note))
        look.words = math.max(look.words, math.min(330, words))
    end
    look.width = 2 * padding + look.picture + look.words + 16 + look.goods + look.gain + look.button
    return look
end

--- The time that is left, in a bar that fills.
local function addProgress(cell, list, row, x, y, width)
    local height = 30
    local bar = window.stretch("window_bar.png", width, height, x + width / 2, y)
    local fill = window.stretch("window_fill.png", height, height - 8, 4, height / 2)
    local words = window.label(window.clock(timeLeft(row.ends)), 22, width / 2, height / 2, "name")
    local function progress()
        fill:setContentSize(Size(math.max(height - 8, (width - 8) * (1 - timeLeft(row.ends) / row.lasts)), height - 8))
    end
    fill:setAnchorPoint(Point(0, 0.5))
    progress()
    bar:addChild(fill)
    bar:addChild(words)
    cell:addChild(bar)
    window.countDown(words, row.ends, function() window.list(list) end, progress)
end

local function addWords(cell, list, look, row, x, room)
    local name, note, middle = nameOf(row), noteOf(row), look.height / 2
    if name then write(cell, name, look.name, x, middle + (note and 0.65 * look.name or 0), room, "name") end
    if row.ends and row.lasts then return addProgress(cell, list, row, x, middle - 0.75 * look.name, room) end
    if not note then return end
    local words = write(cell, note, look.note, x, middle - (name and 0.75 * look.note or 0), room)
    if row.ends then window.countDown(words, row.ends, function() window.list(list) end) end
end

--- A grey button tells below it what is missing.
local function addButton(cell, menu, list, look, row, x, y)
    local makeIt = look.isLarge and window.mainButton or window.button
    local button = makeIt(captionOf(row), function() press(list, row.pressed, cell) end, x, y, row.refusal)
    menu:addChild(button)
    if row.refusal then
        local why = window.label(window.text(row.refusal .. "_short"), 19, 0, 0, "warning")
        local size = button:getContentSize()
        why:setPosition(size.width / 2, -13)
        button:addChild(window.fit(why, size.width + 8))
        button:setPositionY(y + 12)
    end
    return button
end

local function addRow(frame, menu, list, look, row, y)
    local left = (frame:getContentSize().width - look.width) / 2
    local cell = window.stretch("window_row.png", look.width, look.height, left + look.width / 2, y)
    local middle, x, ends = look.height / 2, padding, look.width - padding
    frame:addChild(cell)
    local button = captionOf(row) and addButton(cell, menu, list, look, row, left + ends - look.button / 2 + 4, y)
    if look.button > 0 and (button or not row.ends) then ends = ends - look.button end
    if row.icon then
        local side = look.picture - 20
        cell:addChild(window.stretch("window_card.png", side, side, x + side / 2, middle))
        cell:addChild(window.icon(row.icon, 0.84 * side, x + side / 2, middle))
    end
    x = x + look.picture
    if row.gains then
        ends = ends - look.gain
        addGains(cell, row.gains, ends, look)
    end
    if row.goods then
        local isFirst, height = not row.icon, math.min(100, look.height - 16)
        addGoods(cell, row.goods, isFirst and x or ends - look.goods, middle, height)
        if isFirst then x = x + look.goods + 16 else ends = ends - look.goods end
    end
    addWords(cell, list, look, row, x, ends - x - 10)
    return button
end

local function addRows(frame, menu, list, look, rows, top)
    for place, row in ipairs(rows) do
        local button = addRow(frame, menu, list, look, row, top - (place - 1) * (look.height + betweenRows) - look.height / 2)
        if button then button:setTag(window.closeTag + place) end
    end
end

local function heightOf(rows, look) return math.max(1, #rows) * (look.height + betweenRows) - betweenRows end

--- Rows as those of a list, for a paper of their own.
function window.rows(rows)
    local node, menu, look = Node:create(), Menu:create(), measure(rows, 600)
    local height = heightOf(rows, look)
    node:setContentSize(Size(look.width, height))
    menu:setPosition(0, 0)
    node:addChild(menu, 1)
    addRows(node, menu, {}, look, rows, height)
    return node
end

--- What could be here, and how it comes.
local function showEmpty(frame, list, y)
    local x = frame:getContentSize().width / 2
    frame:addChild(window.icon(list.icon, 120, x, y + 22))
    frame:addChild(window.label(window.text(list.empty), 25, x, y - 62))
end

--- A note alone, or buttons alone, stand in the middle.
function window.addFooter(frame, menu, note, buttons)
    local width, y, step = frame:getContentSize().width, 72, 190
    local first = (width - (#buttons - 1) * step) / 2
    if note and #buttons > 0 then
        first = width - 125 - (#buttons - 1) * step
        write(frame, note, 24, 50, y, first - 150, "name")
    elseif note then
        frame:addChild(window.label(note, 24, width / 2, y, "name"))
    end
    for place, button in ipairs(buttons) do
        menu:addChild(window.mainButton(window.text(button[1]), button[2], first + (place - 1) * step, y))
    end
end

--- More rows or cards than a screen has room for are shown in turn.
function window.choosePage(list, things, buttons, most, show)
    if #things <= most then return things end
    local first = (list.first or 0) < #things and list.first or 0
    table.insert(buttons, { "list_more", function()
        list.first = first + most
        show(list)
    end })
    return { unpack(things, first + 1, math.min(#things, first + most)) }
end

--- Opens a window with rows, one below the other, and shows it anew after each tap on a button:
--- { name, title, panel, icon, rows = function, note = text at the bottom, buttons = {{ caption, pressed }} there }. The icon
--- (an item, a frame or a file) is whose window this is. Where it can have no rows, `empty` is what it says then.
--- A row may have: icon, name (an item's own, unless told), note or the time when it `ends` (and how many seconds it `lasts`),
--- goods that it takes as {item: count}, the `gains` that it brings as {{ icon, count }}, and a button with its caption (or a
--- `price`, which is no key) that calls pressed(cell). While it could only tell what is missing, that is its `refusal`.
function window.list(list)
    local rows, buttons, note = list.rows(), list.buttons and list.buttons() or {}, list.note and list.note()
    local room = window.room(list.icon) - overRows - window.footer
    rows = window.choosePage(list, rows, buttons, math.floor(room / (lowestRow + betweenRows)), window.list)
    local look, below = measure(rows, room), (note or #buttons > 0) and window.footer or belowRows
    local widthOfFooter = #buttons * 190 + (note and math.min(420, window.widthOf(note, 24)) or 0)
    -- What takes another's place is no narrower: the cross and the buttons rest below the finger.
    look.width = math.max(look.width, 480, widthOfFooter, window.widthBefore() - 2 * margin)
    local height = overRows + heightOf(rows, look) + below
    window.show(list.name, list.title, Size(look.width + 2 * margin, height), function(frame, menu, size)
        addRows(frame, menu, list, look, rows, size.height - overRows)
        if #rows == 0 and list.empty then showEmpty(frame, list, size.height - overRows - heightOf(rows, look) / 2) end
        window.addFooter(frame, menu, note, buttons)
    end, list.panel, #rows > 0 and list.icon or nil)
end
