--- Pets grow with what they eat. Their biscuits lie in the barn.

table.insert(watchers, function(name, _, _, p)
    if name == "feedPet" then add(player.pet_system.fed, p.job) end
end)

local biscuit = 650020
function featureReward.pet_cookie(count) store(biscuit, count) end

function action.exchangePetFood(p)
    for id, count in pairs(player.pet_system.setting.bake.needs) do consume(id, count) end
    store(biscuit, player.pet_system.setting.bake.count)
end

local function unpackFood(id, count, record)
    store(record.foodID, record.foodNum * count)
end
purchase.super_pet_food = unpackFood
gift.super_pet_food = unpackFood
