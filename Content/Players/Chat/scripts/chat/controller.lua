--- The sample farm has no window for chats. What friends write shows on a paper, and stays in the chat's history.

local service

--- The server says where the chat connects: {"service": "127.0.0.1:8081"}.
function parseDataLua_chat(text)
    service = cjson.decode(text).service
end

local function session()
    return ChatSession:getSession(GlobalData:instance():getPlayerData():getIntUserId())
end

--- With each farm that loads. The line comes back by itself when it breaks, but not when the player has signed in
--- elsewhere meanwhile.
function ChatController_connect()
    local host, port = (service or ""):match("^(.+):(%d+)$")
    if not host then return end
    local current, chats = ChatSession:getCurrentSession(), session()
    if current and current:getUserId() == chats:getUserId() and MessageHub:instance():tryReconnect() then return end
    chats:open()
    chats.onMessageReceivedLua:connect("chat/controller.lua", "ChatController_onMessage")
    ConnectionStateChanged.onReceivedCallbackLua:connect("chat/controller.lua", "ChatController_onConnection")
    MessageHub:instance():connect(host, tonumber(port), chats:getUserId(), "", 1)
end

function ChatController_onConnection(change)
    local connected, authorized = 0, 2
    if change:getCurrentState() == connected then
        MessageHub:instance():authorize()
    elseif change:getCurrentState() == authorized then
        session():checkOfflineMessage()
    end
end

--- The beginning of a long text, cut between two letters.
local function shorten(text)
    local longest = 200
    if #text <= longest then return text end
    while longest > 0 and text:byte(longest + 1) >= 0x80 and text:byte(longest + 1) < 0xc0 do longest = longest - 1 end
    return text:sub(1, longest) .. "..."
end

function ChatController_onMessage(type, message)
    session():getChat(type, message:getXId()):checkDBCount(0)
    local friend = CNeighborList:sharedNeighborList():getNeighborByIntId(message:getFromId())
    local name = friend and friend:getName() .. ": " or ""
    require("common/note")
    showNote(name .. shorten(message:getMessage()), 4)
end

--- A building or a mission needs so many pieces of a material: the player chooses who is asked for one. The panel that asks
--- stays open behind the choice.
function ChatController_sendGiftMessage(item)
    GameScene:sharedInstance():showSelectFriendLayerForSpecial(kFromTypeWishGift, item, 0, 0, 0, false, nil)
end
