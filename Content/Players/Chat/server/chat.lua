--- Where the chat connects. That changes from one start of the servers to the next.
catchups[#catchups + 1] = function()
    local chat = read("chat.json")
    if chat and chat.service ~= "" then player.chat = chat end
end
