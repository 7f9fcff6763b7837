--- Gives the player a reward by the name that it has everywhere, or an item by its number. It flies away from the node.
function giveReward(name, count, from)
    local reward = CollectRewardData:new_local()
    reward:parse(tostring(name), count)
    CRewardAnimator:startAnimation(from, reward, true, GameScene:sharedInstance())
end

function giveRewards(rewards, from)
    for name, count in pairs(rewards) do giveReward(name, count, from) end
end
