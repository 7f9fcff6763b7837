--- A new wheel each day, with the reward of each turn: the game only shows how the wheel comes to rest on it.
local function renew(time)
    local wheel, day = player.lucky_wheel, dayOf(time)
    if not wheel or not wheel.setting or (wheel.deadline or 0) > time then return end
    -- A prize may wait still. The game doesn't count its currency any more.
    local stage = not wheel.rewarded and (wheel.stages or {})[wheel.spin_time or 0]
    local isKnown, prize = pcall(item, stage and stage.reward)
    if isKnown and prize.type == "currency" then
        credit(prize.kind, prize.quantity)
    elseif isKnown then
        reward(stage.reward, 1)
    end
    wheel.deadline = nextDay(time)
    wheel.spin_time, wheel.rewarded, wheel.bought = 0, false, true
    wheel.stages = list{}
    for number, setting in ipairs(wheel.setting.stages) do
        local all = {}
        for _, tier in ipairs(setting.items) do
            for _, id in ipairs(tier) do all[#all + 1] = id end
        end
        local place = (day * 7 + number * 5) % #all + 1
        wheel.stages:insert { items = copy(setting.items), cost = setting.cost, reward = all[place] }
    end
end

catchups[#catchups + 1] = renew

function request.refreshLuckyWheel()
    renew(now())
    local wheel = copy(player.lucky_wheel or {})
    wheel.is_refreshed = true
    return wheel
end

function action.getWheelSpin(p)
    local wheel = player.lucky_wheel
    if p.spin_time ~= wheel.spin_time + 1 then return end
    wheel.spin_time, wheel.rewarded, wheel.bought = p.spin_time, false, false
end

--- Currency is counted by the game.
function action.getWheelReward()
    local wheel = player.lucky_wheel
    if wheel.rewarded or wheel.spin_time < 1 then return end
    wheel.rewarded = true
    local prize = wheel.stages[wheel.spin_time].reward
    if item(prize).type ~= "currency" then reward(prize, 1) end
end

function action.useSpinRc()
    player.lucky_wheel.bought = true
end
