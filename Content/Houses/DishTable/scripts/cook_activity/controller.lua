-- The sample farm has no scripts for the cooking festival. Whoever asks gets the answer of a farm without.

function CookActivity_ShouldShowTips() return false end
function DHT_GetEatCloseFriendXP() return 5 end
function cleanData() end
function onRequestFinished() return true end
function updateStatus() return 0 end
