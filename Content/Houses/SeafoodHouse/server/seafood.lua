--- Fish are prepared in a queue; the game draws what each becomes.
function action.seaFoodProduce(p, time)
    local seafood = player.seafood
    consume(p.fish_id)
    seafood.data = seafood.data or {}
    seafood.data.queue = seafood.data.queue or list()
    local products = {}
    for id in tostring(p.products):gmatch("%d+") do products[tonumber(id)] = 1 end
    local deadline = time + seafood.setting.process[p.fish_id].process_time
    seafood.data.queue:insert { id = p.fish_id, deadline = deadline, unique_key = tostring(p.unique_key), products = products }
    return p.fish_id
end

--- How many of a product its recipe gives.
local function countOf(recipe, id)
    if recipe.basic.id == id then return recipe.basic.num end
    for _, rare in ipairs(recipe.rare or {}) do
        if rare.id == id then return rare.num end
    end
    return 0
end

function action.seaFoodGet(p)
    local seafood = player.seafood
    for place, state in ipairs(seafood.data.queue) do
        if state.unique_key == tostring(p.unique_key) then
            local recipe = seafood.setting.process[state.id].products
            for id in pairs(state.products) do storeOrReward(id, countOf(recipe, id)) end
            return seafood.data.queue:remove(place).id
        end
    end
end
