-- What production houses make, by the number of the house. The sample has no recipes, so nothing begins.

local producing = {}

ProductionHouseController = {}

function ProductionHouseController:getProducingData(house)
    return producing[house]
end

function ProductionHouseController:removeProducingData(house)
    producing[house] = nil
end

function ProductionHouseController:setQuickenStatus(house, isQuick)
    if producing[house] then
        producing[house].quicken = isQuick
    end
end

function ProductionHouseController:updateProducingData() end

function setSelProductForProductionHouse() end
