function closeChatUI() end

--- A farm has loaded.
function launchChat()
    require("chat/controller")
    ChatController_connect()
end

function showChatUI() sayMissing() end
