-- Messages between friends.

--- The player leaves the game.
function pause_message() end

--- The player is back. Sometimes the game tells it twice.
function resume_message() end
