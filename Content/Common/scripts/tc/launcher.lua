-- Tickets can be had for coins, and coins in the shop.

require("common/note")
require("common/save")
require("common/window")

local offers = { 1, 5, 20 }
local coinsPerTicket = 100
local width, rowHeight = 340, 70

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
    local list, menu = Node:create(), Menu:create()
    menu:setPosition(0, 0)
    for place, tickets in ipairs(offers) do
        local y = rowHeight * (#offers - place + 0.5)
        local label = paperLabel(texts:getStringWithInt("tc_change_gain", tickets), 24)
        label:setPosition(width / 4, y)
        list:addChild(label)
        local price = texts:getStringWithInt("tc_change_price", priceOf(tickets))
        menu:addChild(window.button(price, function()
            hidePaper()
            change(tickets)
        end, width * 3 / 4, y))
    end
    list:addChild(menu)
    list:setContentSize(Size(width, rowHeight * #offers))
    showBubble(list, 30, nil, nil, "tc_change_title")
end
