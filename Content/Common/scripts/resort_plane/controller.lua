-- The sample farm has no scripts for the resort at the sea. Whoever asks gets the answer of a farm without.

function ResortPlaneController_canItemBeUsedForupdate() return false end
