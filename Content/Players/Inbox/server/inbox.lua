--- What friends and the game itself have sent. It begins as inbox.json tells.

local wishesAtOnce = 2
local thanks = 200325
local ofSenders = { "uid", "username", "request_id", "pic", "avatar_selected", "avatar_frame_selected" }

--- One of its lists.
local function entries(name)
    player.server.inbox = player.server.inbox or read("inbox.json") or {}
    player.server.inbox[name] = player.server.inbox[name] or list()
    return player.server.inbox[name]
end

--- Takes the entries with these ids out of a list, and answers them.
local function takeOut(name, ids, key)
    local taken = list()
    for _, id in ipairs(ids or {}) do
        for place, each in ipairs(entries(name)) do
            if tostring(each[key]) == tostring(id) then
                taken:insert(entries(name):remove(place))
                break
            end
        end
    end
    return taken
end

--- The next wishes that the game doesn't show yet. Those that it has answered since have left the list.
local function nextWishes(most)
    local some = list()
    for _, wish in ipairs(entries("wishes")) do
        if not wish.shown and #some < most then
            some:insert(copy(wish))
            wish.shown = true
        end
    end
    return some
end

--- Messages that end do so a week after they were first listed.
local function endOld(name, key)
    local week = 7 * 86400
    for place = #entries(name), 1, -1 do
        local message = entries(name)[place]
        message[key] = message[key] or now() + week
        if message[key] <= now() then entries(name):remove(place) end
    end
end

