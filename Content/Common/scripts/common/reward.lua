--- Gives the player a reward by the name that it has everywhere, or an item by its number.
local function read(name, count)
    local reward = CollectRewardData:new_local()
    reward:parse(tostring(name), count)
    return reward
end

function payReward(name, count) CRewardAnimator:addReward(read(name, count), false) end

--- The same where it flies away from a node.
function giveReward(name, count, from)
    CRewardAnimator:startAnimation(from, read(name, count), true, GameScene:sharedInstance())
end

function giveRewards(rewards, from)
    for name, count in pairs(rewards) do giveReward(name, count, from) end
end
