-- Who has helped the player. The sample farm keeps no list of those who fertilized.

require("collectable_decoration/cleaners")

function showBuddyCleanDecoInfoLayer() showCleaners() end
function showBuddyFertilizeInfoLayer() end
