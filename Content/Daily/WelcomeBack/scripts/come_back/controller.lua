-- The sample farm has no scripts for rewards for those who return. Whoever asks gets the answer of a farm without.

function onAddNeighbor() end
function onAddBuddy() end
function onAcceptTask() end
function onDropTask() end
function isCBOKForShow() return false end
function createCBHudIcon() end
