/*
 * Opens and closes views on a test stage and follows the panel through each kind of animation,
 * frame by frame. A view is put on the stage, told to show and later told to close; the end of
 * closing is seen by its losing its parent. The tests also cover a view without a panel and one
 * whose closing is left to a Lua function.
 */
#include "Framework/UI/CView.h"

#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/MaskLayer.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>
#include <lua.hpp>

using namespace engine;

namespace
{
constexpr float frame = 0.05f;

class View : public Zentik::CView
{
public:
    explicit View(int kind = 0, bool hasPanel = true)
    {
        init();
        setAnimationKind(kind);
        addMask();
        if (!hasPanel)
            return;
        ColorLayer* const panel = ColorLayer::create({255, 0, 0, 255}, 100, 60);
        panel->setAnchorPoint({0.5f, 0.5f});
        addChild(panel);
        setPanel(panel);
    }
};

class CViewTest : public testing::Test
{
protected:
    // Takes over the reference that came with new, so the view outlives its removal from the stage
    // and can still be asked about its state.
    Ref<View> show(View* fresh)
    {
        const auto view = Ref<View>::adopt(fresh);
        stage.add(view);
        view->willShow();
        return view;
    }

    /// How many frames it takes until the view has left; -1 when it stays.
    int framesToClose(View& view)
    {
        // Zero means that the view had left before a frame ran. The parent isn't looked at after
        // the twentieth frame, so a view that leaves only then counts as staying.
        for (int count = 0; count < 20; ++count)
        {
            if (!view.getParent())
                return count;
            stage.run(1, frame);
        }
        return -1;
    }

    Stage stage;
    const Services services;
};
}

TEST_F(CViewTest, EachAnimationBringsThePanelInAndOut)
{
    const struct
    {
        int kind;
        Point start; ///< of the panel
        float startScale;
        bool isShownByItself;
        // With frames of 0.05 s, 9 means one frame to start and 8 that move, or 0.4 s; -1 marks
        // the kind that doesn't leave within the frames watched.
        int framesToClose; ///< the first one only starts what was begun before it
    } cases[] = {{0, {240, 160}, 0, true, 9},
                 {1, {240, 640}, 1, false, 5},
                 {2, {240, 160}, 0.9f, false, 0},
                 {3, {240, 160}, 0.9f, false, 2},
                 {4, {240, 160}, 1, false, -1}};
    for (const auto& [kind, start, startScale, isShownByItself, frames] : cases)
    {
        SCOPED_TRACE(kind);
        const Ref<View> view = show(new View(kind));
        Node* const panel = view->getPanel();
        EXPECT_EQ(panel->getPosition(), start);
        EXPECT_FLOAT_EQ(panel->getScale(), startScale);
        stage.run(10, frame);
        EXPECT_EQ(panel->getPosition(), Point(240, 160));
        EXPECT_FLOAT_EQ(panel->getScale(), 1);
        // The panel covers 190 to 290 by 130 to 190 once it rests in the centre, so this point is
        // red only if it has really been drawn there.
        EXPECT_EQ(stage.pixel(200, 140), Color4B(255, 0, 0, 255));
        EXPECT_EQ(view->hasShowed(), isShownByItself);

        view->onMenuItemClose(nullptr);
        // The close button works only on a view that counts as shown; the other kinds have to be
        // closed directly.
        EXPECT_EQ(view->willBeClosed(), isShownByItself);
        if (!isShownByItself)
            view->willClose();
        EXPECT_EQ(framesToClose(*view), frames);
        EXPECT_TRUE(view->willBeClosed());
        // Kind 4 is still on the stage here and would remain there during later cases.
        view->removeFromParent();
    }
}

TEST_F(CViewTest, FliesOutOfAPointAndBack)
{
    const auto view = Ref<View>::adopt(new View);
    // The point has to be set before willShow, which places the panel there.
    view->setAppearPos({40, 30});
    stage.add(view);
    view->willShow();
    EXPECT_EQ(view->getPanel()->getPosition(), Point(40, 30));
    stage.run(10, frame);
    EXPECT_EQ(view->getPanel()->getPosition(), Point(240, 160));
    view->willClose();
    stage.run(8, frame);
    // After 8 frames the panel has gone more than 90 of the 200 points back, and the ninth frame
    // takes the view away, as in the table for kind 0.
    EXPECT_LT(view->getPanel()->getPositionX(), 150);
    EXPECT_EQ(framesToClose(*view), 1);
}

TEST_F(CViewTest, ClosesWithoutAPanelAtOnce)
{
    const auto view = Ref<View>::adopt(new View(0, false));
    view->willClose();
    EXPECT_FALSE(view->willBeClosed()); // it isn't open
    stage.add(view);
    view->willShow();
    MaskLayer* const mask = view->getMask();
    // A second call keeps the first mask, so the view still has one child.
    view->addMask();
    EXPECT_EQ(view->getMask(), mask);
    EXPECT_EQ(view->getChildCount(), 1);
    view->willClose();
    EXPECT_EQ(view->getParent(), nullptr);
}

TEST_F(CViewTest, AScriptMayCloseItInstead)
{
    LuaEngine* const lua = LuaEngine::instance();
    ScriptEngine::setCurrent(lua);
    lua->getStack()->reset();
    lua_State* const state = lua->getStack()->getState();
    ASSERT_EQ(luaL_dostring(state, "calls = 0; return function() calls = calls + 1 end"), 0);
    const int handler = lua->keepFunction(state, lua_gettop(state));
    lua_settop(state, 0);

    openScriptLibrary(state);
    openScriptModule(state, "UI");
    const Ref<View> view = show(new View);
    binding::push(state, static_cast<Zentik::CView*>(view.get()));
    lua_setglobal(state, "view");
    view->registerCloseFun(handler);
    EXPECT_EQ(lua->executeString("assert(not view:hasShowed() and view:getMask():getRenderMaskEnabled())"), 0);
    stage.run(10, frame);
    // With a function registered, the button calls that and leaves the view open; once it is
    // unregistered, close removes the view at once.
    view->onMenuItemClose(nullptr);
    EXPECT_EQ(framesToClose(*view), -1);
    EXPECT_EQ(lua->executeString("assert(calls == 1)"), 0);
    view->unregisterCloseFun();
    view->close();
    EXPECT_EQ(view->getParent(), nullptr);
    // The Lua engine is a shared instance, so the stack is emptied and the current engine unset
    // for the tests that follow.
    lua->getStack()->reset();
    ScriptEngine::setCurrent(nullptr);
}
