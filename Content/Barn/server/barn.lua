function action.sell_partial_storage(p)
    for _, sold in ipairs(p.sell_list) do take(farm.storage, sold.id, sold.qty) end
end

function action.sell_all_storage()
    farm.storage = {}
end

function action.use_barn_item(p)
    take(farm.storage, p.id, p.num)
    deliver(p.target_oid, p.id, p.num)
end
