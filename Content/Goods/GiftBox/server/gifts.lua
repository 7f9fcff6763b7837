function action.use_gift(p)
    take(player.gifts, p.id, p.num)
    if (p.target_oid or 0) > 0 then
        deliver(p.target_oid, p.id, p.num)
    else
        apply(gift, p.id, p.num)
    end
    return p.id
end

--- Whether the gift goes into the barn with all others. Rare goods are sent one by one, as far as they fit.
local function isForBarn(record)
    return gift[record.type] == gift.products and not record.sendable and not record.not_in_storage
        and (record.trade_for or 0) < 1 and not tostring(record.barn):find("rare")
end

function action.giftBoxUseAll()
    for id, count in pairs(copy(player.gifts)) do
        if isForBarn(item(id)) then
            take(player.gifts, id, count)
            apply(gift, id, count)
        end
    end
end

function action.trade_item(p)
    take(player.gifts, p.id, p.num)
end

function gift.ticket(_, count, record)
    if player.mystery_store then add(player.mystery_store.data.ticket, record.ticket_id, count * record.ticket_quantity) end
end

function gift.gift_fertilizer(_, count) reward("nor_fertilizer", count) end

--- What is in a lucky package. Essence, potion and most tokens come from nowhere else.
local packages = { [2813] = { coins = 100, ["2217"] = 1, essence = 20, fluid = 6, yellow_token = 5, blue_token = 5,
    red_token = 5, purple_token = 5 } }

function request.useLuckypackage(p)
    local count = math.min(p.num, player.gifts[p.luckypackage_id] or 0)
    if count < 1 then return { error = "luckypackage_gone" } end
    take(player.gifts, p.luckypackage_id, count)
    local rewards = {}
    for name, number in pairs(packages[p.luckypackage_id]) do
        rewards[name] = number * count
        credit(name, number * count)
    end
    return { luckypackage_reward = rewards }
end
