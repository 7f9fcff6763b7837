-- The server tells here which portraits and frames the player has.

require("farmstatus/avatarController")

--- The server's data: {"avatars": {"59102": 1}, "frames": {}}.
function parseDataLua_farmstatus(text)
    local owned = cjson.decode(text)
    for avatar in pairs(owned.avatars or {}) do
        addToAvatarList("", tonumber(avatar))
    end
    for frame in pairs(owned.frames or {}) do
        addToAvatarFrameList(tonumber(frame))
    end
end

function setGuideToCharm() end
function addReceiveGift() end
function addSendGift() end
