-- How a player's portrait is drawn: the picture of the chosen avatar, in a round frame.

local firstAvatar = 59101
local stranger = 59102
local portraitTag = 1

local ownAvatar

--- Fits a picture into the node, as large as the share says.
local function show(node, picture, share)
    local sprite = Sprite:create(picture)
    local room, size = node:getContentSize(), sprite:getContentSize()
    sprite:setScale(share * math.min(room.width / size.width, room.height / size.height))
    sprite:setPosition(room.width / 2, room.height / 2)
    return sprite
end

--- Whoever has chosen none has the other portrait.
local function pictureOf(avatar, otherwise)
    return "localItemResources/" .. (avatar and avatar >= firstAvatar and avatar or otherwise) .. ".png"
end

--- The file with the face of a player whose record this is.
function portraitOf(neighbour) return pictureOf(neighbour:getCurrentAvatar(), stranger) end

local function replace(node, portrait)
    node:removeChildByTag(portraitTag)
    node:addChild(portrait, 0, portraitTag)
end

function initNeighborAvatar(node, _, avatar)
    local portrait = Node:create()
    portrait:setContentSize(node:getContentSize())
    portrait:addChild(show(node, "images/portrait_frame.png", 1))
    portrait:addChild(show(node, pictureOf(avatar, stranger), 0.62))
    replace(node, portrait)
end

--- The player's own, on the farm's upper left. The frame is there already.
function initCurrentAvatar(icon)
    replace(icon, show(icon, pictureOf(ownAvatar, firstAvatar), 0.8))
end

function refreshCurrentAvatar() end

--- The list of neighbours opens or closes. What it showed needs nothing more.
function clearNeighborAvatarList() end

--- The player has bought a portrait. The window that opens next would show it among others of its kind.
function setSelectedAvatarCategory(_, avatar)
    ownAvatar = avatar
end
