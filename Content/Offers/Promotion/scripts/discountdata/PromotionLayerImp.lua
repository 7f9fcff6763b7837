-- The panel of offers: a frame around one page at a time. The game fills the pages and sells what they show.

require("discountdata/controller")

local tag = 20260102
local panelLevel = 10 -- questions lie above it
local white = Color3B(255, 255, 255)
local font = "ProximaNovaSoft-Bold.ttf"

--- Parts of the frame.
local part = { title = 1, page = 2, time = 3, times = 4, buttons = 5 }
local button = { buy = 1, next = 2, close = 3 }

--- The page of the day's package would be empty once that is sold.
local function isPackageOfDayLeft()
    local offers = CControllerManager:instance():getPromotionController()
    return offers:isPackagePromotionAvailable(PromotionController_getTaggedPackageId())
end

local kinds = {
    { offer = CPackagePromotionLayer, layout = "promotionPackage.ccbi", isThere = isPackageOfDayLeft },
    { offer = CNovicePromotionPackageLayer, layout = "promotionNovice.ccbi" },
    { offer = CLuckyPackagePromotionLayer, layout = "promotionLucky.ccbi" },
    { offer = CRcTreePromotionLayer, layout = "promotionTree.ccbi" },
}

local pages, current, labels

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

local function load(file)
    return getEngine():getLayoutManager():loadCCBILayout(file, nil, true)
end

local function write(frame, name, size)
    local area = frame:childByTag(part[name])
    local box = area:getContentSize()
    local label = Label:create("", font, size, Size(0, 0), 0, 0)
    label:setColor(white)
    label:setPosition(box.width / 2, box.height / 2)
    area:addChild(label)
    labels[name] = label
end

local function clock(seconds)
    seconds = math.max(0, seconds)
    return string.format("%02d:%02d:%02d", math.floor(seconds / 3600), math.floor(seconds / 60) % 60, seconds % 60)
end

local function tick()
    local offer = pages[current].offer
    labels.time:setString(offer:isTimeLimited() and clock(offer:getTimeLeft()) or "")
end

--- The panel goes with the farm that the player leaves.
local function shownPanel() return GameScene:sharedInstance():childByTag(tag) end

--- What stands around the page is about the offer that it shows.
function promotionLayerPageChanged()
    if not shownPanel() then return end
    local offer = pages[current].offer
    labels.title:setString(offer:getTitleString())
    local left = offer:isPurchaseTimesLimited() and offer:getPurchaseTimes()
    labels.times:setString(left and getEngine():getLocalizationManager():getStringWithInt("offer_times", left) or "")
    tick()
end

local function turnTo(page)
    if current then pages[current].offer:setVisible(false) end
    current = page
    pages[current].offer:setVisible(true)
    promotionLayerPageChanged()
end

function closePromotionLayer()
    if not current then return end
    for _, page in ipairs(pages) do page.offer:preClose() end
    if shownPanel() then shownPanel():removeFromParent() end
    current = nil
end

--- Gives each kind of offer that there is a page of its own.
local function fill(place, host, cameByItself)
    pages = {}
    for _, kind in ipairs(kinds) do
        local offer = (not kind.isThere or kind.isThere()) and kind.offer:getInstance()
        local root = offer and load(kind.layout)
        if root and offer:initWithRootNode(root, host, cameByItself) then
            place:addChild(root)
            offer:preEntry()
            offer:setVisible(false)
            pages[#pages + 1] = { offer = offer }
        end
    end
end

function showPromotionPanel(cameByItself)
    closePromotionLayer()
    local farm = GameScene:sharedInstance()
    local frame = load("promotionFrame.ccbi")
    local panel = CPanel:create()
    fill(frame:childByTag(part.page), panel, cameByItself)
    if #pages == 0 then
        require("common/note")
        return showNote(text("offer_none"))
    end
    labels = {}
    write(frame, "title", 30)
    write(frame, "time", 24)
    write(frame, "times", 24)

    local buttons = frame:childByTag(part.buttons)
    local buy = buttons:childByTag(button.buy)
    local caption = Label:create(text("4TimePaymentPanel_btn"), font, 28, Size(0, 0), 0, 0)
    caption:setPosition(buy:getContentSize().width / 2, buy:getContentSize().height / 2)
    buy:addChild(caption)
    buy:setScriptHandler(function() pages[current].offer:buy() end)
    buttons:childByTag(button.close):setScriptHandler(closePromotionLayer)
    buttons:childByTag(button.next):setScriptHandler(function() showNextOffer() end)
    buttons:childByTag(button.next):setVisible(#pages > 1)

    local window = Director:instance():getWindowSize()
    frame:setPosition(window.width / 2, window.height / 2)
    panel:addMask()
    panel:addChild(frame)
    panel:setPanel(frame)
    panel:registerBackFun(closePromotionLayer)
    panel:registerCloseFun(closePromotionLayer)
    farm:addChild(panel, panelLevel, tag)
    turnTo(1)
    panel:runAction(RepeatForever:create(Sequence:create({ Delay:create(1), CallFunction:create(tick) })))
end

--- Leafs on to the next kind of offer.
function showNextOffer() turnTo(current % #pages + 1) end

function diydiscountPurchased() end
function otherDiscountPurchased() end
