-- The sample farm has no scripts for the timed events. Whoever asks gets the answer of a farm without.

--- The starry sky lasts until the server's {"sky_end"}.
local skyEnd = 0
function parseDataLua_more_activities(text) skyEnd = cjson.decode(text).sky_end end
function starry_sky_timeLeft() return math.floor(skyEnd - QMGameStateController:getServerTime()) end

function more_activities_IsActivityStoryReady() return false end
function more_activities_achievement_dispatch() return 1 end
function more_activities_IsActivityCollectMachineOpen() return false end
function chess_board_AddDice() end
function more_activities_isActivityActived() return false end
function more_activities_achievement_sprite() end
function more_activities_AddActivityMaterials() end
function more_activities_OpenPanel()
    sayMissing()
end
