-- The sample farm has no scripts for the chat window. Whoever asks gets the answer of a farm without.

function closeChatUI() end
function launchChat()
    sayMissing()
end
function showChatUI()
    sayMissing()
end
