-- Tickets can be had for coins, and coins in the shop.

require("common/note")
require("common/save")
require("common/window")

local offers = { 1, 5, 20 }
local coinsPerTicket = 100

local function priceOf(tickets) return getCoinsToPay(tickets * coinsPerTicket) end

local function change(tickets)
    local player = GlobalData:instance()
    if not player:tryDeductGold(priceOf(tickets)) then return GameScene:sharedInstance():showRcTabInShop() end
    player:addTradeCurrency(tickets)
    saveAction("changeCoins")
end

--- The player wants more coins, or else more tickets.
function showTradeCurrencyLayer(wantsCoins)
    if wantsCoins then return GameScene:sharedInstance():showRcTabInShop() end
    local texts = getEngine():getLocalizationManager()
    local rows = {}
    for place, tickets in ipairs(offers) do
        rows[place] = { icon = "row_tickets.png", name = texts:getStringWithInt("tc_change_gain", tickets),
            price = texts:getStringWithInt("tc_change_price", priceOf(tickets)), pressed = function()
                hidePaper()
                change(tickets)
            end }
    end
    showBubble(window.rows(rows), 30, nil, nil, "tc_change_title")
end
