require("common/window")
require("market/marketUtil")

--- The package that the market has sold most often, for its picture.
function market_getPkgId() return 0 end

local house, basket, moonNectar = 650040, 610001, 7203
local highest = {}
local customer -- who looks for something at the market; his farm can be seen

--- The server's data: {"data": {"levels": {"normal", "rare"}, "customer": {"snsid", "name"}}, "setting": what each level of both
--- takes}.
function parseDataLua_market(text)
    local market = cjson.decode(text)
    marketLevels, customer = market.data.levels, market.data.customer
    highest = { normal = market.setting.market_capacity, rare = market.setting.market_rare_capacity }
end

local function neighbors() return CControllerManager:instance():getNeighborController() end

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

local function visitCustomer()
    window.close()
    neighbors():setPrevSceneBeforeVisitNeighbor(SceneTypeDefault) -- where the way back ends
    getApp():startEMartStrangerLoad(customer.snsid, true)
end

--- Both sides of the market have shelves that the player can add to.
function open_market()
    window.list { name = "market", title = "market_title", icon = house, rows = function()
        local rows = { row("normal", basket), row("rare", moonNectar) }
        if customer then
            table.insert(rows, { icon = "market_customer.png", name = customer.name, note = window.text("market_customer"),
                caption = "market_visit", pressed = visitCustomer })
        end
        return rows
    end }
end

-- The farm of a stranger

local visited = {}

--- Its data has come: from now on the player is there. Takes what the screen tells of its owner:
--- { snsid, name, message, takesNeighbours }, and `lab`, `classes`, `labLevel` of the laboratory.
function enterStrangersFarm(farm)
    visited = farm
    GlobalData:instance():setStranger(true)
end

function parse_Emart_strangerData(_, skills, labLevel, takesNeighbours, message)
    local lab = skills ~= "" and cjson.decode(skills) or {}
    enterStrangersFarm { snsid = customer.snsid, name = customer.name, message = message, takesNeighbours = takesNeighbours,
        lab = lab.is_lab_unlock, classes = table.concat(lab.class or {}, ","), labLevel = labLevel }
end

--- It is on the screen.
function onVisitStrangerLoadFinished() end

function getStrangerName() return visited.name end
function getStrangeBoardMessage() return visited.message end
function getEMartStrangerLabStatus() return visited.lab or false, visited.classes or "", visited.labLevel or 0 end

function showEMartStrangerAvatar(place)
    local picture, size = window.sprite("market_customer.png"), place:getContentSize()
    picture:setScale(size.height / picture:getContentSize().height)
    picture:setPosition(size.width / 2, size.height / 2)
    place:addChild(picture)
end

--- The player may ask the owner to be neighbours, once.
function addNeighborButtonForEMartStranger(board)
    if not visited.takesNeighbours then return end
    local size, menu, button = board:getContentSize(), Menu:create()
    button = MenuItemSprite:create(window.sprite("neighbours_button_01.png"), nil, nil, function()
        button:setVisible(false)
        neighbors():addNeighbor(visited.snsid)
    end)
    button:setPosition(size.width + 50, size.height / 2)
    menu:setPosition(0, 0)
    menu:addChild(button)
    board:addChild(menu)
end
