/*
 * Puts a second delegate in front of the inherited insertion handling and behind the inherited
 * deletion handling.
 */
#include "Game/UI/Text/NewCursorTextFiled.h"

NewCursorTextFiled* NewCursorTextFiled::textFieldWithPlaceHolder(const char* placeHolder, const engine::Size& touchSize,
                                                                 const std::string& font, float fontSize, int maxLength,
                                                                 int, bool keepCase)
{
    auto* const field = new NewCursorTextFiled;
    return engine::autoreleased(field, field->setUp(placeHolder, touchSize, font, fontSize, maxLength, keepCase));
}

NewCursorTextFiled::NewCursorTextFiled()
{
    CursorTextField::setCutIfToolong(true);
}

bool NewCursorTextFiled::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    // The answer is turned round: the extra delegate's false becomes true here, and the base class
    // does not see the text. Without an extra delegate the base class decides alone.
    if (m_extraDelegate && !m_extraDelegate->onTextFieldInsertText(field, text, length))
        return true;
    return CursorTextField::onTextFieldInsertText(field, text, length);
}

bool NewCursorTextFiled::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    const bool isHandled = CursorTextField::onTextFieldDeleteBackward(field, deleted, length);
    // Told after the base class, and its answer is dropped, so it can follow a deletion but not
    // prevent it.
    if (m_extraDelegate)
        m_extraDelegate->onTextFieldDeleteBackward(field, deleted, length);
    return isHandled;
}
