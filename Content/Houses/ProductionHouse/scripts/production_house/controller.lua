-- What the production houses make, by the number of the house.
-- The server sends {"producing": {house: {"product", "start", "quick"}}, "setting": {"recipes": [{"product", "qty",
-- "needs": {item: count}, "minutes", "op"}]}}. A "type" says that no goods come of it, but what UserProperty counts.

require("common/barn")
require("common/save")

ProductionHouseController = {}

local recipes, producing = {}, {}

function parseDataLua_production_house(text)
    local data = cjson.decode(text)
    recipes, producing = data.setting.recipes, data.producing
end

--- Those of one house: it is the producer of what they make.
function productionHouseRecipes(house)
    local own, kind = {}, CGameMapHelper:getAreaByObjId(tonumber(house)):getId()
    for _, recipe in ipairs(recipes) do
        if GlobalData:instance():getStoreData(recipe.product):getProducer() == kind then table.insert(own, recipe) end
    end
    return own
end

--- Another house of the same kind that has nothing to do, or nil.
function nextProductionHouse(house)
    local kind = CGameMapHelper:getAreaByObjId(tonumber(house)):getId()
    local houses = CGameMapHelper:getAreasToArrayById(kind)
    for place = 0, houses:count() - 1 do
        local other = tostring(houses:objectAtIndex(place):getObjectId())
        if not producing[other] then return other end
    end
end

--- Takes what the recipe needs out of the barn. False when it isn't all there.
function produceInHouse(house, recipe)
    if not takeFromBarn(recipe.needs) then return false end
    producing[house] = { product = recipe.product, start = math.floor(QMGameStateController:getServerTime()) }
    saveAction("produceInHouse", { oid = house, product = recipe.product })
    CGameMapHelper:getAreaByObjId(tonumber(house)):startProducing()
    return true
end

function ProductionHouseController:getProducingData(house)
    local run = producing[house]
    for _, recipe in ipairs(run and recipes or {}) do
        if recipe.product == run.product then
            return { productId = tostring(run.product), productType = recipe.type, productQty = recipe.qty,
                startTime = run.start, endTime = run.start + recipe.minutes * 60, op = recipe.op,
                quickFinished = run.quick or false }
        end
    end
end

function ProductionHouseController:removeProducingData(house)
    producing[house] = nil
end

function ProductionHouseController:setQuickenStatus(house, isQuick)
    if producing[house] then producing[house].quick = isQuick end
end

--- Work goes on while the house is stored.
function ProductionHouseController:updateProducingData() end

function setSelProductForProductionHouse() end
