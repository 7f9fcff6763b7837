require("common/note")
require("rare_seeds/controller")

--- Whoever looks for one kind of seed gets it into the hand.
function showRareSeedsBarnLayerForSeed(seed)
    if (tonumber(rareSeeds.seeds[tostring(seed)]) or 0) > 0 then
        plantRareSeed(seed)
    else
        showNote(getEngine():getLocalizationManager():getString("rare_seed_none"))
    end
end
showRareSeedsBarnLayerForTask = showRareSeedsBarnLayerForSeed
