-- The window of a production house: what it can make.

require("common/note")
require("common/window")
require("production_house/controller")

local rowHeight = 100

local function make(house, recipe)
    if produceInHouse(house, recipe) then
        window.close()
    else
        showNote(window.text("production_house_lacks"))
    end
end

local function addRow(frame, menu, house, recipe, y)
    local name = GlobalData:instance():getStoreData(recipe.product):getName()
    local time = window.text("production_house_minutes"):gsub("%%@", recipe.minutes)
    frame:addChild(window.icon(recipe.product, 70, 80, y))
    frame:addChild(window.label(name, 24, 200, y + 14))
    frame:addChild(window.label(time, 18, 200, y - 16))
    local x = 330
    for id, count in pairs(recipe.needs) do
        local inBarn = CControllerManager:instance():getBarnController():getProductCount(tonumber(id))
        frame:addChild(window.icon(tonumber(id), 50, x, y))
        frame:addChild(window.label(inBarn .. "/" .. count, 22, x + 62, y))
        x = x + 120
    end
    menu:addChild(window.button(window.text("production_house_make"), function() make(house, recipe) end,
        frame:getContentSize().width - 110, y))
end

function showPanelOfProductionHouse(house)
    window.show("production_house", "production_house_title", Size(680, 440), function(frame, menu, size)
        for place, recipe in ipairs(productionHouseRecipes(house)) do
            addRow(frame, menu, house, recipe, size.height - 70 - (place - 0.5) * rowHeight)
        end
    end)
end

function reopenProductionHouseIfNeed() end
