--- Each day of the month has its reward. A new month begins with no day signed, and what the last one lacked can be bought
--- for some days.
local daysOfOffer = 5
local panda = 41028 --- worth as much as a whole month's reward

local function isSigned(day)
    for _, signed in ipairs(player.calendar.history) do
        if signed == day then return true end
    end
    return false
end

--- The days of a month end with the day before the next one's first.
local function countDays(year, month) return os.date("*t", os.time{ year = year, month = month + 1, day = 0 }).day end

local function offerLastMonth(calendar, time)
    if not calendar.currentMonth or calendar.getBigReward then return end
    local missed = 0
    for day = 1, countDays(calendar.currentYear, calendar.currentMonth) do missed = missed + (isSigned(day) and 0 or 1) end
    calendar.lastMonthDays, calendar.lastMonthReward, calendar.getLastMonthReward = missed, panda, false
    calendar.getLastMonthRewardLimit = time + daysOfOffer * 86400
end

catchups[#catchups + 1] = function(time)
    local calendar, today = player.calendar, os.date("*t", time)
    if not calendar then return end
    if calendar.currentMonth ~= today.month or calendar.currentYear ~= today.year then
        offerLastMonth(calendar, time)
        calendar.history, calendar.getBigReward, calendar.cumulative_history = list(), false, {}
    end
    calendar.currentYear, calendar.currentMonth, calendar.currentDay = today.year, today.month, today.day
    calendar.timeleft = nextDay(time) - time
end

local function sign(day)
    if isSigned(day) then return end
    player.calendar.history:insert(day)
    reward(player.calendar.data[day], 1)
end

--- The day is that on which the player did it, whenever it is saved.
function action.dailySign(_, time)
    local day = os.date("*t", time)
    if day.month == player.calendar.currentMonth then sign(day.day) end
end

function action.spendRcForCalendarSign(p)
    sign(p.day)
end

function action.spendRcForCalendarBigReward()
    for day = 1, countDays(player.calendar.currentYear, player.calendar.currentMonth) do sign(day) end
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
