--- What the game loads, from what is remembered.

--- What only the server needs.
local private = { server = true, second_farm = true }

local function loaded()
    for _, catchUp in ipairs(catchups) do catchUp(now()) end
    local data = {}
    for name, section in pairs(player) do
        if not private[name] then data[name] = section end
    end
    return data
end

--- A number that is the same for the same values, whatever order their members have.
local function digest(value)
    local sum = 7
    if type(value) == "table" then
        for key, member in pairs(value) do sum = (sum + digest(key .. "=" .. digest(member))) % 2 ^ 31 end
    else
        local text = tostring(value)
        for place = 1, #text do sum = (sum * 31 + text:byte(place)) % 2 ^ 31 end
    end
    return sum
end

--- Devices fetch the configuration anew only when it has changed.
local configVersion

function request.get_version()
    configVersion = configVersion or string.format("%d", digest(request.get_config()))
    local versions = read("mobilegateway.php/get_version.json")
    versions.config_version.config_in_one_version = configVersion
    -- A farm may have switches of its own.
    for name, value in pairs(player.server.switches or {}) do versions[name] = value end
    return versions
end

--- Beside the player's data goes what is the same for all: features say it in FEATURE/server/clientconf.json.
local function retrieved()
    return { time = now(), data = loaded(), config = { clientconf = read("clientconf.json") } }
end

--- The game numbers its actions anew at each start, and two starts within a second begin with the same number.
function request.retrieve_data(p)
    player.server.answered = nil
    player.server.device = p.udid
    return retrieved()
end

function request.light_loading(p)
    player.server.device = p.udid
    chooseFarm(1)
    if p.apply_mirror_id then useLayout(p.apply_mirror_id) end
    local versions = request.get_version()
    return { update_conf = versions, annoucement = versions.annoucement, retrieveData = retrieved() }
end

--- The second farm's sections stand in place of the first one's; what it lacks is the player's.
function request.secondFarm_loading(p)
    chooseFarm(2)
    if p.apply_mirror_id then useLayout(p.apply_mirror_id) end
    local data = loaded()
    data.userinfo = { order_points = player.order_points, coins = player.coins, level = player.level, gas = player.gas,
        experience = player.experience, op = player.op, reward_points = player.reward_points, dp = player.dp,
        trade_currency = player.trade_currency }
    for name, section in pairs(player.second_farm or {}) do data[name] = section end
    -- What waits in these is among the first farm's objects.
    data.collectable_house, data.tree_warehouse = nil, nil
    data.update_conf = request.get_version()
    data.feature_list = data.update_conf.feature_list
    return data
end

function request.fish_loading()
    return copy(player.fish_data or {})
end
