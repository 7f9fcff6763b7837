local function buy(p)
    if (p.target_oid or 0) > 0 then return deliver(p.target_oid, p.id, 1) end
    if not addUtensil(p.id) then apply(purchase, p.id) end
end
action.spend_rp = buy
action.buy_item = buy

--- Coins become tickets. The game counts both itself.
function action.changeCoins() end

function purchase.expand_ranch(_, _, record)
    farm.size_x, farm.size_y = record.size, record.size
end

function purchase.gasoline(_, count, record) add(player, "gas", count * record.gasNum) end
gift.gasoline = purchase.gasoline

local function toGifts(id, count) add(player.gifts, id, count) end
purchase.luckybox, purchase.multi_luckybox, purchase.materials = toGifts, toGifts, toGifts

function purchase.products(id, count) store(id, count) end
gift.products, gift.fishing = purchase.products, purchase.products

--- Normal and super aides. Those with this percentage are super.
local function addAides(kind, normal, super, superPercent)
    purchase[kind] = function(_, count, record)
        player.farm_aides[kind] = player.farm_aides[kind] or {}
        add(player.farm_aides[kind], record.percent == superPercent and super or normal, count * (record.uses or 1))
    end
    gift[kind] = purchase[kind]
end
addAides("fertilizer", 25, 100, 1)
addAides("kettle", 25, 100, 1)
addAides("saw", 1, 2, 2)

function action.addFarmAides(p)
    return apply(purchase, p.id)
end
