--- The gift for a new version is given once. The version document says what it is.
function action.updating_gift_reward(p)
    local version = tostring(p.version_num)
    local gift = (player.updating_gift or {})[version]
    if not gift or gift.is_rewarded then return end
    gift.is_rewarded = true
    local announced = (request.get_version().updating_gift or {})[version]
    if announced then reward(announced.reward_type, announced.reward_quantity) end
end

local function rating()
    player.rating_info = player.rating_info or {}
    return player.rating_info
end
function action.saveNextShowLevel(p) rating().nextShowLevel = p.nextShowLevel end
function action.rateReward(p) rating().rateStatus = p.rateStatus end
function action.saveLastClientVersion(p) rating().client_version = tostring(p.client_version) end
