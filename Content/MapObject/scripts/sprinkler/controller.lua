require("common/note")

--- A tap on the finished well.
function showWaterWellUI()
    showPaper(paperLabel(getEngine():getLocalizationManager():getString("water_well_info"), 22, 420), 3)
end

--- How much faster plots with a sprinkler grow, in percent.
function sprinkler_getEffect()
    return 20
end
