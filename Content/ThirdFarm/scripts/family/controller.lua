-- The sample farm has no scripts for communities and the third farm. Whoever asks gets the answer of a farm without.

function family_syncMessages() end
function family_getFireBuff() return 0 end
function FamilyController_tryToShowTutorail() return false end
function FamilyController_openFamily()
    sayMissing()
end
function acceptFamilyInvite() end

--- An invitation that was answered doesn't come again.
function FamilyController_processFamilyInvite(id)
    local parameters = Dictionary:create()
    parameters:setObject(String:create(id), "id")
    QMGameStateController:instance():saveAction(nil, "genericAction", "answerFamilyInvite", parameters, 0, 1, true)
end

function family_getJoinedGroupLevel() return 0 end
function family_getProductionHouseBuff() return 0 end
