-- The sample farm has no scripts for the airship. Whoever asks gets the answer of a farm without.
require("feature_levels/controller")

function g_AirshipOnLevelup(level) setFeatureLevel("airship", level) end
function launch_transfer()
    sayMissing()
end
