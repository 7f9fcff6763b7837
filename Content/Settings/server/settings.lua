--- Which messages the player wants to hear of on the phone.
function request.setNotification(p)
    player.notification_settings = player.notification_settings or {}
    player.notification_settings[p.type .. "_setting"] = p.open == 1
end
