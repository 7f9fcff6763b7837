/*
 * Checks which panel answers the back key and how scripts take part in that. Panels enter the
 * inspector's list when they join the scene, and the last in the list is the one asked. A panel
 * may hand the answer to a Lua function, whose result decides whether the key was handled. The
 * last test does the same from Lua.
 */
#include "Game/Common/BackKey/CPanel.h"

#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using Zentik::CPanel;

// The scripts run in the Lua service of the game services, so services must be declared before
// scripts.
class CPanelTest : public testing::Test
{
protected:
    const GameServices services;
    const Stage stage;
    const Scripts scripts{*services->getLuaService()};
};

TEST_F(CPanelTest, TheTopmostPanelAnswersTheBackKey)
{
    // A reference, so the later checks see the list as it changes.
    const std::vector<CActionToSysBar*>& panels = Inspector::instance()->getInstVec();
    const auto first = engine::Ref<CPanel>::adopt(new CPanel);
    const auto second = engine::Ref<CPanel>::adopt(new CPanel);
    stage.scene()->addChild(first);
    stage.scene()->addChild(second);
    EXPECT_EQ(panels, (std::vector<CActionToSysBar*>{first, second}));
    // Adding a panel that is already listed moves it to the end instead of listing it twice.
    first->addToInspector();
    EXPECT_EQ(panels, (std::vector<CActionToSysBar*>{second, first}));

    // The answer closes the panel: it leaves its parent and the list. Leaving the scene by other
    // means must clear the list as well.
    EXPECT_TRUE(panels.back()->respondToBackBtn());
    EXPECT_FALSE(first->getParent());
    EXPECT_EQ(panels, (std::vector<CActionToSysBar*>{second}));
    stage.scene()->removeAllChildren();
    EXPECT_TRUE(panels.empty());
}

TEST_F(CPanelTest, AScriptsPanelLeavesTheAnswerToTheScript)
{
    CPanel* const panel = CPanel::create();
    EXPECT_FALSE(panel->respondToBackBtn()) << "before there is a function";

    // The function runs, as its note shows, but its 0 counts as not handled; the 1 of the next
    // function counts as handled.
    const int no = scripts.keep("function() note('asked') return 0 end");
    panel->registerBackFun(no);
    EXPECT_FALSE(panel->respondToBackBtn());
    EXPECT_EQ(scripts.takeNotes(), "asked;");
    const int yes = scripts.keep("function() return 1 end");
    panel->registerBackFun(yes);
    EXPECT_TRUE(panel->respondToBackBtn());
    // Unregistering also releases the Lua function and brings back the default of closing on the
    // key.
    panel->unregisterBackFun();
    EXPECT_FALSE(scripts.isKept(yes));
    EXPECT_EQ(panel->getScriptFunid(), CPanel::closeOnBack);
}

TEST_F(CPanelTest, ScriptsReachWhatTheyShare)
{
    engine::openScriptModule(scripts.stack.getState(), "Game");
    // Adding nil must leave the list alone, so it holds just the panel, at index 1 as Lua counts.
    // The list is emptied at the end because the inspector is shared by the whole process.
    scripts.run(R"(
        local panel = CPanel:create()
        panel:registerBackFun(function() return 1 end)
        note(tostring(panel:respondToBackBtn()), tostring(panel:getKeyBack()))
        note(QMUtils.StoreItemTypeBarn, QMUtils:zIndexAtGridPoint(3, 4))
        note(tostring(QMUtils:getAvailableResourcePath('none.png', false)), tostring(QMUtils:fileExistsAtPath(nil)))
        Inspector:instance():addInspectObj(nil)
        Inspector:instance():addInspectObj(panel)
        assert(#Inspector:instance():getInstVec() == 1 and Inspector:instance():getInstVec()[1] == panel)
        Inspector:instance():removeAllInspectObj())");
    EXPECT_EQ(scripts.takeNotes(), "true true;7 7;nil false;");
}
