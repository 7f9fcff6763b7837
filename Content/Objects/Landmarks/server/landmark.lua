--- The first landmark of its kind makes room for more building points, once it stands. `player.landmark` lists the kinds.

watchers[#watchers + 1] = function(name, id)
    if name ~= "add_object" and name ~= "finish_invite_object" then return end
    local record = item(id)
    if not record.dev_point_maxup or (name == "add_object" and record.constructible) then return end
    player.landmark = player.landmark or list()
    for _, known in ipairs(player.landmark) do
        if known == id then return end
    end
    player.landmark:insert(id)
    player.mobile_game_config.dp_max = player.mobile_game_config.dp_max + record.dev_point_maxup
end

--- The configuration is read anew at each start of the server.
catchups[#catchups + 1] = function()
    local most = ((read("player.json") or {}).mobile_game_config or {}).dp_max
    if not most then return end
    for _, id in ipairs(player.landmark or {}) do
        local isKnown, record = pcall(item, id)
        most = most + (isKnown and record.dev_point_maxup or 0)
    end
    player.mobile_game_config.dp_max = most
end
