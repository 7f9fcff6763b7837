-- Rings of land lie around a farm that is fully grown. The player buys them piece by piece: L and R are the sides of a
-- ring, then come the ring and the piece. The server sends {"open": {piece: true}, "setting": {"price": coins}}.

require("common/note")
require("common/save")
require("common/window")

local land = { open = {}, setting = { price = 0 } }

function parseDataLua_map_expand(text) land = cjson.decode(text) end
function map_expand_isTileUnlocked(name) return land.open[name] or false end
function map_expand_getLoopNum() return 2 end

--- A worn path behind the farm, whose top is at (x, y): from the board at the land for buildings to the houses by the sea. It
--- thins out at both ends.
function map_expand_addStoneRoad(road, x, y)
    local west, east, step, slope = -1800, 1080, 24, 14 / 30
    for along = west, east, step do
        local piece = Sprite:create(QMUtils:getAvailableResourcePath("road1.png", false))
        local winding = 12 * math.sin(along / 130) + 0.001 * math.max(0, west + 330 - along) ^ 2
        piece:setPosition(x + along, y + 84 - slope * math.sqrt(along * along + 120 * 120) + winding)
        piece:setScale(math.min(1, 0.4 + math.min(along - west, east - along) / 300))
        road:addChild(piece)
    end
end

local function buy(piece, price)
    window.close()
    local session = GlobalData:instance()
    if not session:tryDeductGold(price) then
        return GameScene:sharedInstance():coinsNotEnough(price - session:getPlayerData():getGold())
    end
    land.open[piece:getTileId()] = true
    saveAction("unlockMapTile", { tile = piece:getTileId() })
    piece:updateStatus()
end

--- The player taps a locked piece.
function map_expand_onClickOnTile(piece)
    local tiles = CControllerManager:instance():getMapTileController(-1)
    if not tiles:canUnlockTile(piece:getCoordX(), piece:getCoordY(), piece:getPosType()) then
        return showNote(window.text("map_land_too_far"))
    end
    local price = getCoinsToPay(land.setting.price)
    local row = { icon = "map_land.png", name = window.text("map_land"), caption = "map_land_buy",
        note = window.text("map_land_price", price), pressed = function() buy(piece, price) end }
    window.list { name = "map_expand", title = "expand_ranch_tip", rows = function() return { row } end }
end
