#include "Game/UI/Text/NewCursorTextFiled.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <string_view>

namespace
{
void type(engine::TextField* field, std::string_view text)
{
    field->insertText(text.data(), static_cast<int>(text.size()));
}

class CursorTextFieldTest : public testing::Test
{
protected:
    CursorTextFieldTest() { services->getGraphicsContext()->init(); }

    template <class T> T* make(int limit, bool keepCase)
    {
        T* const field =
            T::textFieldWithPlaceHolder("Name", {300, 40}, "HelveticaNeue.ttf", 24, limit, -1000, keepCase);
        field->setPosition(569, 320);
        stage.add(field);
        return field;
    }

    const GameServices services;
    Stage stage{{1138, 640}};
};
}

TEST_F(CursorTextFieldTest, TakesAndDropsWholeCharactersAtATap)
{
    CursorTextField* const field = make<CursorTextField>(4, false);
    stage.run();
    stage.tap({569, 320});
    EXPECT_TRUE(field->isIMEShowing());
    for (const char* const text : {"a", "胡萝", "toolong", "b", "c"})
        engine::TextInput::insertText(text);
    EXPECT_EQ(field->getInput(), "a胡萝b");
    EXPECT_EQ(field->getString(), "A胡萝B");
    stage.run();
    stage.save("text-field");

    field->setisPassword(true);
    EXPECT_EQ(field->getString(), "●●●●");
    field->deleteBackward();
    field->deleteBackward();
    EXPECT_EQ(field->getInput(), "a胡");
    EXPECT_EQ(field->getString(), "●●");
    stage.tap({20, 20});
    EXPECT_FALSE(field->isIMEShowing());

    stage.tap({569, 320});
    EXPECT_TRUE(field->isIMEShowing());
    engine::TextInput::insertText("\n");
    EXPECT_FALSE(field->isIMEShowing()) << "Enter needs no room";
}

TEST_F(CursorTextFieldTest, NamesAreCutAndTheFirstKeyReplacesTheDefault)
{
    NewCursorTextFiled* const field = make<NewCursorTextFiled>(5, true);
    field->setText("guide_default_name");
    field->selectText();
    field->openIME();
    engine::TextInput::insertText("Sunflower");
    EXPECT_EQ(field->getInput(), "Sunfl");
    type(field, "\n");
    EXPECT_EQ(field->getInput(), "Sunfl");
}
