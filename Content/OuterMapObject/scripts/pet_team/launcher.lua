-- The sample farm has no scripts for the team of pets. Whoever asks gets the answer of a farm without.

function PetTeamReceiveRTMsg() end
function showLockedTipLayer() end
function petTeamShowGuideLayerIfNeed() end
function showPetTeamLayer()
    sayMissing()
end
