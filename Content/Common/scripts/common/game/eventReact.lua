--- The player is back after a moment, and the farm stands as it was. Nobody notices now how long cleaning up takes.
function onEventLua_onResumeWithLightload()
    collectgarbage()
end

function onEventLua_onItemPurchased() end
