-- The sample farm has one look. Asked to change it, the scripts agree, and the ground is laid.

local greenMeadow = 2510
local answer = dispatcher { changeTheme = function() end }

function farm_theme_dispatch(command, arguments)
    -- The shop asks about each item. The farm has this look already, and shows it.
    if command == "tryBuyItem" and arguments[1] == greenMeadow then
        GameScene:sharedInstance():closeShopLayer()
        return 1
    end
    return answer(command, arguments)
end
