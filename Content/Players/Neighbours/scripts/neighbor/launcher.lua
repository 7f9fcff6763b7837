require("common/window")

local levels = 4

--- What close friends do for each other, level by level.
function showBuddyPrivilegeLayer()
    local perks = CScrollTipsDataLua:create()
    perks:setTitle(window.text("letter_buddyBenefits"))
    perks:setScrollCellHeight(90)
    for level = 0, levels do
        perks:addTipsData(level, "neighbours_qinmidu.png", window.text("tutorial_level" .. level .. "_close_friend"), tostring(level))
    end
    GameScene:sharedInstance():showPanel(CScrollTipsLayer:create(perks, true), "CScrollTipsLayer")
end
