function action.sell_partial_storage(p)
    for _, sold in ipairs(p.sell_list) do
        consume(sold.id, sold.qty)
        happened("sell_items", sold.id, sold.qty)
    end
end

function action.sell_all_storage()
    for id, count in pairs(player.storage) do happened("sell_items", id, count) end
    player.storage = {}
end

function action.use_barn_item(p)
    consume(p.id, p.num)
    deliver(p.target_oid, p.id, p.num)
end

--- The favourites of the bait trade.
function action.saveFavorite(p)
    local chosen = p.data or {} -- the last one may have gone
    player.favourite_fishingbait = list()
    for place = 0, 1000 do
        if not chosen[place] then return end
        player.favourite_fishingbait:insert(chosen[place])
    end
end

function action.recycle_product(p)
    consume(p.id, p.num)
end

function action.sterileBoxSell(p)
    for id, count in pairs(p.sell_list) do
        consume(id, count)
        happened("sell_items", tonumber(id), count)
    end
end

function action.sterileBoxUpgrade(p)
    upgrade(player.sterile_box.data, "upgrade", player.sterile_box.setting.upgrade, p)
end
