-- The window of a production house: what it can make.

require("common/note")
require("common/window")
require("production_house/controller")

--- Gives the house that the window shows afterwards.
local function make(house, recipe)
    if not produceInHouse(house, recipe) then
        showNote(window.text("jobs_lack"))
        return house
    end
    local goesOn = GlobalData:instance():getConfigData():getIsProductionHouseAutoSwitchEnabled()
    local other = goesOn and nextProductionHouse(house)
    if not other then window.close() end
    return other
end

function showPanelOfProductionHouse(house)
    local kind = CGameMapHelper:getAreaByObjId(tonumber(house)):getId()
    window.list { name = "production_house", title = "production_house_title", icon = kind, rows = function()
        local rows = {}
        for place, recipe in ipairs(productionHouseRecipes(house)) do
            rows[place] = { icon = recipe.product, note = window.text("jobs_minutes", recipe.minutes),
                goods = recipe.needs, caption = "production_house_make", refusal = refusalOfBarn(recipe.needs),
                pressed = function() house = make(house, recipe) end }
        end
        return rows
    end }
end

function reopenProductionHouseIfNeed() end
