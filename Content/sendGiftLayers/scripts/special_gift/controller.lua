-- The sample farm has no scripts for special gifts. Whoever asks gets the answer of a farm without.

function getFreeSpecialGiftDataById() end
function getSpecialGiftDataById() end
function setGiftidToSend() end
function parse_SpecialGiftFrashTime() end
