-- The sample farm has no scripts for the fishing skills. Whoever asks gets the answer of a farm without.

function showMarineLabMainLayer()
    sayMissing()
end
function showMarineLabSkillIntroLayer(skill)
    sayMissing()
end
