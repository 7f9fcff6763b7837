-- The sample farm has no scripts for communities and the third farm. Whoever asks gets the answer of a farm without.

require("common/note")
require("common/save")

function family_syncMessages() end
function family_getFireBuff() return 0 end
function FamilyController_tryToShowTutorail() return false end
function FamilyController_openFamily() showNote(window.text("family_by_post")) end

--- An invitation that was answered doesn't come again.
function FamilyController_processFamilyInvite(id)
    saveAction("answerFamilyInvite", { id = id })
end

function family_getJoinedGroupLevel() return 0 end
function family_getProductionHouseBuff() return 0 end
