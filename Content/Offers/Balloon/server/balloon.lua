--- One balloon brings one reward.
function request.rc_balloon_reward()
    local balloon = player.rc_balloon
    if not balloon or balloon.has_got then return {} end
    balloon.has_got = true
    credit("rc", 2)
    return { item_type = "rc", num = 2 }
end
