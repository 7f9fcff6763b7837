-- The sample farm has no scripts for the skill laboratory. Whoever asks gets the answer of a farm without.

function SkillController_setupLevelUpJump() end
function SkillController_showPlayLayer() end
function SkillController_onUseProfessionTicket() end
function showSkillLayer()
    sayMissing()
end
