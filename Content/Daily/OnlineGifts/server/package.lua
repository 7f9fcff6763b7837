function action.get_onlinegiftpackage_reward(p)
    local package = player.onlinegiftpackage
    package.data = type(package.data) == "table" and package.data or list()
    package.data:insert { step_num = p.step_num }
    for name, count in pairs(package.config[p.step_num].rewards) do storeOrReward(name, count) end
end

function action.onlinegiftrecord(p)
    player.onlinegiftpackage.status = { stepid = p.stepid, seconds = p.seconds }
end
