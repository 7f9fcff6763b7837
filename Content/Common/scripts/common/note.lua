-- What scripts show over everything else: banners with a word to the player, and small papers.

require("common/window")

local top = 1000000002
local tag = 20260101
local margin, sideMargin, boardMargin, belowTitle = 10, 18, 40, 56

--- Lays the node on a paper of its own size, which stands with its lower left on its position. With a title it is a
--- window's board.
function onPaper(node, title)
    local size, rim = node:getContentSize(), title and boardMargin or margin
    local width = size.width + 2 * (title and boardMargin or sideMargin)
    local height = size.height + rim + (title and belowTitle or rim)
    local paper = title and window.board(Size(width, height)) or NineSliceSprite:create("images/note_paper.png")
    paper:setContentSize(Size(width, height))
    paper:setAnchorPoint(Point(0, 0))
    node:setAnchorPoint(Point(0.5, 0.5))
    node:setPosition(width / 2, rim + size.height / 2)
    paper:addChild(node)
    if title then
        window.addTitle(paper, title)
        local menu = Menu:create()
        menu:setPosition(0, 0)
        menu:addChild(window.cross(paper, hidePaper))
        paper:addChild(menu, 1)
    end
    return paper
end

function hidePaper()
    local scene = Director:instance():getRunningScene()
    if scene then
        scene:removeChildByTag(tag)
    end
end

--- Puts a paper with what rises over it into the middle of the room.
local function placeInMiddle(paper, room, rises)
    local size = paper:getContentSize()
    paper:setPosition((room.width - size.width) / 2, math.max(0, (room.height - size.height - rises) / 2))
end

--- Puts a paper beside a point, or above or below it where the sides have no room, and lets it point there. What it is
--- about stays in sight. Beside the point it lies a little higher, and so covers no buttons of a list's row.
local function placeBeside(paper, room, x, y)
    local reach, below, above, tailInside = 84, 52, 90, 10
    local size = paper:getContentSize()
    local tail = Sprite:create("images/note_tail.png")
    local out = tail:getContentSize().height / 2 - tailInside
    local left = math.max(0, math.min(x - size.width / 2, room.width - size.width))
    local low = math.max(0, math.min(y - 0.44 * size.height, room.height - size.height))
    if x + reach + size.width <= room.width then
        left = x + reach
        tail:setPosition(-out, y - low)
        tail:setRotation(90)
    elseif x - reach - size.width >= 0 then
        left = x - reach - size.width
        tail:setPosition(size.width + out, y - low)
        tail:setRotation(-90)
    elseif y + above + size.height <= room.height then
        low = y + above
        tail:setPosition(x - left, -out)
    else
        low = math.max(0, y - below - size.height)
        tail:setPosition(x - left, size.height + out)
        tail:setRotation(180)
    end
    paper:setPosition(left, low)
    paper:addChild(tail)
end

--- Tells the player something, on a banner that goes by itself.
function showNote(text, seconds)
    local scene = Director:instance():getRunningScene()
    local banner = scene and TipUiUtils:getTip(text, 0, seconds or 4)
    if banner then scene:addChild(banner, top) end
end

--- Shows a paper that may have buttons, beside a place or in the middle of the screen. A tap beside it closes it.
function showBubble(node, seconds, x, y, title)
    hidePaper()
    local paper = onPaper(node, title)
    local scene = Director:instance():getRunningScene()
    if x then
        placeBeside(paper, scene:getContentSize(), x, y)
    else
        placeInMiddle(paper, scene:getContentSize(), title and window.ribbonRises or 0)
    end
    local bubble = CAutoRemovePanel:create()
    bubble:setDelaySeconds(seconds)
    bubble:setPanel(paper)
    if title then
        local shade = MaskLayer:create()
        shade:setTouchEnabled(false)
        bubble:addChild(shade)
    end
    bubble:addChild(paper)
    scene:addChild(bubble, top, tag)
end
