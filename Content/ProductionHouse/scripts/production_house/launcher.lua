-- The sample farm has no scripts for the recipes of the production house. Whoever asks gets the answer of a farm without.

function showPanelOfProductionHouse()
    sayMissing()
end
function reopenProductionHouseIfNeed() end
