--- To whom the player has sent gifts and wishes today.

local function sentToday()
    local sent = player.server.sent
    if not sent or sent.day ~= today() then
        sent = { day = today(), gifts = list(), wishes = list(), special_gifts = list(), special_wishes = list() }
        player.server.sent = sent
    end
    return sent
end

local function remember(kind, p)
    local ids = sentToday()[(p.gift_type == "cf_custom_gift" and "special_" or "") .. kind]
    for _, id in ipairs(p.ids or {}) do ids:insert(id) end
end

function rememberGifts(p) remember("gifts", p) end

function request.sendwish(p)
    remember("wishes", p)
    wishFor(p.giftid, p.ids)
    return { rs = "success" }
end

function request.getHistoryIds()
    local sent = sentToday()
    return { giftHistoryIds = sent.gifts, wishHistoryIds = sent.wishes,
        cfCustomGiftHistory = { cf_gift_history = sent.special_gifts, cf_wish_history = sent.special_wishes } }
end
