/*
 * Checks how typed text and keyboard notices travel from TextInput to the fields. The tests play
 * the part of the system by calling TextInput's insertText, deleteBackward and keyboard, while
 * fields attach and detach with openKeyboard and closeKeyboard. HearingField records the notices
 * it gets, and SecretField acts as its own delegate and replaces the text shown. Several tests run
 * the stage in between, because it matters what happens before and after the next frame.
 */
#include "Engine/Text/TextField.h"

#include "Engine/Scene/Scene.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
/// A field that notes what it hears of the keyboard.
class HearingField : public TextField
{
public:
    static HearingField* create()
    {
        auto* field = new HearingField;
        return autoreleased(field, field->initWithString("", "", 20));
    }

    void keyboardWillShow(const KeyboardInfo& info) override { note("will show", info); }
    void keyboardDidShow(const KeyboardInfo& info) override { note("did show", info); }
    // Letting go of the keyboard here means that a player who puts it away also detaches the
    // field.
    void keyboardWillHide(const KeyboardInfo& info) override
    {
        note("will hide", info);
        closeKeyboard();
    }
    void keyboardDidHide(const KeyboardInfo& info) override { note("did hide", info); }

    std::vector<std::string> heard;
    // What came with the latest notice; older ones are overwritten.
    KeyboardInfo last;

private:
    void note(const char* what, const KeyboardInfo& info)
    {
        heard.emplace_back(what);
        last = info;
    }
};

/// Keeps the text itself and shows one star for each character.
class SecretField : public HearingField, public TextFieldDelegate
{
public:
    // Sets itself up as its own delegate, so typed text passes through the two handlers below.
    SecretField()
    {
        initWithString("", "", 20);
        setDelegate(this);
    }
    bool onTextFieldInsertText(TextField*, const char* text, int length) override
    {
        // Takes length bytes, without relying on an ending zero.
        secret.append(text, static_cast<size_t>(length));
        setString(std::string(secret.size(), '*'));
        return true;
    }
    bool onTextFieldDeleteBackward(TextField*, const char*, int length) override
    {
        // Takes length bytes off the end: "abc" less 1 leaves "ab". Length must not exceed what is
        // held.
        secret.resize(secret.size() - static_cast<size_t>(length));
        setString(std::string(secret.size(), '*'));
        return false;
    }

    std::string secret;
};
}

TEST(TextField, TakesWholeCharactersAndClosesOnEnter)
{
    Stage stage;
    HearingField* field = HearingField::create();
    field->setPlaceHolder("Name");
    stage.add(field);
    // While empty, the field is as large as its placeholder.
    const Size empty = field->getContentSize();
    EXPECT_EQ(empty, Label::measure("Name", "", 20));

    // No field is attached yet, so this text goes nowhere.
    TextInput::insertText("nobody");
    EXPECT_EQ(field->getString(), "");
    ASSERT_TRUE(field->openKeyboard());
    stage.run();
    // These take 1, 2, 3 and 4 bytes in UTF-8. The count must be 4, not 10, and each deletion must
    // remove a whole character.
    for (const char* text : {"a", "é", "漢", "😀"})
        TextInput::insertText(text);
    EXPECT_EQ(field->getString(), "aé漢😀");
    EXPECT_EQ(field->getCharacterCount(), 4);
    TextInput::deleteBackward();
    TextInput::deleteBackward();
    EXPECT_EQ(field->getString(), "aé");
    // Enter closes the keyboard and leaves the text as it was.
    TextInput::insertText("\n");
    EXPECT_EQ(field->getString(), "aé");
    EXPECT_FALSE(field->isKeyboardAttached());
    stage.run();
    // The full list in order: a notice sent twice would fail as well.
    EXPECT_THAT(field->heard, ElementsAre("will show", "did show", "will hide", "did hide"));
    EXPECT_EQ(field->last.end.size.height, 0);

    field->setString("");
    EXPECT_EQ(field->getString(), "");
    EXPECT_EQ(field->getContentSize(), empty);
    // There is nothing left to delete; the call only has to return.
    field->deleteBackward();
}

// The stars set by the delegate must stand in both cases, although it returns true after inserting
// and false after deleting.
TEST(TextField, ShowsWhatItsDelegateMakesOfTheText)
{
    SecretField field;
    ASSERT_TRUE(field.openKeyboard());
    TextInput::insertText("abc");
    EXPECT_EQ(field.getString(), "***");
    TextInput::deleteBackward();
    EXPECT_EQ(field.secret, "ab");
    EXPECT_EQ(field.getString(), "**");
}

TEST(TextInput, TellsWhereTheKeyboardLies)
{
    // Two pixels to the point, so a keyboard 200 pixels high covers 100 points.
    Stage stage({480, 320}, {960, 640});
    HearingField* field = HearingField::create();
    stage.add(field);
    field->openKeyboard();
    TextInput::keyboard(true, 200, 0.3f);
    EXPECT_EQ(field->last.begin, Rect(0, 0, 480, 0));
    EXPECT_EQ(field->last.end, Rect(0, 0, 480, 100));
    EXPECT_EQ(field->last.duration, 0.3f);

    // The player puts it away.
    TextInput::keyboard(false, 0, 0.3f);
    // Hiding starts from where showing ended.
    EXPECT_EQ(field->last.begin, Rect(0, 0, 480, 100));
    EXPECT_FALSE(field->isKeyboardAttached());
}

TEST(TextInput, GoesFromFieldToField)
{
    Stage stage;
    HearingField* first = HearingField::create();
    HearingField* second = HearingField::create();
    stage.add(first);
    stage.add(second);
    first->openKeyboard();
    stage.run();

    // A tap elsewhere closes the first, and opens the second at once: it must not lose the keyboard again.
    first->closeKeyboard();
    // No frame runs between closing and opening, so a hiding still due from the first field must
    // not reach the second.
    second->openKeyboard();
    stage.run();
    EXPECT_TRUE(second->isKeyboardAttached());
    // The first field no longer holds the keyboard, so it has nothing to close.
    EXPECT_FALSE(first->closeKeyboard());
    // Opening takes the keyboard away from the other field without closing that one first.
    first->openKeyboard();
    EXPECT_FALSE(second->isKeyboardAttached());

    // Fields that leave with the scene must not stay attached. The pointers above are not to be
    // used from here on.
    stage.scene()->removeAllChildren();
    stage.run();
    EXPECT_EQ(TextInput::getAttached(), nullptr);
    TextInput::insertText("nobody");
}

TEST(TextInput, SurvivesFieldsThatDieWhileTheyAreTold)
{
    class Remover : public TextInputDelegate
    {
    public:
        explicit Remover(Scene* scene) : m_scene(scene) {}
        void keyboardWillShow(const KeyboardInfo&) override { m_scene->removeAllChildren(); }
        // Deletes itself in the middle of the call, so it has to be created with new, and the
        // caller must not touch it afterwards.
        void insertText(const char*, int) override { delete this; }

    private:
        Scene* m_scene;
    };
    Stage stage;
    auto* remover = new Remover(stage.scene());
    stage.add(HearingField::create());
    stage.run();
    // The notice that the keyboard will show makes the remover clear the scene, which may end a
    // field that is still to be told.
    TextInput::keyboard(true, 0, 0);
    remover->openKeyboard();
    TextInput::insertText("x");
    EXPECT_EQ(TextInput::getAttached(), nullptr);
}
