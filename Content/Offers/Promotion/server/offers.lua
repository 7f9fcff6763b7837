--- On Wednesdays all packs of gems bring a fifth more.
local function getSale(time)
    local wednesday, percent, packs = 6, 20, {}
    if dayOf(time) % 7 ~= wednesday then return nil end
    for _, id in ipairs { 3101, 3102, 3103 } do
        local pack = item(id)
        packs[id] = { id = id, kind = "rc", currency_price = pack.cn_currency_price, discount = percent,
            quantity = pack.quantity, new_quantity = pack.quantity * (100 + percent) / 100 }
    end
    return { endtime = nextDay(time), discount_data = packs }
end

--- Offers last until midnight, and come back the next day.
catchups[#catchups + 1] = function(time)
    local offers, day = player.discountdata, dayOf(time)
    if not offers or player.server.offers_day == day then return end
    player.server.offers_day = day
    offers.normal = getSale(time)
    for _, package in pairs(offers.onsalepackage or {}) do
        package.deadline, package.buyed_times = nextDay(time), 0
    end
    local function renew(offer)
        offer.start_time, offer.end_time, offer.buyed_times = time, nextDay(time), 0
    end
    if offers.singleItem then renew(offers.singleItem) end
    for _, offer in ipairs(offers.luckypackage or {}) do renew(offer) end
end

local function deliver_package(package)
    package.buyed_times = package.buyed_times + 1
    for _, part in ipairs(package.store_ids) do
        for id, count in pairs(part) do reward(id, count) end
    end
end

function action.purchase_package(p)
    deliver_package(player.discountdata.onsalepackage[p.package_id])
end

function action.purchase_singleItemDiscount(p)
    local offers = { player.discountdata.singleItem, unpack(player.discountdata.luckypackage or {}) }
    for _, offer in ipairs(offers) do
        if offer.id == p.package_id then
            offer.buyed_times = offer.buyed_times + 1
            reward(offer.store_id, 1)
        end
    end
end

--- The shop sells the single item too. One from the gift box was paid before.
local purchases = { add_object = true, spend_rp = true, buy_item = true, addFarmAides = true }
watchers[#watchers + 1] = function(name, about, _, p)
    local offer = (player.discountdata or {}).singleItem
    if not purchases[name] or p.is_gift == 1 then return end
    if offer and about == offer.store_id then offer.buyed_times = offer.buyed_times + 1 end
end

--- Sold for a short time, and not put on the farm.
function action.buyLimitGift(p) return apply(purchase, p.giftId) end

--- Packages and the gem tree that were paid with money.
watchers[#watchers + 1] = function(name, about)
    if name ~= "loadPayment" then return end
    for _, package in pairs((player.discountdata or {}).onsalepackage or {}) do
        if package.store_of_currency == about then deliver_package(package) end
    end
    local trees = player.rc_tree or {}
    for id, setting in pairs(trees.setting or {}) do
        if setting.storeiap == about then reward(id, 1) end
        local times = (setting.renew or {})[about]
        if times and trees.data[id] then
            setting.collect_times = times
            trees.data[id] = { collect_times = 0, most = times, deadline = now() + setting.collect_in * 60 }
        end
    end
end

--- Settings are read anew at each start of the server.
catchups[#catchups + 1] = function()
    local trees = player.rc_tree or {}
    for id, tree in pairs(trees.data or {}) do
        local setting = (trees.setting or {})[id]
        if tree.most and setting then setting.collect_times = tree.most end
    end
end

--- The first tree begins its time as it is planted, and its gems are ripe.
watchers[#watchers + 1] = function(name, about)
    local trees = player.rc_tree or {}
    if name == "add_object" and trees.setting and trees.setting[about] and not trees.data[about] then
        trees.data[about] = { collect_times = 0, deadline = now() }
    end
end

function action.rcTreeCollect(p, time)
    local tree, setting = player.rc_tree.data[p.id], player.rc_tree.setting[p.id]
    tree.collect_times, tree.deadline = tree.collect_times + 1, time + setting.collect_in * 60
end
