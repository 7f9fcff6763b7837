-- For some days, the time machine brings stories that follow each other. The server sends {"start_id", "end_time"}.

local journey = { start_id = 0, end_time = 0 }

function parseDataLua_time_machine(text) journey = cjson.decode(text) end

function time_machine_taskTimeLeft()
    return math.max(0, math.floor(journey.end_time - QMGameStateController:getServerTime()))
end
function time_machine_taskRemainDays() return math.floor(time_machine_taskTimeLeft() / 86400) end
function time_machine_taskGetStartID() return journey.start_id end

--- Answers whether it knows what follows, and that: the stories have their numbers in a row.
function time_machine_taskCompleted(id)
    local following = CTaskService:instance():getStoryData(id + 1)
    return true, following and following:getStoryType() == "time_machine" and id + 1 or 0
end

--- All stories of a journey have the icon of the first, with their number.
function time_machine_shouldUseNewPanel() return true end

--- The journeys of the sample farm have no stages.
function time_machine_islastTaskInStage() return 0 end
function time_machine_taskCheckout() end
