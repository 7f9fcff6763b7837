-- How a player's portrait is drawn: here a square of the avatar's colour in a frame of its own.

local border = 4
local portraitTag = 1
local colors = {Color4B(206, 92, 72, 255), Color4B(232, 178, 74, 255), Color4B(122, 170, 76, 255),
                Color4B(84, 146, 190, 255), Color4B(150, 108, 176, 255)}

local selected = {}

local function square(number, width, height)
    return ColorLayer:create(colors[number % #colors + 1], width, height)
end

function initNeighborAvatar(node, frame, avatar)
    local size = node:getContentSize()
    local portrait = square(frame, size.width, size.height)
    local picture = square(avatar, size.width - 2 * border, size.height - 2 * border)
    picture:setPosition(border, border)
    portrait:addChild(picture)
    node:removeChildByTag(portraitTag)
    node:addChild(portrait, 0, portraitTag)
end

--- The list of neighbours opens or closes. What it showed needs nothing more.
function clearNeighborAvatarList() end

--- The avatar shop opens here.
function setSelectedAvatarCategory(category, item)
    selected = {category = category, item = item}
end

function getSelectedAvatarCategory()
    return selected.category, selected.item
end
