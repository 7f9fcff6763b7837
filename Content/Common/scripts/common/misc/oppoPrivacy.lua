-- The privacy notice of the stores whose players agree to it in the game.

local agreed, refused = 1, 2

--- Asks the player, and whoever refuses leaves the game. In the settings the notice is only read again.
function OppoPrivacyLayer_show(isOnlyRead)
    local notice = getEngine():getLocalizationManager():getString("privacy_notice")
    if isOnlyRead then
        QMAlertWindow:Show(0, notice, nil, "OK")
        return
    end
    local answer
    local function tell(response)
        QMSToraviService:getInstance():privacyResponse(response)
        QMAlertWindowLuaDelegate:destroy(answer)
    end
    answer = QMAlertWindowLuaDelegate:create(function() tell(agreed) end, function() tell(refused) end)
    QMAlertWindow:Show(0, notice, answer, "OK", "cancel")
end
