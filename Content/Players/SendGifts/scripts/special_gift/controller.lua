-- The window with the presents that cost nothing. The sample farm has no special ones for close friends only.

require("common/window")

local wanted

local function choose(gift)
    window.close()
    GameScene:sharedInstance():showSelectFriendLayer(kFromTypeSendGift, gift)
end

local function showGifts()
    local gifts, cards = CGiftService:instance():getFreeGiftListValid(), {}
    for place = 0, gifts:count() - 1 do
        local gift = gifts:objectAtIndex(place)
        local id = gift:getGiftId()
        cards[place + 1] = { icon = id, name = gift:getGiftName(), caption = "freegift_send_button",
            pressed = function() choose(id) end }
    end
    gifts:release()
    window.cards { name = "free_gifts", title = "tips_freegift_title", cards = cards }
end

--- The player may have come for a certain gift.
function free_gifts_show()
    if wanted then
        local gift = wanted
        wanted = nil
        return choose(gift)
    end
    showGifts()
end

function setGiftidToSend(id)
    wanted = tostring(id)
end

function getFreeSpecialGiftDataById() return -1, -1 end
function getSpecialGiftDataById() return -1, -1 end
function parse_SpecialGiftFrashTime() end
