-- Looks of the whole farm. Everybody has the green meadow, and the shop sells others.

require("common/note")

local greenMeadow = 2510
local pictures = { [2511] = 3, [2512] = 2, [2513] = 2 } -- of each ground that is fetched
local homeFarmLoaded = 1
local worn = "farm_theme"

local function memory() return ServerStoredData:instance() end
local function isOwned(theme) return memory():getBoolForKey("farm_theme_" .. theme, false) end

local function fileOf(theme, file) return "farm_theme/" .. theme .. "_android_0/" .. file end

--- The player may buy any of them, and has it at once.
function addThemeResources(downloads)
    local resources = getEngine():getResourceManager()
    local function add(theme, file)
        local path = fileOf(theme, file)
        downloads:addResource(resources:getRemoteResource("assets/" .. path, path, ResourceTypeFile, true), true)
    end
    for theme, count in pairs(pictures) do
        add(theme, "map.tmx")
        for number = 1, count do add(theme, "ground_" .. number .. ".pkmz") end
    end
end

--- The player's own ground, or "" for the usual one.
function getThemedGround(path)
    local theme = memory():getIntegerForKey(worn, 0)
    local isUsual = path:find("6000001/map.tmx", 1, true) and GlobalData:instance():isMyFarm()
    return isUsual and theme > 0 and QMUtils:getResourcePath() .. "/" .. fileOf(theme, "map.tmx") or ""
end

local function wear(theme)
    memory():setIntegerForKey(worn, theme)
    local farm = GameScene:sharedInstance()
    farm:closeShopLayer()
    farm:setCurrThemeID(theme)
    farm:addTileMap()
end

--- The shop stays open below it, since its cell buys.
local function offer(theme, cell)
    local price = GlobalData:instance():getStoreData(theme):getRpPrice()
    local row = { icon = theme, note = window.text("farm_theme_price", price), caption = "farm_theme_buy", pressed = function()
        hidePaper()
        if window.isOpen("ShopLayer") then cell:setFarmThemeByRC(true) end
    end }
    showBubble(window.rows { row }, 60, nil, nil, "farm_theme")
end

local answer = dispatcher {
    isOwned = isOwned,
    --- A farm that loads has no name for it; a purchase tells how it was paid.
    changeTheme = function(theme, paidWith)
        if paidWith == "" then return end
        memory():setBoolForKey("farm_theme_" .. theme, true)
        memory():setIntegerForKey(worn, theme)
    end
}

function farm_theme_dispatch(command, arguments)
    if command ~= "tryBuyItem" then return answer(command, arguments) end
    -- The shop asks about each item.
    local item, cell = unpack(arguments)
    if item == greenMeadow then wear(0)
    elseif not pictures[item] then return 0
    elseif isOwned(item) then wear(item)
    else offer(item, cell) end
    return 1
end

if onGameMoment then
    onGameMoment(homeFarmLoaded, function()
        if GlobalData:instance():isMyFarm() then GameScene:sharedInstance():setCurrThemeID(memory():getIntegerForKey(worn, 0)) end
    end)
end
