--- What friends and the game itself have sent. It begins as inbox.json tells.

local function inbox()
    player.server.inbox = player.server.inbox or read("inbox.json")
    return player.server.inbox
end

--- Takes the entries with these numbers out of a list, and answers them.
local function takeOut(entries, ids, key)
    local taken = list()
    for _, id in ipairs(ids or {}) do
        for place, each in ipairs(entries) do
            if each[key] == tostring(id) then
                taken:insert(entries:remove(place))
                break
            end
        end
    end
    return taken
end

function request.lists()
    return copy(inbox())
end

--- The same, with parallel lists of all who sent an item.
function request.combined_lists()
    local answer, gifts = copy(inbox()), {}
    answer.gifts = list()
    for _, gift in ipairs(inbox().gifts) do
        local same = gifts[gift.itemid]
        if not same then
            same = { itemid = gift.itemid, uid = list(), username = list(), request_id = list(), pic = list() }
            gifts[gift.itemid] = same
            answer.gifts:insert(same)
        end
        for _, name in ipairs { "uid", "username", "request_id", "pic" } do same[name]:insert(gift[name] or "") end
    end
    return answer
end

function request.getAllRequests()
    return { neighborsInvites = list(), specialInvites = list(), familyInvites = list() }
end

function request.getRequestNum()
    local unread = 0
    for _, message in ipairs(inbox().system_message) do unread = unread + (message.is_read and 0 or 1) end
    return { giftsNum = #inbox().gifts, wishesNum = #inbox().wishes, system_message = unread }
end

function request.receivegifts(p)
    local ids = list()
    for _, gift in ipairs(takeOut(inbox().gifts, p.gift_requestids, "request_id")) do
        add(player.gifts, gift.itemid)
        ids:insert(gift.request_id)
    end
    return { rs = "success", ids = ids }
end

function request.acceptAllMesageForVip()
    local gifts = {}
    for _, gift in ipairs(inbox().gifts) do
        add(player.gifts, gift.itemid)
        add(gifts, gift.itemid)
    end
    inbox().gifts = list()
    return { gifts = gifts, mine = {} }
end

function request.rejectgifts(p) takeOut(inbox().gifts, p.gift_requestids, "request_id") end
function request.rejectwishes(p) takeOut(inbox().wishes, p.gift_requestids, "request_id") end

--- Answers a wish, or sends a gift to friends.
function request.sendgift(p)
    takeOut(inbox().wishes, p.wishids, "request_id")
    rememberGifts(p)
    return { rs = "success" }
end

local function message(id)
    for _, each in ipairs(inbox().system_message) do
        if each.id == tostring(id) then return each end
    end
    return { items = {} }
end

function action.readSystemMessage(p)
    message(p.id).is_read = true
end

function action.addSystemMesageGift(p)
    local gift = message(p.id)
    if gift.add_gift then return end
    gift.add_gift = true
    for id, count in pairs(gift.items or {}) do add(player.gifts, id, count) end
end

function action.removeSystemMessage(p)
    takeOut(inbox().system_message, { p.id }, "id")
end
