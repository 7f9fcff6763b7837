require("common/note")
require("feature_levels/controller")

--- A tap on the finished well leads to more sprinklers and a deeper well, and at its last level to better sprinklers.
function showWaterWellUI(well)
    local record, farm = well.m_areaData, well:getOwnerScene()
    local sprinklers = CSprinklerLevelUpController:sharedInstance(farm)
    local isDeepest = record:getUpgradeLevel() >= record:getMaxUpgradeLevel()
    if isDeepest and getSprinklerLevel(farm) < sprinklers:getLevelupContext():getMaxLevel() then
        sprinklers:tryLevelUp()
    else
        AddSprinklerUI:show(well)
    end
end
