-- The sample farm has no scripts for the airship. Whoever asks gets the answer of a farm without.

function onCheckShipArrived() return false end
