-- Goods that something takes out of the barn, as {item: how many}.

local function barn() return CControllerManager:instance():getBarnController() end

function countInBarn(id) return barn():getProductCount(tonumber(id)) end

function isInBarn(goods)
    for id, count in pairs(goods) do
        if countInBarn(id) < count then return false end
    end
    return true
end

--- What the player is told when it isn't all there (a text's key), or nil.
function refusalOfBarn(goods) return not isInBarn(goods) and "jobs_lack" or nil end

--- False, and nothing is taken, when it isn't all there.
function takeFromBarn(goods)
    if not isInBarn(goods) then return false end
    for id, count in pairs(goods) do barn():deductProductFromStore(tonumber(id), count) end
    return true
end
