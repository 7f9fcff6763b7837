--- The wheel of the day, as the server has it: three stages with their items in tiers, the reward and the price of each.

local reminderType = 13

local function controller()
    return CControllerManager:instance():getFortuneWheelController()
end

function parseDataLua_lucky_wheel(text)
    local data, wheel = cjson.decode(text), controller()
    -- The answer may come twice, when the player has turned the new wheel already.
    local isKnown = data.is_refreshed and data.deadline == wheel:getDeadline()
    if not data.stages or isKnown then return end
    -- An open panel shows the old one.
    if GameScene:hasInstance() then GameScene:sharedInstance():closeFortuneWheelLayer() end
    -- The server has given the player the prize that still waited on it.
    if data.is_refreshed and wheel:getSpinTimes() > 0 then wheel:fortuneWheelGotReward() end
    wheel:clearFortuneWheelData()
    for number, stage in ipairs(data.stages) do
        local items = WheelData:new_local()
        for tier, ids in ipairs(stage.items) do
            for _, id in ipairs(ids) do
                items:addWheelItem(id, tier)
                wheel:setAllItems(id)
            end
        end
        items:setRewardId(stage.reward)
        items:setRCCost(stage.cost)
        wheel:addWheelData(number, items)
    end
    wheel:setSpinTimes(data.spin_time)
    wheel:setHaveGotReward(data.rewarded)
    wheel:setHaveBoughtSpin(data.bought)
    wheel:setDeadline(data.deadline)
    wheel:scheduleUpdate()
    wheel:BlinkIfNeed()
end

function lucky_wheel_ScheduleNotification()
    local left = math.ceil(controller():getDeadline() - QMGameStateController:getServerTime())
    local text = getEngine():getLocalizationManager():getString("lucky_wheel_reminder")
    CNotificationCenter:scheduleNotificationOrEnqueue(left, text, reminderType)
end

-- The sample farm has no films at the wheel, and friends share no prizes. Whoever asks gets the answer of a farm without.

function IsLuckyWheelAdVideoAvailable() return false end
function AdEnterLuckyWheel() end
function parse_share_data() end
function buyLuckyWheelShareReponsed() end
