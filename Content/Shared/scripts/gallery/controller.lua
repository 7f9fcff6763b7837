-- The gallery: pictures that the player has collected. The server sends {"pictures": [{"name", "title"}, ...]}.

local maxShown = 6
local remindAfter = 24 * 60 * 60
local reminderType = 20

local pictures = {}
local panel

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

local function label(string, size, x, y)
    local node = Label:create(string, "", size)
    node:setColor(Color3B(92, 64, 40))
    node:setPosition(x, y)
    return node
end

function parseDataLua_gallery(data)
    pictures = cjson.decode(data).pictures or {}
end

function gallery_close()
    if panel then
        panel:removeFromParent()
        panel = nil
    end
end

function gallery_show()
    gallery_close()
    local width, height = 300, 200
    panel = GradientLayer:create(Color4B(250, 246, 230, 255), Color4B(222, 196, 150, 255))
    panel:setContentSize(Size(width, height))
    panel:addChild(label(text("gallery_title"), 22, width / 2, height - 22))
    for i = 1, math.min(#pictures, maxShown) do
        panel:addChild(label(pictures[i].title, 15, width / 2, height - 30 - 22 * i))
    end
    if #pictures == 0 then
        panel:addChild(label(text("gallery_empty"), 15, width / 2, height / 2))
    end

    local close = MenuItemLabel:create(label("×", 28, 0, 0), gallery_close)
    close:setPosition(width - 20, height - 20)
    local menu = Menu:create()
    menu:setPosition(0, 0)
    menu:addChild(close)
    panel:addChild(menu)

    local scene = Director:instance():getRunningScene()
    local room = scene:getContentSize()
    panel:setPosition((room.width - width) / 2, (room.height - height) / 2)
    scene:addChild(panel, 100)
end

--- The pictures themselves are fetched with the farm. Friends' farms show none.
function gallery_addDownloadResources(batch)
    local resources = getEngine():getResourceManager()
    for _, picture in ipairs(pictures) do
        local path = "gallery/" .. picture.name .. ".png"
        batch:addResource(resources:getRemoteResource(path, path, ResourceTypeFile, true), true)
    end
end

function gallery_addDownloadResources_neighbor() end

--- A package that was asked for while the gallery is open is shown at once.
function gallery_zipDownloadSuccess()
    if panel then
        gallery_show()
    end
end

function gallery_zipDownloadFailure(tag)
    print("gallery: package " .. tag .. " can't be fetched")
end

function gallery_ScheduleNotification()
    if #pictures > 0 then
        CNotificationCenter:scheduleNotificationOrEnqueue(remindAfter, text("gallery_reminder"), reminderType)
    end
end

function shutdown_gallery()
    gallery_close()
    pictures = {}
end
