-- The sample farm has no scripts for the flower garden. Whoever asks gets the answer of a farm without.

function garden_showRegisterFx() end
function garden_hideRegisterFx() end
function garden_acceptGardenRewardFromMessage() end
function gardenOnTouchUnlockArea()
    sayMissing()
end
