--- Each day of the month has its reward. A new month begins with no day signed.
catchups[#catchups + 1] = function(time)
    local calendar, today = player.calendar, os.date("*t", time)
    if not calendar then return end
    if calendar.currentMonth ~= today.month or calendar.currentYear ~= today.year then
        calendar.history, calendar.getBigReward, calendar.cumulative_history = list(), false, {}
    end
    calendar.currentYear, calendar.currentMonth, calendar.currentDay = today.year, today.month, today.day
    calendar.timeleft = 86400 - (today.hour * 3600 + today.min * 60 + today.sec)
end

local function sign(day)
    player.calendar.history:insert(day)
    reward(player.calendar.data[day], 1)
end

function action.dailySign()
    sign(player.calendar.currentDay)
end

function action.spendRcForCalendarSign(p)
    sign(p.day)
end

function action.spendRcForCalendarBigReward()
    local isSigned = {}
    for _, day in ipairs(player.calendar.history) do isSigned[day] = true end
    for day = 1, 31 do
        if not isSigned[day] and player.calendar.data[day] then sign(day) end
    end
end

--- Premium currency is counted by the game.
function action.getCalendarBigReward()
    player.calendar.getBigReward = true
    if item(player.calendar.big_reward).kind ~= "rc" then reward(player.calendar.big_reward, 1) end
end

function action.getCalendarLastMonthReward()
    player.calendar.getLastMonthReward = true
    reward(player.calendar.lastMonthReward, 1)
end

function action.calendarReceiveCumulativeReward(p)
    player.calendar.cumulative_history = player.calendar.cumulative_history or {}
    player.calendar.cumulative_history[p.day] = 1
    if player.calendar.cumulative_login_reward[p.day] then reward(player.calendar.cumulative_login_reward[p.day], 1) end
end
