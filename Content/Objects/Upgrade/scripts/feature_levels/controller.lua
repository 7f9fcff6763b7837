-- The levels of features that are no buildings. The server sends {"setting": {feature: its levels}, "data": {feature: {"level",
-- "paid"}}}.

local data, setting = {}, {}

local features = {
    sprinkler = function() return CSprinklerLevelUpController:sharedInstance(1) end,
    second_sprinkler = function() return CSprinklerLevelUpController:sharedInstance(2) end,
    guests = function() return CNpcLevelUpController:sharedInstance() end,
    pet_house = function() return CPetHouseLevelupController:sharedInstance() end,
    pet_slots = function() return CPetSlotLevelupController:sharedInstance() end,
    cruiser = function() return CruiserLevelupController:sharedInstance() end
}

--- The airship's station is built with its farm, so it is told when it stands there.
function tellFeatureLevels(feature, controller)
    local state, context = data[feature], controller:getLevelupContext()
    if not state then return end
    local levels = cjson.encode(setting[feature])
    context:clear()
    context:parseLevelupConfig(levels, #levels)
    for item, count in pairs(state.paid) do context:addLevelupData(item, count) end
    context:setCurrentLevel(state.level)
end

function parseDataLua_feature_levels(text)
    local sent = cjson.decode(text)
    data, setting = sent.data, sent.setting
    for feature, controller in pairs(features) do tellFeatureLevels(feature, controller()) end
    for farm = 1, 2 do CSprinklerLevelUpController:sharedInstance(farm):setCurrSprinklerEffect(getCurrSprinklerEffect(farm)) end
end

function getFeatureLevel(feature) return data[feature] and data[feature].level or 0 end
function setFeatureLevel(feature, level)
    if data[feature] then data[feature].level = level end
end

-- Sprinklers save more time with each level. "sprinkler/controller.lua" asks for these.

local function sprinklers(farm) return farm == 1 and "sprinkler" or "second_sprinkler" end

function getSprinklerLevel(farm) return math.max(1, getFeatureLevel(sprinklers(farm))) end
function getSprinklerLevelEffect(level) return (setting.sprinkler_effects or {})[tostring(level)] or 15 end
function getCurrSprinklerEffect(farm) return getSprinklerLevelEffect(getSprinklerLevel(farm)) end

function onSprinklerLevelUp(level, farm)
    setFeatureLevel(sprinklers(farm), level)
    CSprinklerLevelUpController:sharedInstance(farm):setCurrSprinklerEffect(getSprinklerLevelEffect(level))
end
