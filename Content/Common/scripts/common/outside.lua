-- What scripts put around a farm, outside its land.

require("common/window")

local order, normal = 3, 0

--- A picture that a tap opens, while the player does nothing else with the farm. Gives the picture when it is new there.
function placeOutside(tag, frame, x, y, tapped)
    local scene = GameScene:sharedInstance()
    local land = scene:getPanZoomLayer()
    if land:childByTag(tag) then return end
    local picture = MenuItemSprite:create(window.sprite(frame), nil, nil, function()
        if GlobalData:instance():isMyFarm() and scene:getGameMapLayer():getState() == normal then tapped() end
    end)
    picture:setPosition(0, 0)
    local menu = Menu:create()
    menu:setPosition(x, y)
    menu:addChild(picture)
    land:addChild(menu, order, tag)
    return picture
end
