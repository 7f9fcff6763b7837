--- What the game keeps here under names of its own, as texts.
function action.setClientInfo(p)
    for name, value in pairs(p) do player.clientInfo[name] = tostring(value) end
end

function action.setPlayerName(p)
    player.username = tostring(p.name)
    player.change_name_times = (player.change_name_times or 0) + 1
end