function request.lists()
    endOld("system_message", "end_time")
    endOld("special_gift_data", "endtime")
    for _, wish in ipairs(entries("wishes")) do wish.shown = nil end
    local answer = { noreceivedWishesNum = #entries("wishes"), wishes = nextWishes(wishesAtOnce) }
    for _, name in ipairs { "gifts", "mine_data", "garden_messages", "system_message", "special_gift_data" } do
        answer[name] = copy(entries(name))
    end
    return answer
end

--- The same, with parallel lists of all who sent an item.
function request.combined_lists()
    local answer, gifts = request.lists(), {}
    answer.gifts = list()
    for _, gift in ipairs(entries("gifts")) do
        local same = gifts[gift.itemid]
        if gift.type then
            answer.gifts:insert(copy(gift))
        else
            if not same then
                same = { itemid = gift.itemid }
                for _, name in ipairs(ofSenders) do same[name] = list() end
                gifts[gift.itemid] = same
                answer.gifts:insert(same)
            end
            for _, name in ipairs(ofSenders) do same[name]:insert(tostring(gift[name] or "")) end
        end
    end
    return answer
end

function request.seeMoreWishes()
    return { wishes = nextWishes(#entries("wishes")) }
end

function request.seeMoreGifts()
    return { gifts = list() }
end

--- Families invite only who wants to hear from them.
local function familyInvites()
    return player.clientInfo.setting_notification_community == "0" and list() or entries("familyInvites")
end

function request.getAllRequests()
    return { neighborsInvites = copy(entries("neighborsInvites")), specialInvites = copy(entries("specialInvites")),
        familyInvites = copy(familyInvites()) }
end

function request.getRequestNum()
    local function unread(name)
        local count = 0
        for _, message in ipairs(entries(name)) do count = count + (message.is_read and 0 or 1) end
        return count
    end
    return { giftsNum = #entries("gifts"), mine_count = #entries("mine_data"), garden_message_num = #entries("garden_messages"),
        wishesNum = #entries("wishes"), neighborInvitesNum = #entries("neighborsInvites"),
        specialInvitesNum = #entries("specialInvites"), familyInvitesNum = #familyInvites(),
        system_message = unread("system_message"), specialGiftNum = unread("special_gift_data") }
end

-- Gifts and wishes

function request.receivegifts(p)
    local ids = list()
    for _, gift in ipairs(takeOut("gifts", p.gift_requestids, "request_id")) do
        add(player.gifts, gift.itemid)
        ids:insert(gift.request_id)
    end
    return { rs = "success", ids = ids }
end

--- What a message brings. A neighbour's pot in the garden is a present itself, unless something grew in it.
local function present(message)
    return message.potid and message.kind ~= "cross" and message.potid or message.itemid
end

--- Everything is taken, and every friend gets what he wished for.
function request.acceptAllMesageForVip()
    local answer = { gifts = {}, mine = {} }
    for name, into in pairs { gifts = "gifts", mine_data = "mine", garden_messages = "gifts" } do
        for _, gift in ipairs(entries(name)) do
            add(player.gifts, present(gift))
            add(answer[into], present(gift))
        end
        player.server.inbox[name] = list()
    end
    for _, wish in ipairs(copy(entries("wishes"))) do
        request.sendgift { wishids = { wish.request_id }, ids = { wish.uid }, giftid = wish.itemid }
    end
    return answer
end

function request.rejectgifts(p) takeOut("gifts", p.gift_requestids, "request_id") end
function request.rejectwishes(p) takeOut("wishes", p.gift_requestids, "request_id") end

--- Answers a wish, thanks for gifts, or sends one to friends. Who was thanked can still have the day's present.
function request.sendgift(p)
    takeOut("wishes", p.wishids, "request_id")
    if p.giftid ~= thanks then rememberGifts(p) end
    for _, id in ipairs(not p.wishids and not p.gift_type and p.ids or {}) do
        befriend(id, player.close_friend.help_exp.free_gift)
    end
    return { rs = "success" }
end

--- Whoever takes all at once and one by itself gets that one once.
local function accept(messages)
    for _, message in ipairs(messages) do add(player.gifts, present(message)) end
    return { error = #messages == 0 and "it was taken before" or "" }
end

--- A neighbour has helped in the mine.
function request.removeMineMessage(p)
    return accept(takeOut("mine_data", { p.neighbor_snsid }, "snsid"))
end

function request.rejectMineMessage(p)
    takeOut("mine_data", { p.neighbor_snsid }, "snsid")
    return { error = "" }
end

--- A neighbour's pot stands in the garden, or the other way round.
function request.getGardenMessageReward(p)
    return accept(takeOut("garden_messages", { p.id }, "id"))
end

function request.rejectGardenMessage(p)
    takeOut("garden_messages", { p.id }, "id")
    return { error = "" }
end

-- Invitations

function request.dealwithNeighbor(p)
    takeOut("neighborsInvites", { p.fromsnsid }, "snsid")
    if p.act == "accept" then addNeighbour(p.fromsnsid) end
    return "success"
end

function request.addCloseFriend(p)
    takeOut("neighborsInvites", { p.fromsnsid }, "snsid")
    player.server.closeFriends = player.server.closeFriends or {}
    if p.act == "accept" then player.server.closeFriends[tostring(p.fromsnsid)] = true end
    return { status = 0 }
end

function request.dealwithSpecialInvites(p)
    takeOut("specialInvites", { p.fromsnsid }, "snsid")
end

function action.answerFamilyInvite(p)
    takeOut("familyInvites", { p.id }, "familyId")
end

-- Messages of the game, and special gifts, which look the same to the player

local function find(name, key, id)
    for _, each in ipairs(entries(name)) do
        if each[key] == tostring(id) then return each end
    end
    return {}
end

local function open(message, gifts)
    if message.add_gift then return end
    message.add_gift = true
    for id, count in pairs(gifts or {}) do
        if tonumber(id) then add(player.gifts, id, count) end
    end
end

function action.readSystemMessage(p)
    find("system_message", "id", p.id).is_read = true
end

function action.addSystemMesageGift(p)
    local message = find("system_message", "id", p.id)
    open(message, message.items)
end

function action.removeSystemMessage(p)
    takeOut("system_message", { p.id }, "id")
end

function request.readSpecialGifts(p)
    find("special_gift_data", "request_id", p.gift_requestids[1]).is_read = true
end

function request.receiveSpecialGifts(p)
    local message = find("special_gift_data", "request_id", p.gift_requestids[1])
    open(message, message.gift)
    return { rs = "success" }
end

function request.delSpecialGifts(p)
    takeOut("special_gift_data", p.gift_requestids, "request_id")
end

-- Friends send by the next day what the player asked them for

function wishFor(itemid, ids)
    player.server.wished = player.server.wished or list()
    for _, id in ipairs(ids or {}) do player.server.wished:insert { itemid = itemid, uid = id, day = today() } end
end

local function fulfil(wish)
    for _, friend in ipairs(request.getNeighbors()) do
        if friend.snsid == wish.uid then
            entries("gifts"):insert { itemid = wish.itemid, uid = wish.uid, username = friend.username,
                request_id = table.concat({ wish.uid, wish.day, wish.itemid }, "-") }
        end
    end
end

catchups[#catchups + 1] = function()
    if not player.server.wished then return end
    local waiting = list()
    for _, wish in ipairs(player.server.wished) do
        if wish.day < today() then fulfil(wish) else waiting:insert(wish) end
    end
    player.server.wished = waiting
end

--- Its count is there from the beginning.
catchups[#catchups + 1] = function() player.message_count = request.getRequestNum() end
