-- What scripts put around a farm, outside its land.

require("common/window")

local order, normal = 3, 0

--- Pictures that a tap opens, while the player does nothing else with the farm: {{ sprite, x, y, tapped(picture) }}. They take
--- the place of those that had this tag. Gives the node with all of them, each under its number in the list.
function placeOutside(tag, x, y, things)
    local scene = GameScene:sharedInstance()
    local land, menu = scene:getPanZoomLayer(), Menu:create()
    for number, thing in ipairs(things) do
        local sprite, left, bottom, tapped = unpack(thing)
        local picture
        picture = MenuItemSprite:create(sprite, nil, nil, function()
            if GlobalData:instance():isMyFarm() and scene:getGameMapLayer():getState() == normal then tapped(picture) end
        end)
        picture:setPosition(left, bottom)
        menu:addChild(picture, 0, number)
    end
    menu:setPosition(x, y)
    land:removeChildByTag(tag)
    land:addChild(menu, order, tag)
    return menu
end
