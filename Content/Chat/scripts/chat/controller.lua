-- The sample farm has no scripts for the chat window. Whoever asks gets the answer of a farm without.

function ChatController_sendGiftMessage() sayMissing() end
