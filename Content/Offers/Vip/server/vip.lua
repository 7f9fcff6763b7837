--- The game finds the level by the points.
function addVipPoints(count)
    if player.vip then player.vip.data.point = player.vip.data.point + count end
end

--- What the player's level brings, 0 for nothing.
function vipPerk(name)
    if not player.vip then return 0 end
    local data, setting, level = player.vip.data, player.vip.setting, 0
    while (setting.level[level + 1] or math.huge) <= data.point do level = level + 1 end
    return tonumber((setting.perks[level] or {})[name]) or 0
end

--- Premium currency that is spent earns points.
countings[#countings + 1] = function(name, change)
    if name == "reward_points" and change < 0 and player.vip then
        addVipPoints(-change * player.vip.setting.cost_rc_point)
    end
end

--- Prices of the token store earn none, and the countings have heard of them, too.
function takeBackVipPoints(price)
    if player.vip then addVipPoints(-price * player.vip.setting.cost_rc_point) end
end

--- Each day has its points and packs.
catchups[#catchups + 1] = function(time)
    if not player.vip or player.server.vip_day == dayOf(time) then return end
    player.server.vip_day = dayOf(time)
    local data = player.vip.data
    data.get_login_point, data.pack_used_count, data.transfer_used_chance = false, 0, 0
end

function action.getVipLoginPoint()
    if player.vip.data.get_login_point then return end
    player.vip.data.get_login_point = true
    addVipPoints(player.vip.setting.login_point)
end

function action.updateFarmSignId(p)
    player.vip.data.sel_sign_id = p.id
end

function request.getVipPack(p)
    local data = player.vip.data
    local count = math.min(p.num, vipPerk("pack_num") - data.pack_used_count)
    if count < 1 then return {} end
    data.pack_used_count = data.pack_used_count + count
    local goods = { [3201] = 2 * count, [3204] = count }
    for id, each in pairs(goods) do reward(id, each) end
    return { data = goods }
end
