#include "Game/UI/Text/MLCursorTextField.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class LongTextField : public testing::Test
{
protected:
    LongTextField()
    {
        services->getGraphicsContext()->init();
        field = MLCursorTextField::textFieldWithPlaceHolder("Tell about your farm", "", 30, {300, 120}, -128);
        field->setMaxBytes(60);
        field->setPosition(569, 320);
        stage.add(field);
        stage.run();
        stage.tap({569, 320});
        stage.run();
    }

    const GameServices services;
    Stage stage{{1138, 640}};
    engine::Ref<MLCursorTextField> field;
};
}

TEST_F(LongTextField, BreaksItsLinesAndTakesThemBack)
{
    const std::string story = "My first pumpkins are ripe";
    engine::TextInput::insertText(story);
    const std::string shown = field->getString();
    const size_t firstBreak = shown.find('\n');
    EXPECT_EQ(shown, "My first pumpkins \nare ripe");
    EXPECT_EQ(field->getText(), story);
    EXPECT_EQ(field->getCharacterCount(), static_cast<int>(story.size()));
    EXPECT_LE(field->getTextDimension(shown).width, 300);
    stage.run();
    stage.save("text-lines");

    const float secondLine = field->getCursorPos(static_cast<int>(shown.size()) - 1).y;
    EXPECT_LT(secondLine, field->getCursorPos(0).y);
    EXPECT_EQ(field->setCursorPos(1000, secondLine), static_cast<int>(shown.size()) - 1);

    while (field->getText().size() > firstBreak)
        engine::TextInput::deleteBackward();
    EXPECT_EQ(field->getString(), story.substr(0, firstBreak));
    engine::TextInput::insertText("\n");
    EXPECT_EQ(field->getText(), story.substr(0, firstBreak));
}

TEST_F(LongTextField, ShrinksTheFontAndCutsAtItsLimit)
{
    for (int i = 0; i < 10; ++i)
        engine::TextInput::insertText("胡萝卜 ok");
    EXPECT_EQ(field->getCharacterCount(), 60);
    EXPECT_LT(field->getFontSize(), 30);
    EXPECT_LE(field->getTextDimension(field->getString()).height, 120);
    stage.run();
    stage.save("text-shrunk");
}

TEST_F(LongTextField, ScriptsMakeRoomForTheKeyboardAndRefuseTexts)
{
    engine::TextInput::keyboard(false, 0, 0);
    const Scripts scripts(*services->getLuaService());
    field->addInsertTextScripteHandle(scripts.keep("function(text) return text == 'x' end"));
    field->setShowKeyBoardLuaHandle(scripts.keep("function(way) note('up', math.floor(way)) end"));
    field->setHideKeyBoradLuaHandle(scripts.keep("function(way) note('down', math.floor(way)) end"));
    field->insertText("x", 1);
    field->insertText("y", 1);
    EXPECT_EQ(field->getText(), "y");

    engine::TextInput::keyboard(true, 300, 0);
    field->setPositionY(field->getPositionY() + 50);
    engine::TextInput::keyboard(true, 350, 0);
    engine::TextInput::keyboard(false, 0, 0);
    EXPECT_EQ(scripts.takeNotes(), "up 48;up 48;down 96;");
    field->removeFromParent();
    field = nullptr;
}
