--- Who was away for a month is welcomed with presents, once.
local longAbsence = 30 * 86400
local presents = { coins = 500, op = 5, rc = 3, [3201] = 2, [3202] = 2 }

catchups[#catchups + 1] = function(time)
    local last = player.server.last_visit or time
    if time - last >= longAbsence then player.welcomeback = { index = tostring(time), reward = copy(presents) } end
    player.server.last_visit = time
end

function action.welcomebackReward(p)
    local grant = player.welcomeback
    if not grant or tostring(p.index) ~= tostring(grant.index) then return end
    for name, count in pairs(grant.reward) do storeOrReward(name, count) end
    player.welcomeback = nil
end
