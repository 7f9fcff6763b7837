--- Very important players have more power, and it comes back faster.
local function regainPower(time)
    local kitchen = player.kitchen
    if not (kitchen and kitchen.userinfo and kitchen.power_setting) then return end
    local setting = kitchen.power_setting
    local extra = vipPerk("power_increase")
    setting.power_limit, setting.vip_extra = setting.power_limit - (setting.vip_extra or 0) + extra, extra
    local interval = math.max(1, setting.power_interval - vipPerk("reduce_power_time"))
    regain(kitchen.userinfo, "power", setting.power_increment, interval, setting.power_limit, time)
end
catchups[#catchups + 1] = regainPower

function addKitchenPower(count)
    if not player.kitchen then return end
    regainPower(actionTime())
    add(player.kitchen.userinfo, "power", count)
end

local function addPower(_, count, record) addKitchenPower(count * record.powerNum) end
purchase.power, gift.power = addPower, addPower

--- False for what isn't one.
function addUtensil(id)
    for _, cookbook in pairs((player.kitchen or {}).cookbook or {}) do
        if cookbook.utensil == id then
            player.kitchen.utensils = player.kitchen.utensils or {}
            add(player.kitchen.utensils, id)
            return true
        end
    end
    return false
end

function action.cook(p, time)
    regainPower(time)
    local cookbook, user = player.kitchen.cookbook[p.cook_id], player.kitchen.userinfo
    for _, material in ipairs(cookbook.materials) do consume(material.id, material.qty) end
    store(cookbook.product)
    if user.power >= player.kitchen.power_setting.power_limit then user.last_recover_time = time end
    user.power = math.max(0, user.power - cookbook.power)
    return p.cook_id
end

function action.addKitchenFavorite(p)
    player.kitchen.favorite = player.kitchen.favorite or list()
    player.kitchen.favorite:insert(p.cookid)
end

function action.reomoveKitchenFavorite(p)
    removeValue(player.kitchen.favorite or {}, p.cookid)
end

--- Whoever buys or unpacks a book of recipes has learnt them.
function purchase.stovebook(id) player.stove.books[id] = 1 end
gift.stovebook = purchase.stovebook
