-- The sample farm has no scripts for the chat window. Whoever asks gets the answer of a farm without.

function closeChatUI() end
--- A farm has loaded: the chat may show its button.
function launchChat() end
function showChatUI()
    sayMissing()
end
