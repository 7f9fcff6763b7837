-- The sample farm has no scripts for the farm's statistics. Whoever asks gets the answer of a farm without.

function setGuideToCharm() end
function addReceiveGift() end
function addSendGift() end
