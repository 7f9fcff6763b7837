-- The furniture of the sample farm. It has no rooms: what the player buys stands on the farm.

require("common/window")

local function map() return GameScene:sharedInstance():getGameMapLayer() end

--- Lets a piece hover until the player puts it down and pays for it.
local function place(id)
    window.close()
    map():setSelectedItemId(id)
    GameUtil:changeMapStatus(GameMap.GameMapState_ornament)
end

--- The game leaves it to this feature to fetch what furniture looks like.
function vavuzu_addDownloadResources(batch)
    local resources, pieces = getApp():getResourceManager(), VavuzuHomeController:instance():getFurnitureData("furniture")
    for number = 0, pieces:count() - 1 do
        batch:addResource(resources:getResourceForMapObject(pieces:objectAtIndex(number):getId()), false)
    end
end
vavuzu_addDownloadResources_neighbor = vavuzu_addDownloadResources

local function rows()
    local rows, pieces = {}, VavuzuHomeController:instance():getFurnitureData("furniture")
    for number = 0, pieces:count() - 1 do
        local piece = pieces:objectAtIndex(number)
        local price = GlobalData:instance():getCurrentCurrencyPrice(piece)
        rows[number + 1] = { icon = piece:getId(), note = window.text("furniture_price", price),
            caption = "furniture_place", pressed = function() place(piece:getId()) end }
    end
    return rows
end

--- The player taps the house where it is sold.
function open_vavuzu()
    window.list { name = "furniture", title = "furniture_title", icon = 650041, rows = rows }
end

-- What the player does with it on the farm

function vavuzu_onTouchedFurniture(piece)
    if map():getState() == GameMap.GameMapState_move then map():onMapObjSelected(piece) end
end

function vavuzu_houseMapSetUpFloatObj(id) vavuzu_onTouchedFurniture(CGameMapHelper:getAreaByObjId(id)) end

function vavuzu_sellMapObject(piece)
    local parameters = Dictionary:create()
    parameters:setObject(String:create("1"), "is_sell")
    QMGameStateController:instance():saveAction(piece.m_areaData, "objects", "remove_object", parameters, 0, 1, true)
    map():removeObject(piece)
end

function vavuzu_getFurnitureCountOnMap(id) return CGameMapHelper:getAreasToArrayById(id):count() end

-- It has no themes, no messages and no rooms.
function vavuzU_OnRecieveNewMsg() end
function vavuzU_OnMsgOpened() end
function vavuzu_applyTheme() return 1 end
function vavuzu_showRegisterFx() end
function vavuzu_hideRegisterFx() end
function vavuzu_getRoomPoint() return 0 end
function vavuzu_useGift() sayMissing() end
function vavuzu_onFurniturePurchased() end
function vavuzu_guideStore() end
function show_vavuzu_house_exterior() end
function vavuzu_onHouseSettingChanged() end
