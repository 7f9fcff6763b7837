local day = 86400

--- Offers last until midnight, and come back the next day.
catchups[#catchups + 1] = function(time)
    local offers, today = player.discountdata, math.floor(time / day)
    if not offers or player.server.offers_day == today then return end
    player.server.offers_day = today
    for _, package in pairs(offers.onsalepackage or {}) do
        package.deadline, package.buyed_times = (today + 1) * day, 0
    end
    if offers.singleItem then
        offers.singleItem.start_time, offers.singleItem.end_time = today * day, (today + 1) * day
        offers.singleItem.buyed_times = 0
    end
end

function action.purchase_package(p)
    local package = player.discountdata.onsalepackage[p.package_id]
    package.buyed_times = package.buyed_times + 1
    for _, part in ipairs(package.store_ids) do
        for id, count in pairs(part) do reward(id, count) end
    end
end

function action.purchase_singleItemDiscount(p)
    local offer = player.discountdata.singleItem
    if offer.id ~= p.package_id then return end
    offer.buyed_times = offer.buyed_times + 1
    reward(offer.store_id, 1)
end

--- The shop sells the single item too.
watchers[#watchers + 1] = function(name, about)
    local offer = (player.discountdata or {}).singleItem
    if name == "add_object" and offer and about == offer.store_id then offer.buyed_times = offer.buyed_times + 1 end
end
