require("pet_team/controller")

function PetTeamReceiveRTMsg() end
function petTeamShowGuideLayerIfNeed() return false end
showPetTeamLayer, showLockedTipLayer = showPetTeamWindow, showPetTeamWindow
