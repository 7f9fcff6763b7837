require("common/window")
require("feature_levels/controller")

--- Closes the window first: what follows has one of its own.
local function leadTo(open)
    return function()
        window.close()
        open()
    end
end

--- A tap on the finished well leads to more sprinklers and a deeper well, and to sprinklers that do more.
function showWaterWellUI(well)
    local farm, texts = well:getOwnerScene(), getEngine():getLocalizationManager()
    local player, levels = GlobalData:instance():getPlayerData(), CSprinklerLevelUpController:sharedInstance(farm)
    local function rows()
        local installed = texts:getString("water_well_installed"):gsub("__val0", player:getsprinklersCount(farm))
            :gsub("__val1", player:gettotalSprinklersCount())
        local canImprove = getSprinklerLevel(farm) < levels:getLevelupContext():getMaxLevel()
        return {
            { icon = well.m_areaData:getSprinkerId(), note = installed, caption = "water_well_more",
                pressed = leadTo(function() AddSprinklerUI:show(well) end) },
            { icon = "panelui_sprinkler.png", name = texts:getStringWithInt("sprinkler_up_desc1", getSprinklerLevel(farm)),
                note = texts:getStringWithInt("sprinkler_up_desc2", getCurrSprinklerEffect(farm)),
                caption = canImprove and "water_well_improve" or nil, pressed = leadTo(function() levels:tryLevelUp() end) }
        }
    end
    window.list { name = "water_well", title = "water_well_title", rows = rows }
end
