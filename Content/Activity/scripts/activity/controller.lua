-- The sample farm has no scripts for the timed events. Whoever asks gets the answer of a farm without.

function refreshActivityLayer() end
function claimWeeklyReward() end
function showActivityLayer()
    sayMissing()
end
