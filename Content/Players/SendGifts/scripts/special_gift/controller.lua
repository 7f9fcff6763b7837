-- The window with the presents that cost nothing. The sample farm has no special ones for close friends only.

require("common/window")

local places = 3
local wanted

local function choose(gift)
    window.close()
    GameScene:sharedInstance():showSelectFriendLayer(kFromTypeSendGift, gift)
end

local function addGift(frame, menu, gift, x, y)
    local slot, id = window.sprite("free_gifts_slot.png"), gift:getGiftId()
    local room = slot:getContentSize()
    slot:setPosition(x, y)
    frame:addChild(slot)
    slot:addChild(window.icon(id, 90, room.width / 2, room.height / 2 + 10))
    slot:addChild(window.label(gift:getGiftName(), 20, room.width / 2, room.height - 24))
    menu:addChild(window.button(window.text("freegift_send_button"), function() choose(id) end, x, y - room.height / 2 + 36))
end

--- The arrow leads to the next gifts, and from the last ones back to the first.
local function showGifts(first)
    window.show("free_gifts", "tips_freegift_title", Size(820, 360), function(frame, menu, size)
        local gifts = CGiftService:instance():getFreeGiftListValid()
        local count, middle = gifts:count(), size.height / 2 - 4
        for place = 1, math.min(places, count - first) do
            addGift(frame, menu, gifts:objectAtIndex(first + place - 1), size.width / 2 + (place - (places + 1) / 2) * 220, middle)
        end
        gifts:release()
        if count <= places then return end
        local following = first + places < count and first + places or 0
        local arrow = MenuItemSprite:create(window.sprite("free_gifts_next.png"), nil, nil, function() showGifts(following) end)
        arrow:setPosition(size.width - 54, middle)
        menu:addChild(arrow, 0, 1)
    end)
end

--- The player may have come for a certain gift.
function free_gifts_show()
    if wanted then
        local gift = wanted
        wanted = nil
        return choose(gift)
    end
    showGifts(0)
end

function setGiftidToSend(id)
    wanted = tostring(id)
end

function getFreeSpecialGiftDataById() return -1, -1 end
function getSpecialGiftDataById() return -1, -1 end
function parse_SpecialGiftFrashTime() end
