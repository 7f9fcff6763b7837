-- Looks of the whole farm. Everybody has the green meadow, and the shop sells others.

require("common/note")

local greenMeadow = 2510
local pictures = { [2511] = 3, [2512] = 2, [2513] = 2 } -- of each ground that is fetched
local homeFarmLoaded = 1
local worn = "farm_theme"

local function memory() return ServerStoredData:instance() end
local function isOwned(theme) return memory():getBoolForKey("farm_theme_" .. theme, false) end

local function fileOf(theme, file) return "farm_theme/" .. theme .. "_android_0/" .. file end

--- All files of a ground.
local function filesOf(theme)
    local files = { fileOf(theme, "map.tmx") }
    for number = 1, pictures[theme] do table.insert(files, fileOf(theme, "ground_" .. number .. ".pkmz")) end
    return files
end

local function resourceFor(path)
    return getEngine():getResourceManager():getRemoteResource("assets/" .. path, path, ResourceTypeFile, true)
end

local function isHere(theme)
    for _, path in ipairs(filesOf(theme)) do
        if not QMUtils:fileExistsAtPath(QMUtils:getResourcePath() .. "/" .. path) then return false end
    end
    return true
end

--- A farm loads with the grounds that the player owns.
function addThemeResources(downloads)
    for theme in pairs(pictures) do
        for _, path in ipairs(isOwned(theme) and filesOf(theme) or {}) do downloads:addResource(resourceFor(path), true) end
    end
end

local download -- goes on as long as it is kept

--- Others are fetched when the player looks at them. Calls ready() as soon as the ground is here.
local function fetch(theme, ready)
    if isHere(theme) then return ready() end
    local files = Array:create()
    for _, path in ipairs(filesOf(theme)) do files:addObject(resourceFor(path)) end
    local listener = LuaResourceZipDownloaderDelegate:sharedInstance("farm_theme", 0)
    listener:registerScriptHandler(function()
        download = nil
        CLoadingScreen:dismiss()
        if not isHere(theme) then showNote(window.text("farm_theme_missing"))
        elseif window.isOpen("ShopLayer") then ready() end
    end)
    CLoadingScreen:show()
    download = CResourceDownloadManager()
    download:startProcess(listener, files)
end

--- The player's own ground, or "" for the usual one.
function getThemedGround(path)
    local theme = memory():getIntegerForKey(worn, 0)
    local isUsual = path:find("6000001/map.tmx", 1, true) and GlobalData:instance():isMyFarm()
    return isUsual and pictures[theme] and isHere(theme) and QMUtils:getResourcePath() .. "/" .. fileOf(theme, "map.tmx") or ""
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
    else fetch(item, function() if isOwned(item) then wear(item) else offer(item, cell) end end) end
    return 1
end

if onGameMoment then
    onGameMoment(homeFarmLoaded, function()
        if GlobalData:instance():isMyFarm() then GameScene:sharedInstance():setCurrThemeID(memory():getIntegerForKey(worn, 0)) end
    end)
end
