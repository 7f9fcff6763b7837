-- Windows with cards side by side: collections, gifts, places that wait for something.

require("common/list")

local margin, gap, overCards, belowCards = 40, 10, 58, 40
local highestCard, mostCards = 220, 8

--- What lies on a card above and below its picture.
local overPicture, belowPicture, belowAlone = 46, 66, 14

local function columnsFor(count) return count <= 4 and count or count <= 6 and 3 or 4 end

--- The time, a button or a few words.
local function addFoot(cell, menu, card, x, y)
    local size = cell:getContentSize()
    if card.caption then
        card.button = window.button(window.text(card.caption), card.pressed, x, y - size.height / 2 + 36)
        menu:addChild(card.button)
    elseif card.note or card.ends then
        local words = window.label(card.note or "", 23, size.width / 2, 32, "number")
        cell:addChild(words)
        if card.ends then window.countDown(words, card.ends, card.ended) end
    end
end

local function addCard(frame, menu, card, width, height, x, y)
    local cell = window.stretch("window_row.png", width, height, x, y)
    frame:addChild(cell)
    if card.free then
        cell:setOpacity(110)
        return window.showFree(cell, card.free)
    end
    local below = (card.caption or card.note or card.ends) and belowPicture or belowAlone
    local name = window.label(card.name or window.nameOf(card.icon), 23, width / 2, height - 26, "name")
    cell:addChild(window.fit(name, width - 20))
    local side = math.min(width - 30, height - overPicture - below)
    local middle = (height - overPicture + below) / 2
    if card.frame then
        cell:addChild(window.stretch(card.frame, math.min(width - 30, 1.4 * side), side + 4, width / 2, middle))
        side = 0.8 * side
    end
    local picture = window.icon(card.icon, side, width / 2, middle)
    if card.awaited then
        picture:setColor(Color3B(50, 25, 0))
        picture:setOpacity(75)
    end
    cell:addChild(picture)
    addFoot(cell, menu, card, x, y)
end

--- { name, title, panel, icon, cards, note, buttons }, as for a list, but as they stand now. A card may have: icon, name (an
--- item's own, unless told), and below these a button with its caption that calls pressed(), a note, or the time until it `ends`,
--- which then calls ended(). Its picture may hang in a `frame`; one that is `awaited` there is only a shadow yet. `free` is what a
--- free place could have. Afterwards, `button` is the button that it has got. Where there can be no cards, `empty` is what the
--- window says then.
function window.cards(list)
    if #list.cards == 0 then
        return window.list { name = list.name, title = list.title, panel = list.panel, icon = list.icon, empty = list.empty,
            rows = function() return {} end }
    end
    local buttons = { unpack(list.buttons or {}) }
    local cards = window.choosePage(list, list.cards, buttons, mostCards, window.cards)
    local columns, hasFooter = columnsFor(#cards), list.note or #buttons > 0
    local lines, width = math.ceil(#cards / columns), columns > 3 and 186 or 208
    local height = math.min(highestCard, (window.room(list.icon) - overCards - window.footer) / lines - gap)
    local size = Size(columns * (width + gap) - gap + 2 * margin,
        overCards + lines * (height + gap) - gap + (hasFooter and window.footer or belowCards))
    window.show(list.name, list.title, size, function(frame, menu)
        for place, card in ipairs(cards) do
            local column, line = (place - 1) % columns, math.floor((place - 1) / columns)
            addCard(frame, menu, card, width, height, margin + width / 2 + column * (width + gap),
                size.height - overCards - height / 2 - line * (height + gap))
        end
        window.addFooter(frame, menu, list.note, buttons)
    end, list.panel, list.icon)
end
