-- The sample farm has no scripts for the airship. Whoever asks gets the answer of a farm without.

function g_AirshipOnLevelup() end
function launch_transfer()
    sayMissing()
end
