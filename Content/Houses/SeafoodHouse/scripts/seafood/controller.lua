-- The seafood house of the sample farm: what its queue holds, and which fish becomes what.

seafoodReopens = false

function seafoodHouse()
    return CControllerManager:instance():getSeafoodHouseController()
end

--- The fish of the queue, the one that is done first in front: { key, fish, product, done, seconds left }.
function seafoodQueue()
    local house, queue = seafoodHouse(), {}
    for _, key in ipairs(house:getProcessingStateIds()) do
        local fish, product, time = house:getProcessingState(key)
        local left = math.max(0, time - QMGameStateController:getServerTime())
        table.insert(queue, { key = key, fish = fish, product = product, done = time, left = left })
    end
    return queue
end

--- The bubble above the house shows what can be collected.
function isNeedShowSeafoodHouseBubble()
    local first = seafoodQueue()[1]
    local isDone = first ~= nil and first.left == 0
    return isDone, isDone and first.product or 0
end

function getMinLeftTimeProcess()
    local first = seafoodQueue()[1]
    if first then return first.fish, first.left end
    return -1, 0
end

function setSeafoodHouseReopen(reopens) seafoodReopens = reopens end
function getSeafoodHouseReopen() return seafoodReopens end

function getFishIdFromProduct(product)
    for _, fish in ipairs { 700012, 700013, 700016 } do
        if seafoodHouse():canGetProductFromSeafood(product, fish) then return fish end
    end
    return 0
end
