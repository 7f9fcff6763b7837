#include "Game/UI/Text/CDelegatableTextField.h"

#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
constexpr float fieldY = 100;
constexpr int animationFrames = 20;

class Listener : public CDelegatableTextFieldDelegate
{
public:
    bool onPreInsertText(CDelegatableTextField*, const char* text, int) override { return *text == '!'; }
    void onTextChanged(CDelegatableTextField*, const char* added, int) override { notes += added + std::string(";"); }
    void onIMEClosed(CDelegatableTextField*, bool isEmpty, bool byEnter) override
    {
        notes += std::string("closed") + (isEmpty ? " empty" : "") + (byEnter ? " by enter;" : ";");
    }
    bool onAdjustTextField(CDelegatableTextField*, float, float, float) override { return mayMove; }

    std::string notes;
    bool mayMove = true;
};

class DelegatableTextField : public testing::Test
{
protected:
    DelegatableTextField()
    {
        services->getGraphicsContext()->init();
        field = CDelegatableTextField::textFieldWithPlaceHolder("Write", {300, 40}, 1, "", 24, 100, false, -1000, true);
        field->setTextDelegate(&listener);
        field->setPosition(569, fieldY);
        stage.add(field);
        stage.run();
    }

    /// As the phone does when its keyboard moves.
    void showKeyboard(float height)
    {
        stage.run();
        engine::TextInput::keyboard(height > 0, height, 0.2f);
        stage.run(animationFrames);
    }

    Listener listener;
    const GameServices services;
    Stage stage{{1138, 640}};
    engine::Ref<CDelegatableTextField> field;
};
}

TEST_F(DelegatableTextField, TellsWhatIsTypedAndStaysInItsParent)
{
    stage.tap({569, fieldY});
    stage.run();
    for (const char* const text : {"!", "hello", "\n"})
        engine::TextInput::insertText(text);
    EXPECT_EQ(field->getInput(), "hello");
    EXPECT_EQ(listener.notes, "hello;;closed by enter;");

    // What is refused takes nothing with it.
    field->setText(std::string(100, 'M'));
    field->insertText("o", 1);
    EXPECT_EQ(field->getInput().size(), 100u);

    field->setText("near the edge");
    field->setPosition(1138, fieldY);
    field->insertText("!", 1);
    field->insertText("s", 1);
    EXPECT_LT(field->getBoundingBox().maxX(), 1138);
}

TEST_F(DelegatableTextField, MakesRoomForTheKeyboardAndGoesBack)
{
    const auto bottom = [this] { return field->getBoundingBox().minY(); };
    field->showKeyboard();
    showKeyboard(300);
    EXPECT_GT(bottom(), 300);
    EXPECT_LT(bottom(), 310);
    showKeyboard(350); // with a row of suggestions
    EXPECT_GT(bottom(), 350);
    showKeyboard(0);
    EXPECT_FLOAT_EQ(field->getPositionY(), fieldY);
    EXPECT_FALSE(field->isIMEShowing());

    // The finger that drags it wins.
    constexpr float draggedY = 200;
    field->showKeyboard();
    stage.run();
    engine::TextInput::keyboard(true, 300, 0.2f);
    field->setPositionY(draggedY);
    field->markUnadjusted();
    stage.run(animationFrames);
    EXPECT_FLOAT_EQ(field->getPositionY(), draggedY);
    showKeyboard(0);
    field->setPositionY(fieldY);

    // The next field takes the keyboard over.
    field->showKeyboard();
    showKeyboard(300);
    CDelegatableTextField* const next =
        CDelegatableTextField::textFieldWithPlaceHolder("And here", {300, 40}, 1, "", 24, 100, false, -1000, true);
    next->setPosition(569, 500);
    stage.add(next);
    stage.run();
    stage.tap({569, 500});
    EXPECT_FLOAT_EQ(field->getPositionY(), fieldY);
    showKeyboard(0);

    listener.mayMove = false;
    field->showKeyboard();
    showKeyboard(300);
    EXPECT_FLOAT_EQ(field->getPositionY(), fieldY);

    // The one that answered to the keyboard is gone.
    field->removeFromParent();
    field = nullptr;
    showKeyboard(0);
}
