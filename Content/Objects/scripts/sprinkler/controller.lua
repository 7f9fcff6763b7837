require("common/note")

--- A tap on the finished well: it can be dug deeper, up to its last level.
function showWaterWellUI(well)
    local record = well.m_areaData
    if record:getUpgradeLevel() < record:getMaxUpgradeLevel() then
        local panel = IncompleteLevelUpUI:new(well, false)
        GameScene:sharedInstance():showIncompleteLevelUpUI(panel, "IncompleteLevelUpUI")
    else
        showNote(getEngine():getLocalizationManager():getString("water_well_info"))
    end
end
