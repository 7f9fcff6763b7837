-- What scripts show over everything else: banners with a word to the player, and small papers.

require("common/window")

local top = 1000000002
local tag = 20260101
local margin, boardMargin, belowTitle = 18, 40, 56

--- Lays the node on a paper of its own size, which stands with its lower left on its position. With a title it is a
--- window's board.
function onPaper(node, title)
    local size, rim = node:getContentSize(), title and boardMargin or margin
    local width, height = size.width + 2 * rim, size.height + rim + (title and belowTitle or rim)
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

--- Puts a paper around the given point, or with what rises over it into the middle of the screen. Answers the scene.
local function place(paper, x, y, rises)
    local scene = Director:instance():getRunningScene()
    local room, size = scene:getContentSize(), paper:getContentSize()
    x = math.max(0, math.min((x or room.width / 2) - size.width / 2, room.width - size.width))
    y = math.max(0, math.min(y or (room.height - size.height - rises) / 2, room.height - size.height))
    paper:setPosition(x, y)
    return scene
end

--- Tells the player something, on a banner that goes by itself.
function showNote(text, seconds)
    local scene = Director:instance():getRunningScene()
    local banner = scene and TipUiUtils:getTip(text, 0, seconds or 4)
    if banner then scene:addChild(banner, top) end
end

--- Shows a paper that may have buttons, in the middle of the screen without a place. A tap beside it closes it.
function showBubble(node, seconds, x, y, title)
    hidePaper()
    local paper = onPaper(node, title)
    local scene = place(paper, x, y, title and window.ribbonRises or 0)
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
