#include "Game/UI/Text/CLuaEditBox.h"

#include "Engine/Scene/ColorLayer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

TEST(CLuaEditBox, TellsItsScriptAboutTheKeyboardAfterATap)
{
    const GameServices services;
    Stage stage({1138, 640});
    services->getGraphicsContext()->init();
    const Scripts scripts(*services->getLuaService());
    const engine::Ref<CLuaEditBox> box = CLuaEditBox::create({300, 40}, nullptr);
    const engine::Ref<CLuaEditBox> other = CLuaEditBox::create({300, 40}, nullptr);
    for (const auto& [each, name] : {std::pair(box, "'box'"), std::pair(other, "'other'")})
    {
        CLuaEditBoxDelegate& listener = *each->getLuaDelegate();
        const auto note = [&scripts, name = std::string(name)](const std::string& event)
        { return scripts.keep("function(...) note(" + name + ", '" + event + "', ...) end"); };
        listener.setKeyboardWillShowHandler(note("comes"));
        listener.setKeyboardDidHideHandler(note("gone"));
        listener.setKeyboardFrameHeightChangedHandler(note("height"));
        stage.add(each);
    }
    box->setPosition(300, 500);
    other->setPosition(300, 300);
    stage.run();

    stage.drag({300, 500}, {800, 500});
    EXPECT_FALSE(box->isKeyboardAttached());
    stage.tap({300, 500});
    EXPECT_TRUE(box->isKeyboardAttached());
    scripts.takeNotes();
    engine::TextInput::keyboard(true, 200, 0.5f);
    engine::TextInput::keyboard(false, 200, 0.5f);
    EXPECT_EQ(scripts.takeNotes(), "box comes;box height 0 200 0.5;box gone;");
    engine::TextInput::keyboard(true, 200, 0.5f);
    EXPECT_EQ(scripts.takeNotes(), "") << "nobody has tapped";

    stage.tap({300, 500});
    stage.tap({300, 300});
    scripts.takeNotes();
    engine::TextInput::keyboard(true, 200, 0.5f);
    engine::TextInput::keyboard(false, 200, 0.5f);
    EXPECT_EQ(scripts.takeNotes(), "other comes;other height 0 200 0.5;other gone;");

    CLuaEditBoxDelegate& listener = *box->getLuaDelegate();
    listener.setKeyboardFrameHeightChangedHandler(scripts.keep("function() return 1 end"));
    EXPECT_TRUE(listener.onKeyboardFrameHeightChanged(box, 0, 1, 1));
    listener.setKeyboardFrameHeightChangedHandler(scripts.keep("function() return false end"));
    EXPECT_FALSE(listener.onKeyboardFrameHeightChanged(box, 0, 1, 1));
    listener.setAdjustAndroidTextHandler(
        scripts.keep("function(text) if #text > 3 then return text:sub(1, 3) end end"));
    stage.tap({300, 500});
    engine::TextInput::insertText("corn");
    engine::TextInput::insertText("s");
    EXPECT_EQ(box->getText(), "cor");
}
