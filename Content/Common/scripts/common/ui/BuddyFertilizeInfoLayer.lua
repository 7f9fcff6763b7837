-- Who has helped the player.

require("collectable_decoration/cleaners")
require("neighbor/helpers")

function showBuddyCleanDecoInfoLayer() showCleaners() end
function showBuddyFertilizeInfoLayer() showHelpers() end
