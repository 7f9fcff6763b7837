--- Features that rise by what the player brings, and the actions that tell of it.
local features = {
    upgradeSprinkler = "sprinkler", upgradeSecondFarmSprinkler = "second_sprinkler", npcLevelUpgrade = "guests",
    petHouseUpgrade = "pet_house", petColumnUpgrade = "pet_slots", cruisesUpgrade = "cruiser", transferUpgrade = "airship"
}
for method, feature in pairs(features) do
    action[method] = function(p)
        local levels = player.feature_levels
        upgrade(levels.data[feature], "paid", levels.setting[feature], p)
    end
end

--- The part of their time that plots with a sprinkler save on the farm that a rule is about.
function sprinklerEffect()
    local levels = player.feature_levels
    if not levels then return 0.15 end
    local sprinklers = levels.data[farm == player.second_farm and "second_sprinkler" or "sprinkler"]
    return levels.setting.sprinkler_effects[sprinklers.level] / 100
end
