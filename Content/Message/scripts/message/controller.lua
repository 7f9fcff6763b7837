-- Messages between friends.

local leftAt

--- The player leaves the game.
function pause_message()
    leftAt = os.time()
end

--- The player is back. Sometimes the game tells it twice.
function resume_message()
    if leftAt then
        print("messages: " .. os.time() - leftAt .. " s may have brought new ones")
        leftAt = nil
    end
end
