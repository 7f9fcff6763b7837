/*
 * Keeps the typed text apart from the text on screen, which is the placeholder while nothing is
 * typed. Keyboard input arrives in insertText and deleteBackward, which ask the delegate first and
 * otherwise go through setString. The delegate is held weakly, and each call takes a strong
 * reference so that it can't vanish in the middle.
 */
#include "Engine/Text/TextField.h"

#include "Engine/Platform/Unicode.h"

#include <string_view>

namespace engine
{

TextField* TextField::create(const std::string& placeHolder, const std::string& font, float size)
{
    TextField* field = new TextField;
    // Must come before initWithString, which shows the placeholder in place of the empty text.
    field->setPlaceHolder(placeHolder);
    return autoreleased(field, field->initWithString("", font, size));
}

bool TextField::initWithString(const std::string& text, const std::string& font, float size, const Size& box,
                               HorizontalAlignment horizontal, VerticalAlignment vertical)
{
    m_text = text;
    m_characterCount = countCharacters(text);
    m_oriFontSize = size;
    return Label::initWithString(text.empty() ? m_placeHolder : text, font, size, box, horizontal, vertical);
}

void TextField::setString(const std::string& text)
{
    m_text = text;
    m_characterCount = countCharacters(text);
    show(text.empty() ? m_placeHolder : text);
}

void TextField::setPlaceHolder(const std::string& text)
{
    m_placeHolder = text;
    if (m_text.empty())
        show(text);
}

void TextField::insertText(const char* text, int length)
{
    if (!text || length <= 0)
        return;
    const Ref<TextFieldDelegate> delegate = m_delegate.get();
    if (delegate && delegate->onTextFieldInsertText(this, text, length))
        return;

    const std::string_view typed(text, static_cast<size_t>(length));
    // Input ends at the first line break: "ab\ncd" adds "ab", drops "cd" and closes the keyboard.
    const std::string_view line = typed.substr(0, typed.find('\n'));
    if (!line.empty())
        setString(m_text + std::string(line));
    if (line.size() < typed.size())
        closeKeyboard();
}

void TextField::deleteBackward()
{
    if (m_text.empty())
        return;
    // Copied before the delegate is asked, since it may call setString in between. The comparison
    // below then sees the change.
    const std::string before = m_text;
    const size_t last = lastCharacter(before);
    const std::string deleted = before.substr(last);
    const Ref<TextFieldDelegate> delegate = m_delegate.get();
    if (delegate && delegate->onTextFieldDeleteBackward(this, deleted.c_str(), static_cast<int>(deleted.size())))
        return;

    // A delegate with a text of its own has shortened that, and shows it already.
    if (m_text == before)
        setString(before.substr(0, last));
}

bool TextField::canAttachKeyboard()
{
    const Ref<TextFieldDelegate> delegate = m_delegate.get();
    // The delegate's true means that it refuses, hence the negation; without a delegate the
    // keyboard may open.
    return !delegate || !delegate->onTextFieldAttachWithIME(this);
}

bool TextField::canDetachKeyboard()
{
    const Ref<TextFieldDelegate> delegate = m_delegate.get();
    return !delegate || !delegate->onTextFieldDetachWithIME(this);
}

}
