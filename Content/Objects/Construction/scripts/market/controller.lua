require("common/window")
require("market/marketUtil")

--- The farm of a player from the market is on the screen.
function onVisitStrangerLoadFinished() end

--- The package that the market has sold most often, for its picture.
function market_getPkgId() return 0 end

local highest = {}

--- The server's data: {"data": {"levels": {"normal", "rare"}}, "setting": what each level of both takes}.
function parseDataLua_market(text)
    local market = cjson.decode(text)
    marketLevels = market.data.levels
    highest = { normal = market.setting.market_capacity, rare = market.setting.market_rare_capacity }
end

local function row(side, icon)
    local level = marketLevels[side]
    local canGrow = highest[side] and highest[side][tostring(level + 1)] ~= nil
    return {
        icon = icon, name = window.text("market_" .. side), note = window.text("market_shelves", level),
        caption = canGrow and "market_grow" or nil,
        pressed = function()
            window.close()
            MarketLevelupController:sharedInstance():tryLevelUp(side)
        end
    }
end

--- Both sides of the market have shelves that the player can add to.
function open_market()
    window.list { name = "market", title = "market_title", rows = function()
        return { row("normal", "icon_barn.png"), row("rare", "icon_rc.png") }
    end }
end
