--- Each code is good for once.
local codes = {
    ["123456789012345"] = { name = "Harvest parcel", reward = { coins = 500, op = 5, green_token = 2 } },
}

function request.bonusid(p)
    player.server.codes = player.server.codes or {}
    local code = tostring(p.code)
    if not codes[code] then return { key = "gift_code_invalid" } end
    if player.server.codes[code] then return { key = "gift_code_used" } end
    player.server.codes[code] = true
    for name, count in pairs(codes[code].reward) do credit(name, count) end
    return { key = "ok", name = codes[code].name, num = 1, time = now() + 86400, reward = codes[code].reward }
end
