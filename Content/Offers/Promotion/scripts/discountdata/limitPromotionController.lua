-- When the kitchen's fire burns low, a box of matches is cheap for an hour. Once a day.
local matches, price, low = 2642, 60, 3

function LimitPromotionController_onResourceDeducted(resource, left)
    local memory, now = ServerStoredData:instance(), math.floor(QMGameStateController:getServerTime())
    local day = math.floor(now / 86400)
    if resource ~= "power" or left > low or memory:getIntegerForKey("matches_offered", 0) == day then return end
    memory:setIntegerForKey("matches_offered", day)
    LimitPromotionController:getInstance():onItemActived(matches, now, now + 3600, "coins", price, 0, 1)
end
