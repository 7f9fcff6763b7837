require("common/window")
require("feature_levels/controller")

--- A tap on the finished well leads to more sprinklers and a deeper well, and to sprinklers that do more.
function showWaterWellUI(well)
    local farm, texts = well:getOwnerScene(), getEngine():getLocalizationManager()
    local player, levels = GlobalData:instance():getPlayerData(), CSprinklerLevelUpController:sharedInstance(farm)
    local canImprove = getSprinklerLevel(farm) < levels:getLevelupContext():getMaxLevel()
    window.list { name = "water_well", title = "water_well_title", icon = well.m_areaData:getId(), rows = function()
        return {
            {
                icon = well.m_areaData:getSprinkerId(), caption = "water_well_more",
                note = window.text("water_well_installed", player:getsprinklersCount(farm), player:gettotalSprinklersCount()),
                pressed = function()
                    window.close()
                    AddSprinklerUI:show(well)
                end
            },
            {
                icon = well.m_areaData:getSprinkerId(), caption = canImprove and "water_well_improve" or nil,
                name = texts:getStringWithInt("sprinkler_up_desc1", getSprinklerLevel(farm)),
                note = texts:getStringWithInt("sprinkler_up_desc2", getCurrSprinklerEffect(farm)),
                pressed = function()
                    window.close()
                    levels:tryLevelUp()
                end
            }
        }
    end }
end
