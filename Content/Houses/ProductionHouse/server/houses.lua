--- Each production house makes one thing at a time, from goods of the barn.

function action.produceInHouse(p, time)
    local state = player.production_house
    if state.producing[p.oid] then error("the house is at work") end
    for _, recipe in ipairs(state.setting.recipes) do
        if recipe.product == p.product then
            for id, count in pairs(recipe.needs) do consume(id, count) end
            state.producing[p.oid] = { product = p.product, start = time }
        end
    end
end

function action.quickFinishProductHouse(p)
    player.production_house.producing[p.oid].quick = true
end

function action.getProductionHouseProduct(p)
    local producing = player.production_house.producing
    if not producing[p.oid] then error("the house has made nothing") end
    producing[p.oid] = nil
    apply(purchase, p.relationshipid, p.qty)
    return p.relationshipid
end
