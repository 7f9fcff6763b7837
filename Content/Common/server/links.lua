--- What the makers' links promise, by the name in the link. Each is good for once.
local presents = {
    spring = { ["3201"] = 2 },
}

function request.getDeepLinkReward(p)
    local present = presents[p.fb_reward]
    player.server.links = player.server.links or {}
    if not present or player.server.links[p.fb_reward] then return { data = { pop = "system_message" } } end
    player.server.links[p.fb_reward] = true
    for id, count in pairs(present) do add(player.gifts, tonumber(id), count) end
    return { data = { pop = "gift_box", reward = present } }
end
