/*
 * Runs one long script that builds panels from the game's widgets, to show that their classes,
 * functions and constants can be reached from Lua with these arguments. Values that the script
 * passes to note() are collected and compared once it has ended. After that the stage runs and is
 * saved with the widgets on it.
 */
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/PanelTest.h"
#include "Tests/Support/Scripts.h"

using UiScriptsTest = PanelTest;

TEST_F(UiScriptsTest, ScriptsBuildTheirPanelsFromTheGamesWidgets)
{
    const JavaMachine java; // measures texts
    const Scripts scripts(*services->getLuaService());
    scripts.run(R"(
        local scene = Director:instance():getRunningScene()
        local function place(node, x, y)
            node:setPosition(x, y)
            scene:addChild(node)
            return node
        end
        local ink = Color4B(90, 54, 22, 255)

        card = ItemTip:create("panelui_taptips.png", Rect(), 260, false)
        local line = card:addTip(kTipAlignmentLeft, "", 24, "", "Honey", ink, 4)
        card:addSubTip(line, kTipAlignmentRight, "", 18, "", "x3", ink, 4)
        card:addTip(kTipAlignmentLeft, "", 18, "", "Bees make it while flowers bloom beside them.", ink, 0)
        card:recalcLayout(false)
        card:setShowPoint(kTSP_BottomCenter)
        place(card, 240, 420)

        local fonts = CFontManager:shareFontManager()
        local font = fonts:getFont("GillSans-Bold.ttf", 12, Color3B(108, 187, 47))
        local text = FlexibleLabel:create("[fontColor=224,80,60]Red[any=] and green", Size(300, 60), font)
        text:setAlignment(0)
        place(text, 700, 560)
        note(font.fontFile, fonts:getBodyTextFont(false).size - fonts:getFontSize(12))

        local icon = RewardIconNode:create(Size(60, 60))
        icon:setIcon(IconType_RC, 5, 0)
        place(icon, 560, 440)
        note(icon:getCount(), icon:getIconType())

        local box = CLuaEditBox:create(Size(200, 40), NineSliceSprite:createWithFrameName("panelui_taptips.png"))
        box:setText("Type here")
        box:setFontColor(Color3B(90, 54, 22))
        box:getLuaDelegate():setKeyboardWillShowHandler(function() end)
        place(box, 800, 440)

        local rows = CLuaDropdownMenuData()
        rows:setItemCount(2)
        rows:setItemSize(Size(120, 40))
        rows:setBGFrameName("panelui_taptips.png")
        note(select(2, rows:getLineAndColumnIdx(1)))

        local tips = CScrollTipsDataLua:create()
        tips:setTitle("Bees")
        tips:setScrollCellHeight(70)
        tips:addTipsData(1, "icon_greenri.png", "Flowers bring them.", "")
        panel = CScrollTipsLayer:create(tips, false)
        assert(panel and CHandPointToLayer:create(Point(560, 440)) and CArrowGuideLayer:create(icon))
        RCConsumeReminder:instance():clear()
    )");
    // Each note() adds its values, parted by spaces and closed by a semicolon. The 0 after the
    // font file says that the body font is as large as getFontSize(12) tells. 5 and 3 are the
    // icon's count and the number of IconType_RC. For 1 and 0, select(2, ...) drops the first
    // result of getLineAndColumnIdx(1) and leaves line and column.
    EXPECT_EQ(scripts.takeNotes(), "GillSans-Bold.ttf 0;5 3;1 0;");
    stage.run(5);
    stage.save("ui-scripts");
}
