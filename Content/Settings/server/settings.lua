--- Which messages the player wants to hear of on the phone.
function request.setNotification(p)
    player.notification_settings = player.notification_settings or {}
    player.notification_settings[p.type .. "_setting"] = p.open == 1
end

--- Portraits, and the frames around them.
function gift.avatar(id) player.farmstatus.avatars[id] = 1 end
function gift.avatar_bolder(id) player.farmstatus.frames[id] = 1 end
