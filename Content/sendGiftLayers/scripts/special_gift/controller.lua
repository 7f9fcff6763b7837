-- The window with the presents that cost nothing. The sample farm has no special ones for close friends only.

local closeTag = 200300
local places = 3
local panel
local wanted

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

local function sprite(frame)
    return getEngine():getTextureManager():spriteWithFrameNameSafe(frame)
end

local function label(string, size, x, y)
    local node = Label:create(string, "", size)
    node:setColor(Color3B(153, 51, 0))
    node:setPosition(x, y)
    return node
end

local function close()
    if panel then
        panel:removeFromParent()
        panel = nil
    end
end

local function choose(gift)
    close()
    GameScene:sharedInstance():showSelectFriendLayer(kFromTypeSendGift, gift)
end

local function addGift(window, menu, gift, place)
    local slot, size = sprite("free_gifts_slot.png"), window:getContentSize()
    slot:setPosition(size.width / 2 + (place - (places + 1) / 2) * 220, size.height / 2 - 20)
    window:addChild(slot)
    local room = slot:getContentSize()
    local icon = Sprite:create("localItemResources/" .. gift:getGiftId() .. ".png")
    if icon then
        icon:setScale(90 / icon:getContentSize().height)
        icon:setPosition(room.width / 2, room.height / 2 + 10)
        slot:addChild(icon)
    end
    slot:addChild(label(gift:getGiftName(), 20, room.width / 2, room.height - 24))

    local id = gift:getGiftId()
    local send = MenuItemSprite:create(sprite("button_green3.png"), nil, nil, function() choose(id) end)
    send:setPosition(slot:getPositionX(), slot:getPositionY() - room.height / 2 + 36)
    local words = label(text("freegift_send_button"), 20, send:getContentSize().width / 2, send:getContentSize().height / 2)
    words:setColor(Color3B(255, 255, 255))
    send:addChild(words, 1)
    menu:addChild(send)
end

--- The player may have come for a certain gift.
function free_gifts_show()
    close()
    if wanted then
        local gift = wanted
        wanted = nil
        return choose(gift)
    end
    getEngine():getTextureManager():loadTextureSheet("free_gifts.plist")
    panel = MaskLayer:create()
    local window, menu = sprite("free_gifts_window.png"), Menu:create()
    local size = window:getContentSize()
    menu:setPosition(0, 0)
    window:addChild(menu, 1)
    window:addChild(label(text("tips_freegift_title"), 32, size.width / 2, size.height - 48))
    local gifts = CGiftService:instance():getFreeGiftListValid()
    for place = 1, math.min(places, gifts:count()) do
        addGift(window, menu, gifts:objectAtIndex(place - 1), place)
    end
    gifts:release()
    local cross = MenuItemSprite:create(sprite("free_gifts_close.png"), nil, nil, close)
    cross:setPosition(size.width - 20, size.height - 20)
    cross:setTag(closeTag)
    menu:addChild(cross)
    local room = Director:instance():getWindowSize()
    window:setPosition(room.width / 2, room.height / 2)
    panel:addChild(window)
    GameScene:sharedInstance():addChild(panel, 100)
end

function setGiftidToSend(id)
    wanted = tostring(id)
end

function getFreeSpecialGiftDataById() return -1, -1 end
function getSpecialGiftDataById() return -1, -1 end
function parse_SpecialGiftFrashTime() end
