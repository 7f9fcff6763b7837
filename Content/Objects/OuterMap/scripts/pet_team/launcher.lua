-- The sample farm has no scripts for the team of pets. Whoever asks gets the answer of a farm without.

function PetTeamReceiveRTMsg() end
function petTeamShowGuideLayerIfNeed() return false end
function showPetTeamLayer()
    sayMissing()
end
showLockedTipLayer = showPetTeamLayer
