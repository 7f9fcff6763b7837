function action.use_gift(p)
    take(player.gifts, p.id, p.num)
    if (p.target_oid or 0) > 0 then
        deliver(p.target_oid, p.id, p.num)
    else
        apply(gift, p.id, p.num)
    end
    return p.id
end

--- All that belongs into the barn.
function action.giftBoxUseAll()
    for id, count in pairs(copy(player.gifts)) do
        if gift[item(id).type] == gift.products then
            take(player.gifts, id, count)
            apply(gift, id, count)
        end
    end
end

function action.trade_item(p)
    take(player.gifts, p.id, p.num)
end
