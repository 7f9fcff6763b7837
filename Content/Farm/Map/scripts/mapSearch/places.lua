-- A window that shows things by their icons and leads the player to the one on the farm that is tapped.

require("common/note")
require("common/window")

local columns, rows = 6, 4
local header, footer, rim = 68, 84, 30
local cellWidth, cellHeight = 118, 106

--- An arrow points at it for a moment.
local function goTo(id)
    window.close()
    local object = CGameMapHelper:findMapObjectByItemId(id)
    if not object then
        return showNote(window.text("map_search_none", window.nameOf(id)))
    end
    local tile = object:getPosAtLocalMap()
    GameUtil:gameSceneMoveToMapPos(Point(tile.xPos, tile.yPos), Point(0.5, 0.45), 0, 0.5)
    GameScene:sharedInstance():getGameMapLayer():showAreaBaseArrow(object)
end

local function makeCell(id)
    local picture = window.sprite("map_search_cell.png")
    local size = picture:getContentSize()
    picture:addChild(window.icon(id, 58, size.width / 2, size.height / 2 + 12))
    local name = window.label(window.nameOf(id), 17, size.width / 2, 17, "name")
    picture:addChild(window.fit(name, size.width - 10))
    return picture
end

--- `ids` are items. What has no room on the page comes with the button below.
function showPlaces(title, ids, page)
    page = page or 1
    local room = columns * rows
    local pages, first = math.max(1, math.ceil(#ids / room)), (page - 1) * room
    local shown = math.min(room, #ids - first)
    local lines = pages > 1 and rows or math.ceil(shown / columns)
    local height = header + lines * cellHeight + (pages > 1 and footer or rim)
    window.show("mapSearch", title, Size(760, height), function(frame, menu, size)
        for place = 0, shown - 1 do
            local id = ids[first + place + 1]
            local item = MenuItemSprite:create(makeCell(id), nil, nil, function() goTo(id) end)
            item:setPosition(size.width / 2 + (place % columns - (columns - 1) / 2) * cellWidth,
                size.height - header - (math.floor(place / columns) + 0.5) * cellHeight)
            menu:addChild(item)
        end
        if pages < 2 then return end
        frame:addChild(window.label(page .. "/" .. pages, 22, 84, 50))
        menu:addChild(window.mainButton(window.text("map_search_more"),
            function() showPlaces(title, ids, page % pages + 1) end, size.width - 125, 50))
    end)
end
