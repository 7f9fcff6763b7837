/*
 * Drives an edit box on a test stage with taps and typed text, and compares what its delegate
 * hears with what the box holds. Text goes through TextInput, so it reaches the box only while its
 * keyboard is attached. Later steps let the delegate remove the box, or itself, from within the
 * return call.
 */
#include "Engine/Scroll/EditBox.h"

#include "Engine/Scene/Node.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
/// A search that is over, and gone, with the return key.
class Search : public Object, public EditBoxDelegate
{
public:
    explicit Search(std::string& found) : m_found(found) {}
    void editBoxReturn(EditBox* box) override
    {
        release();
        m_found += box->getText();
    }

private:
    std::string& m_found;
};

class Listener : public EditBoxDelegate
{
public:
    void editBoxEditingDidBegin(EditBox*) override { heard.emplace_back("began"); }
    void editBoxEditingDidEnd(EditBox*) override { heard.emplace_back("ended"); }
    void editBoxTextChanged(EditBox*, const std::string& text) override { heard.push_back(text); }
    void editBoxReturn(EditBox* box) override
    {
        heard.emplace_back("return");
        if (removes)
            box->removeFromParent();
    }
    void adjustText(EditBox*, std::string& text) override { std::erase(text, ' '); }

    std::vector<std::string> heard;
    bool removes = false;
};
}

TEST(EditBox, IsEditedAfterATap)
{
    Stage stage;
    Listener listener;
    EditBox* box = EditBox::create({100, 30}, nullptr);
    box->setPosition({200, 100});
    box->setPlaceHolder("Search");
    box->setMaxLength(4);
    box->setAllCapitals(true);
    box->setDelegate(&listener);
    stage.add(box);

    // Nothing is attached yet, so this x must turn up nowhere below; the tap after it misses the
    // box.
    TextInput::insertText("x");
    stage.tap({400, 300});
    EXPECT_FALSE(box->isKeyboardAttached());
    stage.tap({200, 100});
    EXPECT_TRUE(box->isKeyboardAttached());
    // The delegate drops the space and capitals make it AB. Two more characters fill the limit of
    // 4, so é is lost: the limit counts characters, not bytes, and a backspace takes a whole one.
    TextInput::insertText("a b");
    TextInput::insertText("漢字é");
    TextInput::deleteBackward();
    TextInput::insertText("\n");
    EXPECT_THAT(listener.heard, ElementsAre("began", "AB", "AB漢字", "AB漢", "return", "ended"));
    EXPECT_EQ(box->getText(), "AB漢");

    // The box now leaves the scene inside its own return call, and the keyboard must not stay
    // attached to it.
    listener.removes = true;
    box->openKeyboard();
    TextInput::insertText("\n");
    EXPECT_EQ(TextInput::getAttached(), nullptr);

    std::string found;
    box = EditBox::create({100, 30}, nullptr);
    stage.add(box);
    box->setDelegate(new Search(found));
    box->openKeyboard();
    TextInput::insertText("corn\n");
    EXPECT_EQ(found, "corn");
    // The delegate is gone, so the box may not keep its pointer.
    EXPECT_EQ(box->getDelegate(), nullptr);
}
