local ink = Color4B(90, 54, 22, 255)
local top = 1000000002

--- An explanation above the button that asked for it.
function showInInfoPanel(text, _, x, y)
    local card = ItemTip:create("panelui_taptips.png", Rect(), 400, true)
    local scene = Director:instance():getRunningScene()
    if not card or not scene then
        return
    end
    card:addTip(kTipAlignmentLeft, "", 22, "", text, ink, 0)
    card:recalcLayout(false)
    card:setShowPoint(kTSP_BottomCenter)
    card:setPosition(x, y)
    scene:addChild(card, top)
end
