-- The sample farm has no scripts for the list of a friend's help. Whoever asks gets the answer of a farm without.

function showBuddyCleanDecoInfoLayer() end
function showBuddyFertilizeInfoLayer() end
