-- What the game asks about guests. They land on the helipad, live in a house of their own and eat in the coffee house.

require("common/note")

local everCame, bargainsAlone = "has_invite_npc", "npc_auto_bargain"

function npc_hasNPCEverExisted() return ServerStoredData:instance():getBoolForKey(everCame, false) end
function noteFirstGuest()
    if not npc_hasNPCEverExisted() then ServerStoredData:instance():setBoolForKey(everCame, true) end
end

function getGuestHouseLevel() return CNpcLevelUpController:sharedInstance():getLevelupContext():getCurrentLevel() end

--- What its next level takes.
function showGuestHouse()
    local house = CNpcLevelUpController:sharedInstance()
    if house:getLevelupContext():canLevelup() then house:tryLevelUp() else showNote(window.text("guest_center_largest")) end
end

--- Guests may pay by themselves when they have eaten.
function isNpcAutoBargainOn() return ServerStoredData:instance():getBoolForKey(bargainsAlone, false) end
function setNpcAutoBargainMode(on)
    ServerStoredData:instance():setBoolForKey(bargainsAlone, on)
    require("endless_quest/controller")
    EQController_checkStatus()
end

function npc_system_forceStoreRoadOrPond() end
