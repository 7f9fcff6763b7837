--- Deals of the day and of the week. What they cost and how often they are sold stands in the player's settings.
local day, week = 86400, 7 * 86400
local daily = { { 3402, 3205, 2407, 2408, 1004, 3202, 3301, 100 }, { 3403, 2405, 3404, 2406, 1001, 3203, 3201, 92 } }
local weekly = { 2403, 3401, 3004, 2421, 3204, 100026, 2422, 2413 }

--- None of these has been bought yet.
local function offer(ids)
    local offers = {}
    for _, id in ipairs(ids) do offers[id] = 0 end
    return offers
end

--- The player may ask for other deals than the day began with.
local function renewDay(deals, refreshes)
    deals.daily_refresh = refreshes
    deals.daily_list = offer(daily[refreshes % #daily + 1])
end

local function renewDeals(time)
    local deals = player.special_deal and player.special_deal.data
    if not deals then return end
    if (deals.daily_deadline or 0) <= time then
        deals.daily_deadline = time + day
        renewDay(deals, 0)
    end
    if (deals.weekly_deadline or 0) <= time then
        deals.weekly_deadline, deals.weekly_list = time + week, offer(weekly)
    end
    -- The game asks for new deals when a day's are over. A week ends with its last day.
    deals.weekly_deadline = math.max(deals.weekly_deadline, deals.daily_deadline)
end
catchups[#catchups + 1] = renewDeals

function request.getSpecialDealData()
    renewDeals(now())
    return { data = { data = player.special_deal.data } }
end

function request.specialDealDailyRefresh(p)
    renewDay(player.special_deal.data, p.count)
    return { data = { data = player.special_deal.data } }
end

function action.specialTrade(p)
    player.special_deal.data[p.tab .. "_list"][p.itemid] = p.count
    if not p.oid then return apply(purchase, p.itemid) end
    return action.add_object { id = p.itemid, oid = p.oid, x = p.x, y = p.y, flip = p.f }
end
