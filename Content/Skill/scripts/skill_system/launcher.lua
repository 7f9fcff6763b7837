-- The sample farm has no scripts for the skill laboratory. Whoever asks gets the answer of a farm without.

function onSkillLevelUp() end
function itemConsumedInLevelUp() end
function onWillCraft() end
function getSkillOutputValue() return 0 end
function tryPlaySkillOnItem() return false end
function tryHarvestRareSeed() return false end
function getSkillNameById() return "" end
function openSkillLabUI()
    sayMissing()
end
