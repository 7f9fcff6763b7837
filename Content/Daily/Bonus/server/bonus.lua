--- Once a day, and the more the longer the player comes each day.
catchups[#catchups + 1] = function(time)
    local bonus, day = player.daily_gift, dayOf(time)
    if not bonus then return end
    local last = player.server.bonus_day or day - 1
    bonus.first_login = last ~= day
    if last == day then return end
    bonus.is_rewarded = false
    bonus.login_gap_days = day - math.max(last, player.server.last_played or 0) - 1
    if bonus.login_gap_days > 0 then
        bonus.last_continuous_day, bonus.continuous_day = bonus.continuous_day or 0, 0
    end
    bonus.continuous_day = (bonus.continuous_day or 0) + 1
    bonus.max_continuous_day = math.max(bonus.max_continuous_day or 0, bonus.continuous_day)
    bonus.new_bonus_left_days = math.max(0, (bonus.new_bonus_left_days or 0) - 1)
    player.server.bonus_day = day
end

--- Who plays over midnight comes that day, too.
watchers[#watchers + 1] = function() player.server.last_played = today() end

--- What today's claim brings; nothing when it is a package, which the game asks for. The game finds it by the same rules.
local function gainOf(bonus)
    local setting, day, left = bonus.setting, bonus.continuous_day, bonus.new_bonus_left_days or 0
    local special = (setting.special_reward or {})[day]
    if special or left < 1 then return special or day % 5 ~= 0 and setting.reward[day % 5 + 1] end
    return setting.New_reward[math.min(math.max(0, 5 - left), 4) + 1]
end

function action.getDailyBonusReward()
    local bonus = player.daily_gift
    local gain = gainOf(bonus)
    if bonus.is_rewarded or not gain then return end
    bonus.is_rewarded = true
    reward(gain.item_type, gain.num)
end

--- Every fifth day brings a package, which the game opens.
function request.getDailyBonusReward()
    local bonus = player.daily_gift
    if bonus.is_rewarded or gainOf(bonus) then return { error = "there is no package today" } end
    bonus.is_rewarded = true
    local packages = bonus.setting.reward[1]
    local package = packages[math.min(bonus.continuous_day / 5, #packages)]
    if not package then return { reward = {} } end
    reward(package.item_type, package.num)
    return { reward = { [package.item_type] = package.num } }
end

function action.renewDailyBonus(p)
    local bonus = player.daily_gift
    if tostring(p.confirm) == "true" then
        bonus.continuous_day = bonus.continuous_day + (bonus.last_continuous_day or 0)
        bonus.max_continuous_day = math.max(bonus.max_continuous_day or 0, bonus.continuous_day)
    end
    bonus.last_continuous_day, bonus.login_gap_days = 0, 0
end

function action.dailyBonusNewbieStart(_, time)
    player.daily_gift.newbie_deadline = time + player.daily_gift.setting.duration
end

--- One for each date, in the order of the days that have a present.
function action.dailyBonusReceiveNewbieBonus(_, time)
    local bonus, date, count = player.daily_gift, os.date("%Y-%m-%d", time), 1
    bonus.newbie_days = bonus.newbie_days or {}
    if bonus.newbie_days[date] then return end
    for _ in pairs(bonus.newbie_days) do count = count + 1 end
    bonus.newbie_days[date] = 1
    if bonus.setting.newbie_rewards[count] then reward(bonus.setting.newbie_rewards[count], 1) end
end
