--- Some decorations gather things. Coins and the like are counted by the game.
local function gather(decoration, p, time)
    local record, count = item(decoration.itemid), p.random_num or 1
    decoration.start_time = time
    if record.collect_type == "barn" then
        store(record.collect_content, count)
    elseif record.collect_type == "gift" then
        add(player.gifts, record.collect_content, count)
    elseif record.collect_type == "gas" then
        add(player, "gas", count)
    elseif record.collect_type == "power" then
        addKitchenPower(count)
    end
    return record.collect_content, count
end
collect.decorations = gather
collect.collectable = gather

--- The land under it was opened only now.
function action.resetItemStartTime(p, time)
    object(p.oid).start_time = time
end

--- The next stage of a decoration that grows.
function action.growDecoration(p)
    local upgrades, grown = player.decoration_upgrades, object(p.oid)
    local stage = upgrades.data[p.oid] or 1
    for id, count in pairs(upgrades.setting[grown.itemid][stage]) do consume(id, count) end
    upgrades.data[p.oid] = stage + 1
end
