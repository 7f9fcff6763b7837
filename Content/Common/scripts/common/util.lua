--- Somebody else answered in the server's place, or its certificate isn't valid on the device's date.
local certificateRefused = 1021660

--- What the player reads when the farm can't be reached, and below it what the support asks for.
function GetErrorCodeMsg(code, farmId)
    local key = code == certificateRefused and "wifi_or_date" or "ALERT_INTERNET_ERROR_CODE"
    local message = "\27[icon=no_connection.png]" .. getEngine():getLocalizationManager():getStringWithInt(key, code)
    return farmId and farmId ~= "" and message .. ", ID " .. farmId or message
end

--- How the player calls a currency.
function getUserPropertyName(currency)
    return getEngine():getLocalizationManager():getString("hud_" .. currency)
end

--- A farm loads: scripts may ask for files of their own.
function lua_addResources(downloads)
    require("farm_theme/launcher")
    addThemeResources(downloads)
end

--- The ground that a farm gets in place of this one: "" is the same.
function checkMapPath(path)
    require("farm_theme/launcher")
    return getThemedGround(path)
end

--- The side of the game's name on the loading screen.
function util_getLogoPos()
    return "left"
end

--- The sparkles when a building has grown.
function lua_showBuildingUpgradeAnimation(building, effect, x, y, scale)
    effect:setPosition(x, y)
    effect:setScale(scale)
    effect:runAction(Sequence:create({ Delay:create(1.5), RemoveSelf:create() }))
    building:getParent():addChild(effect, building:getZOrder() + 1)
end
