/*
 * Lets the player edit one text in a framed box through the device's keyboard. A tap opens the
 * keyboard, whose input arrives in insertText() and deleteBackward(); both build a whole new text
 * and hand it to edit(), which lets the delegate change it, cuts it to the limit, stores it and
 * reports it. setText() stores a text without limit or report. Changes of text, look, size or
 * keyboard state end in layOut(), which places the field and the cursor anew. Events that both
 * hear go to the delegate first, then to the script handler.
 */
#include "Engine/Scroll/EditBox.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Platform/Surface.h"
#include "Engine/Platform/Unicode.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Script/ScriptEngine.h"

#include <algorithm>
#include <limits>

namespace engine
{
namespace
{
constexpr float margin = 5;         ///< points between the frame and the text
constexpr float cursorWidth = 1.5f; ///< points
// Each fade takes this long, so a full blink lasts half a second.
constexpr float blinkSeconds = 0.25f;

// Changes only a to z. The bytes of a multi-byte UTF-8 character all lie outside that range, so
// such letters stay as they are.
void toCapitals(std::string& text)
{
    for (char& c : text)
        if (c >= 'a' && c <= 'z')
            c = static_cast<char>(c - 'a' + 'A');
}

/// The device has one text view for all fields, so a limit comes and goes with the keyboard.
void limitKeyboard(int characters)
{
    // No limit is sent as the largest int, so the 0 from keyboardDetached() frees the next field
    // from this box's limit.
    setKeyboardLenLimitJNI(characters > 0 ? characters : std::numeric_limits<int>::max());
}
}

void EditBoxField::editBoxCall(const char* name, const char* value)
{
    Surface::editBoxCall(name ? name : "", value ? value : "");
}

EditBox* EditBox::create(const Size& size, NineSliceSprite* background)
{
    EditBox* box = new EditBox;
    return autoreleased(box, box->initWithSzAndBk(size, background));
}

EditBox::EditBox() = default;
EditBox::~EditBox() = default;

bool EditBox::initWithSzAndBk(const Size& size, NineSliceSprite* background)
{
    if (!initWithTitleAndBackground(nullptr, background))
        return false;
    m_field = Ref<EditBoxField>::adopt(new EditBoxField);
    m_field->initWithString("", m_textLook.font, m_textLook.size);
    m_cursor = ColorLayer::create({255, 255, 255, 255});
    m_cursor->setVisible(false);
    addChild(m_field, 1);
    addChild(m_cursor, 1);
    // Runs layOut(), which checks m_field but not m_cursor, so both must exist by now.
    setContentSize(size);
    addTarget({this, &EditBox::onTapped}, TouchUpInside);
    return true;
}

const std::string& EditBox::getText() const
{
    return m_field->getString();
}

void EditBox::setText(const std::string& text)
{
    m_field->setString(text);
    layOut();
}

const std::string& EditBox::getPlaceHolder() const
{
    return m_field->getPlaceHolder();
}

void EditBox::setPlaceHolder(const std::string& text)
{
    m_field->setPlaceHolder(text);
    layOut();
}

void EditBox::setFont(const std::string& name)
{
    // Only noted here: layOut() hands the look to the field, and only while there is a text to
    // show in it.
    m_textLook.font = name;
    layOut();
}

void EditBox::setFontSize(float size)
{
    m_textLook.size = size;
    layOut();
}

void EditBox::setFontColor(const Color3B& color)
{
    m_textLook.color = color;
    layOut();
}

void EditBox::setPlaceHolderFont(const std::string& name)
{
    m_placeHolderLook.font = name;
    layOut();
}

void EditBox::setPlaceHolderFontSize(float size)
{
    m_placeHolderLook.size = size;
    layOut();
}

void EditBox::setPlaceHolderFontColor(const Color3B& color)
{
    m_placeHolderLook.color = color;
    layOut();
}

void EditBox::setMaxLength(int characters)
{
    // A text that is already longer stays until the next edit cuts it.
    m_maxLength = characters;
    if (isKeyboardAttached())
        limitKeyboard(characters);
}

void EditBox::setSingleLine(bool singleLine)
{
    m_singleLine = singleLine;
    layOut();
}

void EditBox::setClearBtnState(int state)
{
    m_field->setClearKeyShowed(state);
}

void EditBox::editBoxCall(const char* name, const char* value)
{
    m_field->editBoxCall(name, value);
}

/// The delegate lives at least as long as its call.
template <class F> void EditBox::tell(F&& call)
{
    // Looked up anew for each call, so a delegate that goes away during one call does not get the
    // next.
    if (const Ref<EditBoxDelegate> delegate = m_delegate.get())
        call(*delegate);
}

void EditBox::onTapped(Object*, unsigned)
{
    openKeyboard();
}

void EditBox::buttonPressed(const std::string& name)
{
    // The delegate or the script may let go of the box; this reference keeps it alive until the
    // method ends.
    const Ref<EditBox> kept(this);
    tell([&](EditBoxDelegate& delegate) { delegate.editBoxBtnPressed(name.c_str()); });
    if (!name.empty())
        runScript(name.c_str());
}

void EditBox::setContentSize(const Size& size)
{
    ControlButton::setContentSize(size);
    layOut();
}

void EditBox::setOpacity(uint8_t opacity)
{
    ControlButton::setOpacity(opacity);
    if (m_field)
        m_field->setOpacity(opacity);
}

void EditBox::onExit()
{
    closeKeyboard();
    ControlButton::onExit();
}

void EditBox::insertText(const char* text, int length)
{
    const Ref<EditBox> kept(this);
    std::string typed(text, static_cast<size_t>(length));
    const size_t enter = m_singleLine ? typed.find('\n') : std::string::npos;
    // In a single line, "ab\ncd" leaves "ab", and what follows the Enter is dropped. Without an
    // Enter, npos exceeds the size and the whole text stays.
    typed.resize(std::min(enter, typed.size()));
    if (m_allCapitals)
        toCapitals(typed);
    // Stored before the return events, so that their receivers find the final text in the box.
    if (!typed.empty())
        edit(getText() + typed);
    if (enter == std::string::npos)
        return;

    tell([&](EditBoxDelegate& delegate) { delegate.returnKeyPressed(this); });
    tell([&](EditBoxDelegate& delegate) { delegate.editBoxReturn(this); });
    runScript("return");
    closeKeyboard();
}

void EditBox::deleteBackward()
{
    const Ref<EditBox> kept(this);
    if (!getText().empty())
        edit(getText().substr(0, lastCharacter(getText())));
}

void EditBox::edit(std::string text)
{
    // The delegate sees the whole new text, after deletions too. It comes before the limit, so
    // what it adds is cut as well.
    tell([&](EditBoxDelegate& delegate) { delegate.adjustText(this, text); });
    if (m_maxLength > 0)
        text.resize(prefixLength(text, m_maxLength));
    // With a limit of 5, typing "f" after "abcde" is cut back to "abcde": nothing has changed, so
    // no event goes out.
    if (text == getText())
        return;
    setText(text);
    tell([&](EditBoxDelegate& delegate) { delegate.editBoxTextChanged(this, text); });
    runScript("changed");
}

void EditBox::keyboardDidShow(const KeyboardInfo& info)
{
    const int height = static_cast<int>(info.end.size.height);
    if (isKeyboardAttached())
        tell([&](EditBoxDelegate& delegate) { delegate.keyboardHeightChanged(height); });
}

void EditBox::keyboardAttached()
{
    limitKeyboard(m_maxLength);
    // layOut() works out the cursor's place for a single line only, so wrapped text shows none.
    m_cursor->setVisible(m_singleLine);
    m_cursor->runAction(
        RepeatForever::create(Sequence::create({FadeOut::create(blinkSeconds), FadeIn::create(blinkSeconds)})));
    layOut();
    tell([&](EditBoxDelegate& delegate) { delegate.editBoxEditingDidBegin(this); });
    runScript("began");
}

void EditBox::keyboardDetached()
{
    limitKeyboard(0);
    // The blinking never ends by itself; left running, it would be joined by a second one when the
    // keyboard attaches again.
    m_cursor->stopAllActions();
    m_cursor->setVisible(false);
    layOut();
    tell([&](EditBoxDelegate& delegate) { delegate.editBoxEditingDidEnd(this); });
    runScript("ended");
}

void EditBox::runScript(const char* event)
{
    ScriptEngine* scripts = ScriptEngine::getCurrent();
    if (scripts && m_scriptHandler.getId())
        scripts->executeEvent(m_scriptHandler.getId(), event, this, "EditBox");
}

void EditBox::layOut()
{
    // The field is null until initWithSzAndBk() has made it, and a size may be set before that.
    if (!m_field)
        return;
    const Look& look = getText().empty() ? m_placeHolderLook : m_textLook;
    const Size room = {std::max(1.0f, getContentSize().width - 2 * margin), getContentSize().height};
    m_field->setFontName(look.font);
    m_field->setFontSize(look.size);
    m_field->setColor(look.color);
    m_field->setHorizontalAlignment(HorizontalAlignment::Left);
    m_field->setVerticalAlignment(VerticalAlignment::Center);
    // A single line gets no fixed dimensions, so that the width read below is that of the whole
    // line, even beyond the box.
    m_field->setDimensions(m_singleLine ? Size() : room);
    m_field->setAnchorPoint({0, 0.5f});

    // Of a line that is too long the end shows while it is edited, else its beginning.
    const float width = m_field->getContentSize().width;
    // The visible share of the line: room for 100 points and a line of 250 give 0.4. A width of 0
    // divides to infinity, which min() turns into 1.
    const float shown = std::min(1.0f, room.width / width);
    const float first = isKeyboardAttached() ? 1 - shown : 0;
    m_field->setDisplayRect({first, 0, shown, 1});
    // Shifts the field left by its hidden part, so that the visible part starts at the margin.
    // With 0.6 of 250 points hidden, x is 5 - 150 = -145.
    m_field->setPosition({margin - first * width, room.height / 2});

    // Without a text the width is that of the placeholder, so the cursor goes to the start
    // instead.
    const float end = getText().empty() ? 0 : std::min(width, room.width);
    m_cursor->setContentSize({cursorWidth, m_textLook.size});
    m_cursor->setPosition({margin + end, (room.height - m_textLook.size) / 2});
}

}
