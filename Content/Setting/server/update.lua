--- The gift for a new version is given once.
function action.updating_gift_reward(p)
    local gift = (player.updating_gift or {})[tostring(p.version_num)]
    if gift then gift.is_rewarded = true end
end

local function rating()
    player.rating_info = player.rating_info or {}
    return player.rating_info
end
function action.saveNextShowLevel(p) rating().nextShowLevel = p.nextShowLevel end
function action.rateReward(p) rating().rateStatus = p.rateStatus end
function action.saveLastClientVersion(p) rating().client_version = tostring(p.client_version) end
