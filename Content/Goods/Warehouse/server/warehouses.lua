--- Objects that are put away. They stay among the farm's objects; `house` tells where they lie.

local function moveIn(house)
    return function(p, time)
        local place = p.plugtype or house
        farm.map.house[place] = farm.map.house[place] or {}
        farm.map.house[place][p.oid] = 1
        object(p.oid).store_time = time
        if object(p.oid).batch_id and house ~= "hub" then holdBatch(object(p.oid).batch_id, time) end
        fillGreenhouse(p.oid, {}, time)
        return object(p.oid).itemid
    end
end

--- Time stands still in a warehouse.
local function moveOut(house)
    return function(p, time)
        local place, stored = p.plugtype or house, object(p.oid)
        if farm.map.house[place] then farm.map.house[place][p.oid] = nil end
        stored.x, stored.y, stored.f = p.x, p.y, p.flipped or p.f
        if (stored.start_time or 0) > 0 and (stored.store_time or 0) > 0 then
            stored.start_time = stored.start_time + time - stored.store_time
        end
        if house ~= "hub" and (stored.store_time or 0) > 0 then delayBatch(stored.batch_id, time - stored.store_time) end
        stored.store_time = 0
        return stored.itemid
    end
end

action.move_to_storehouse, action.use_storehouse_item = moveIn "warehouse", moveOut "warehouse"
action.decorationWarehouseMoveIn, action.decorationWarehouseMoveOut = moveIn "decoration", moveOut "decoration"
action.plugWarehouseMoveIn, action.plugWarehouseMoveOut = moveIn "plug", moveOut "plug"
action.moveInHub, action.moveOutHub = moveIn "hub", moveOut "hub"

function action.warehouseSellItems(p)
    for _, oid in ipairs(p.oids) do removeObject(oid) end
end

--- The island's decorations have a warehouse of their own, which begins as the home farm's is.
catchups[#catchups + 1] = function()
    local island = player.second_farm
    if island then island.decoration_warehouse = island.decoration_warehouse or copy(player.decoration_warehouse) end
end

function action.decorationWarehouseUpgrade(p)
    upgrade(farm.decoration_warehouse, "upgrading", farm.decoration_warehouse.setting.upgrade, p)
end

--- A worker for the warehouse that is being built.
function action.buy_neighbor(p)
    for _, each in ipairs(farm.map.map) do
        if each.itemid == p.target_id then each.buy_count = (each.buy_count or 0) + 1 end
    end
end

local function forObjectsOfBothFarms(visit)
    for _, home in ipairs { player, player.second_farm } do
        for _, each in ipairs((home.map or {}).map or {}) do visit(each) end
    end
end

--- Friends who were invited to build a warehouse have come by the next day.
local function welcomeBuilders(site)
    if (site.invited_on or today()) == today() then return end
    site.accepted_amount = (site.accepted_amount or 0) + site.pending_amount
    site.pending_amount, site.invited_on = 0, nil
end
catchups[#catchups + 1] = function() forObjectsOfBothFarms(welcomeBuilders) end

function request.sendSpecialInvites(p)
    forObjectsOfBothFarms(function(site)
        if site.itemid ~= p.itemid then return end
        welcomeBuilders(site)
        site.pending_amount = (site.pending_amount or 0) + #(p.tosnsid or {})
        site.invited_on = today()
    end)
end
