-- The day's package: what it holds, what it costs, and for how long it is to be had. This script is run to open it.
require("common/note")

local offers = CControllerManager:instance():getPromotionController()
local package = offers:getSalePackageContext():getNovicePackage()

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

local function place(parent, node, x, y)
    node:setAnchorPoint(Point(0.5, 0.5))
    node:setPosition(x, y)
    parent:addChild(node)
    return node
end

local function buy()
    if GlobalData:instance():getPlayerData():getMoney() < package:getRCPrice() then
        return showPaper(paperLabel(text("not_enough_rc"), 22, 420), 3)
    end
    hidePaper()
    offers:purchaseSalePackage(package)
end

local function show()
    local width, height = 460, 250
    local panel = Node:create()
    panel:setContentSize(Size(width, height))
    place(panel, paperLabel(text("packer_title"), 30), width / 2, height - 18)
    local count = package:getItemCount()
    for i = 1, count do
        local id, number = package:getItem(i - 1)
        local x = width * (i - 0.5) / count
        local icon = IconNode:create(Size(76, 76))
        icon:setIcon(tostring(id), id)
        place(panel, icon, x, 160)
        place(panel, paperLabel("x" .. number, 22), x, 106)
    end

    offers:startPromotionCountDown(CPromotionController.kPackagePromotion)
    local time = place(panel, paperLabel("", 22), width / 2, 74)
    local function tick()
        time:setString(offers:getDiscountRemainTime(CPromotionController.kPackagePromotion))
    end
    tick()
    time:runAction(RepeatForever:create(Sequence:create({ Delay:create(1), CallFunction:create(tick) })))

    local button = MenuItemSprite:create(Sprite:create("images/offer_buy.png"), nil, nil, buy)
    local price = Label:create(package:getRCPrice() .. " " .. text("GAME_PREMIUM_CURRENCY"), "", 26, Size(0, 0), 0, 0)
    place(button, price, button:getContentSize().width / 2, button:getContentSize().height / 2)
    local menu = Menu:create()
    menu:setPosition(0, 0)
    panel:addChild(menu)
    place(menu, button, width / 2, 26)
    showBubble(panel, 600)
end

if package and package:isValidPackage() then
    show()
else
    sayMissing()
end
